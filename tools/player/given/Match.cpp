/*
 * Plays one normal battle step by step with a Commander for the player, and follows it in a Round.
 * The Match is itself the battle's view, and learns of the end when EndGame is called on it.
 * Nothing sets isOver back, so each battle needs a Match of its own.
 */
#include "tools/player/given/Match.h"

#include "engine/Engine.h"
#include "game/Common.h"
#include "game/army/Fighter.h"
#include "game/army/buildings/GuardTowerBase.h"
#include "game/battle/ModeLogicManager.h"
#include "tools/player/Commander.h"
#include "tools/player/Options.h"

static constexpr float longest = 600;
static constexpr float betweenNews = 5;

// The health that the other side has to take to win: of its headquarters, or else of everybody.
static float stakes(const Army& army)
{
    if (army.headquarters)
        return army.headquarters->Hp;
    float health = 0;
    for (const auto& fighter : army.fighters)
        health += std::max(fighter->Hp, 0.0f);
    return health;
}

// Swords, archers, mages and miners, how far its fighters stand on average, and what it has.
static void tell(const Army& army)
{
    float z = 0;
    for (const auto& fighter : army.fighters)
        if (fighter->type != ArmyType::eArmyMill_4)
            z += fighter->GetPos().z / float(army.AttackNum());
    std::printf("  %-6s %2d %2d %2d %d at %2.0f, gold %5d, base %6.0f",
                army.IsAttacking() ? "attack" : "guard", army.CountOf(ArmyType::eArmySword_1),
                army.CountOf(ArmyType::eArmyShooter_2), army.CountOf(ArmyType::eArmyMaster_3),
                army.CountOf(ArmyType::eArmyMill_4), z, army.gold, stakes(army));
}

static void tell(const ModeLogicBase& battle)
{
    std::printf("%5.0f", battle.clock.now);
    tell(battle.player);
    std::fputs("  |", stdout);
    tell(battle.enemy);
    std::puts("");
}

Round Match::Play()
{
    ModeLogicManager& manager = ModeLogicManager::Instance();
    manager.SetView(this);
    manager.StartGame(ModeType::nomalType);
    ModeLogicBase& battle = *manager.mCurMode();
    Commander commander(battle);
    Round round = Round::Begin(battle.level);
    for (float news = 0; !isOver && battle.clock.now < longest;) {
        if (!options.isIdle)
            commander.Run();
        step();
        // After the step, so the round also sees the one that ends the battle.
        round.Follow(battle);
        if (options.isTold && battle.clock.now >= news) {
            tell(battle);
            news += betweenNews;
        }
    }
    manager.EndGame();
    // The manager must not keep a pointer to a Match that may be gone after this.
    manager.SetView(nullptr);
    return round;
}
