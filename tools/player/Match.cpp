/*
 * Plays a whole battle inside the constructor. As the game's view it is told the result and when
 * the number of fighters is shown anew, while a Commander, unless idle, acts before each step.
 * Without a result it stops at 600 seconds and is not won.
 */
#include "tools/player/Match.h"

#include "engine/Engine.h"
#include "game/Common.h"
#include "game/army/Fighter.h"
#include "game/battle/ModeLogicManager.h"
#include "tools/player/Commander.h"

static constexpr float longest = 600;

Match::Match(bool isIdle)
{
    ModeLogicManager& manager = ModeLogicManager::Instance();
    manager.SetView(this);
    manager.StartGame(ModeType::nomalType);
    ModeLogicBase& battle = *manager.mCurMode();
    Commander commander(battle);
    while (!result && battle.clock.now < longest) {
        if (!isIdle)
            commander.Run();
        step();
        if (battle.IsEnd)
            seconds = battle.clock.now;
    }
    killed = battle.monterDeadNum;
    manager.EndGame();
}

Match::~Match()
{
    ModeLogicManager::Instance().SetView(nullptr);
}

void Match::UpdateTxt_HeroCount()
{
    const ModeLogicBase* battle = ModeLogicManager::Instance().mCurMode();
    if (!battle || !battle->IsEnd)
        return;
    const int now = int(battle->player.fighters.size());
    // Only a drop counts: from 5 to 3 adds 2, from 3 to 4 nothing.
    lost += std::max(fighters - now, 0);
    fighters = now;
}
