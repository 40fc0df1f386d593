#include "game/enemy/TimeLimit.h"

#include "game/army/buildings/GuardTowerBase.h"
#include "game/battle/BattlePrefab.h"
#include "game/battle/ModeLogicBase.h"
#include "game/battle/camera/CameraAnimatior.h"

// The camera is there to see it; then the missile falls, and then the headquarters.
static constexpr float untilMissile = 1.7f;
static constexpr float untilFall = 1;
static constexpr float missileSeconds = 3;

void TimeLimit::Run(float SecTime)
{
    if (left <= 0)
        return;
    left -= SecTime;
    if (left <= 0)
        LimtTimeOver();
}

void TimeLimit::ReliveGame()
{
    left = afterRelive;
}

void TimeLimit::LimtTimeOver()
{
    left = 0;
    if (CameraAnimatior* const camera = CameraAnimatior::Instance())
        camera->FlyTo(CameraAnimatior::home);
    battle.clock.After(untilMissile, [this] {
        if (battle.IsEnd)
            spawnPrefab("eff_daodanbaozha", battle.player.headquarters->GetPos(), missileSeconds);
    });
    battle.clock.After(untilMissile + untilFall, [this] { battle.Lose(battle.player, true); });
}
