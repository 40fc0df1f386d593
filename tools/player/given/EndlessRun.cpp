/*
 * Plays an endless run as a chain of battles, one for each decade, until one isn't won or the
 * level passes the last. Within a battle the levels follow one another, and each choice of cards
 * has to be made before the next level starts. The level is that of the latest battle, while
 * seconds and coins add up over all of them.
 */
#include "tools/player/given/EndlessRun.h"

#include "engine/Engine.h"
#include "game/Common.h"
#include "game/army/buildings/GuardTowerBase.h"
#include "game/battle/ModeLogicManager.h"
#include "game/data/PlayerDate.h"
#include "game/modes/endless/EndlessRecord.h"
#include "game/modes/endless/ModeLogic_endless.h"
#include "game/modes/endless/buffs/BuffManager.h"
#include "tools/player/Commander.h"
#include "tools/player/Options.h"

static constexpr int lastLevel = 100;
static constexpr float longestBattle = 3600;

static void choose(ModeLogic_endless& battle)
{
    BuffChoice& choice = *battle.Choice();
    // Drawn from the game's random numbers, so a seed also settles the cards. The bound keeps to
    // the free ones, even when more are offered.
    choice.Pick(Random::game().range(0, std::min(int(choice.Cards().size()), BuffChoice::freeCards)));
    choice.Confirm();
    battle.StartNextGame();
}

static void tell(const ModeLogic_endless& battle)
{
    std::printf("%5.0f s  level %2d begins with %2d who fight, %d miners, base %5.0f\n", battle.clock.now,
                PlayerDate::mEndLessPlayLevel, battle.player.AttackNum(),
                battle.player.CountOf(ArmyType::eArmyMill_4), battle.player.headquarters->Hp);
}

EndlessRun::EndlessRun(const Options& options) : options(options)
{
    BuffManager::Instance().EveryWeekly();
    EndlessRecord::IntoMaxLevel();
    // PlayBattle sets the level before it is compared: a decade won at level 100 is followed by
    // another, at 101 by none.
    while (PlayBattle() && level <= lastLevel) {}
}

bool EndlessRun::PlayBattle()
{
    ModeLogicManager& manager = ModeLogicManager::Instance();
    manager.StartGame(ModeType::endlessType);
    ModeLogic_endless& battle = *ModeLogic_endless::Current();
    Commander commander(battle, Commander::Temper::Guarded);
    // IsEnd is true while the battle goes on.
    while (battle.IsEnd && battle.clock.now < longestBattle) {
        // Made by an idle player too, who only gives no orders.
        if (battle.Choice()) {
            choose(battle);
            if (options.isTold)
                tell(battle);
        }
        if (!options.isIdle)
            commander.Run();
        step();
    }
    const EndlessResult& result = battle.Settle();
    manager.EndGame();
    level = result.LastLevel;
    seconds += battle.clock.now;
    coins += result.coins;
    return result.isDecadeWon;
}
