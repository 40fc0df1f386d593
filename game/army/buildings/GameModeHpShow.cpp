/*
 * Shows a building's bar for three seconds after each change, with a short flash. ChangeHp sets
 * the time back to zero, and Run fades and hides by it; without Run the bar stays.
 */
#include "game/army/buildings/GameModeHpShow.h"

#include "engine/render/effects/HealthBar.h"

static constexpr float secondsSeen = 3;
static constexpr float flashSeconds = 0.12f;

GameModeHpShow::GameModeHpShow(Object* hpShow, bool isEnemy) : hpShow(hpShow)
{
    if (hpShow)
        hpShow->get<HealthBar>("").isEnemy = isEnemy;
    ShowHp(false);
}

void GameModeHpShow::ShowHp(bool isShow)
{
    if (hpShow)
        hpShow->setActive(isShow);
}

void GameModeHpShow::ChangeHp(float hp, float maxHp)
{
    if (!hpShow)
        return;
    hpShow->get<HealthBar>("").fraction = std::max(hp, 0.0f) / maxHp;
    sinceChange = 0;
    ShowHp(true);
}

void GameModeHpShow::Run(float SecTime)
{
    sinceChange += SecTime;
    // Full at the hit, half after 0.06 seconds, gone after 0.12.
    if (hpShow && hpShow->isActiveSelf())
        hpShow->get<HealthBar>("").flash = std::max(1 - sinceChange / flashSeconds, 0.0f);
    if (sinceChange >= secondsSeen)
        ShowHp(false);
}
