/*
 * Bends the normal rules towards sturdy headquarters and giants. StartGame readies the
 * headquarters that exist, and the two Create methods each make a giant and give it a post ahead
 * of its own side's guard line. The battle is held by reference and has to outlive these rules.
 */
#include "game/modes/dormant/QuickRules.h"

#include "game/army/buildings/GuardTowerBase.h"
#include "game/battle/ModeLogicBase.h"
#include "game/battle/troops/GameModeManager.h"
#include "game/data/troops/ArmyLevels.h"

namespace {

// A number of hits and not of hit points, since HeadquartersHarm makes 1 of a hit of any strength.
constexpr float headquartersHits = 10;

constexpr float giantScale = 2;
constexpr float giantAttack = 2;
constexpr float giantHp = 2.5f;
// A giant is dressed one tier better than his card, up to this one.
constexpr int giantsBestTier = 4;
constexpr float beforeRows = 2;

vec3 giantsPost(const Side& side)
{
    // The side's direction gives the sign: a guard line at 10 puts the post at 12 if forward is 1,
    // and at 8 if it is -1.
    return {0, 0, side.guard + side.forward * beforeRows};
}

} // namespace

QuickRules::QuickRules(ModeLogicBase& battle) : NormalRules(battle.player), battle(battle) {}

void QuickRules::StartGame() const
{
    for (const Army* army : {&battle.player, &battle.enemy})
        if (army->headquarters)
            army->headquarters->Grow(headquartersHits);
}

Fighter& QuickRules::CreateDaTou(ArmyType type) const
{
    Newcomer giant = battle.Terms().Recruit(type);
    // The better tier goes into the body alone: tier 2 is dressed as 3, and tier 4 stays at 4. The
    // strength comes from Recruit and is multiplied apart from that.
    const int tier = ArmyLevels::Tier(ArmyLevels::InBattle(int(type)));
    giant.body = GameModeManager::GetTroop(type, std::min(tier + 1, giantsBestTier));
    giant.scale = giantScale;
    giant.strength.attack *= giantAttack;
    giant.strength.hp *= giantHp;

    const Side& side = battle.player.side;
    Fighter& fighter = *battle.armyMaker.Make(type, giant, {0, 0, side.spawn}, Entrance::OnFoot);
    fighter.HoldPost(giantsPost(side));
    return fighter;
}

Fighter& QuickRules::CreateMonterDatou(ArmyType type) const
{
    Newcomer giant = battle.Terms().Monster(type);
    giant.scale = giantScale;
    return battle.monterMaker.Make(type, giant, battle.Terms().MonstersEntry(),
                                   giantsPost(battle.enemy.side));
}
