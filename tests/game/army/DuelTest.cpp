/*
 * Lets three kinds of fighter from each side meet a swordsman of the other side who does no
 * damage, and checks that he dies and that his body goes as well. Both are watched through
 * handles, since references to them would dangle by the end.
 */
#include "tests/game/battle/BattleTest.h"

#include "game/app/core/PoolManager.h"
#include "game/army/buildings/JianTaBase.h"

namespace {

struct Duellist
{
    const char* name;
    ArmyType type;
    bool isPlayer;
};

// GoogleTest finds this by its name and signature and prints the duellist by it, instead of his
// bytes.
void PrintTo(const Duellist& duellist, std::ostream* out)
{
    *out << duellist.name;
}

class DuelTest : public BattleTest, public testing::WithParamInterface<Duellist>
{
protected:
    // Halfway between the armies.
    Fighter& Place(ArmyType type, bool isPlayer, float z)
    {
        ModeLogicBase& battle = *manager.mCurMode();
        Fighter& fighter =
            isPlayer ? *battle.armyMaker.CreateArmy(type) : *battle.monterMaker.MoterCreateArmy(type);
        fighter.GetObj().setWorldPosition({0, 0, z});
        return fighter;
    }
};

INSTANTIATE_TEST_SUITE_P(Kinds, DuelTest,
                         testing::Values(Duellist{"Warrior", ArmyType::eArmySword_1, true},
                                         Duellist{"Archer", ArmyType::eArmyShooter_2, true},
                                         Duellist{"Mage", ArmyType::eArmyMaster_3, true},
                                         Duellist{"Cleaver", ArmyType::eArmySword_1, false},
                                         Duellist{"Bonearcher", ArmyType::eArmyShooter_2, false},
                                         Duellist{"Shaman", ArmyType::eArmyMaster_3, false}),
                         [](const auto& info) { return info.param.name; });

} // namespace

TEST_P(DuelTest, KillsWhomItMeetsAndLeavesNoBody)
{
    const Duellist& duellist = GetParam();
    ModeLogicBase& battle = *manager.mCurMode();
    // Nobody else interferes, wherever the winner goes.
    battle.player.towers.clear();
    battle.enemy.towers.clear();
    battle.ChangeArmyState(battle.player, ArmyStateType::eAttack);
    battle.ChangeArmyState(battle.enemy, ArmyStateType::eAttack);
    Place(duellist.type, duellist.isPlayer, 45);
    // The loser stands 3 away on his own side: at 48 against a player's fighter, at 42 against a
    // monster.
    Fighter& loser = Place(ArmyType::eArmySword_1, !duellist.isPlayer, duellist.isPlayer ? 48 : 42);
    loser.strength.attack = 0;
    const Handle<Fighter> victim = &loser;
    // The lease is looked up while the loser lives, as it cannot be reached through him later.
    const Handle<const Lease> body = &PoolManager::LeaseOf(loser.GetObj());

    for (int seconds = 0; seconds < 30 && victim; ++seconds)
        Run(1);
    EXPECT_FALSE(victim);
    // The body outlasts the fighter for a while, so its lease gets eight more seconds to end.
    Run(8);
    EXPECT_FALSE(body);
}
