#include "game/enemy/siege/MinerQuota.h"

#include "game/army/buildings/GuardTowerBase.h"
#include "game/battle/ModeLogicBase.h"
#include "game/data/troops/ArmyManager.h"

namespace {

constexpr float hiringSeconds = 2;

// Four miners up to the first share of a hundred draws, five up to the second, and six.
struct Shares
{
    int upToLevel;
    int four;
    int five;
};
constexpr Shares shares[] = {{25, 25, 75}, {50, 20, 60}, {100, 10, 50}, {1 << 30, 0, 40}};

int priceOf(int kind)
{
    return ArmyManager::Instance().GetMonterArmyInfo(kind).Price;
}

} // namespace

void MinerQuota::Draw()
{
    const int level = battle.level.number;
    const Shares& row =
        *std::ranges::find_if(shares, [=](const Shares& row) { return level <= row.upToLevel; });
    const int draw = Random::game().range(0, 100);
    absenNum = draw <= row.four ? 4 : draw <= row.five ? 5 : 6;
}

void MinerQuota::Run()
{
    const Army& army = battle.enemy;
    const int miner = int(ArmyType::eArmyMill_4);
    if (isHiring || army.CountOf(ArmyType::eArmyMill_4) >= absenNum || army.gold < priceOf(miner))
        return;
    isHiring = true;
    battle.clock.After(hiringSeconds, [this] { Hire(); });
}

void MinerQuota::Hire()
{
    isHiring = false;
    Army& army = battle.enemy;
    if (!battle.IsEnd || !army.headquarters->IsAlive())
        return;
    // Miners cost as much as the level's first fighters, even if that leads into debt.
    army.AddGold(-priceOf(battle.level.GetLevelAtkTypeByIndex(0)));
    battle.monterMaker.MoterCreateArmy(ArmyType::eArmyMill_4);
}
