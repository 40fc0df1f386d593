#include "game/army/hits/Shot.h"

#include "game/app/core/PoolManager.h"
#include "game/battle/ModeLogicManager.h"

static constexpr float longestFlight = 3;

void Shot::Launch(float attack, std::shared_ptr<Fighter> shooter)
{
    this->attack = attack;
    this->shooter = std::move(shooter);
    isLanded = false;
    age = 0;
}

void Shot::End()
{
    shooter = nullptr;
    PoolManager::Instance().Unspawn(object());
}

void Shot::update(float SecTime)
{
    if (!ModeLogicManager::Instance().isGaming())
        return;
    age += SecTime;
    if (age >= longestFlight)
        return End();
    if (!isLanded)
        Fly(SecTime);
}
