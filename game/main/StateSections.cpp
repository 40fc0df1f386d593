/*
 * Fills GameState with sections that describe the running game. addStateSections only hands over
 * functions; they run when the state is asked for, so they must cope with any moment, even before
 * the profile is read.
 */
#include "game/main/StateSections.h"

#include "engine/gui/touch/Sight.h"
#include "game/app/GameState.h"
#include "game/app/core/Utils.h"
#include "game/app/panels/ABUIManagerDepend.h"
#include "game/battle/battleState.h"
#include "game/data/PlayerDate.h"
#include "game/data/TutorialProgress.h"
#include "game/data/stamina/VitManager.h"
#include "game/merge/boardState.h"
#include "game/modes/endless/endlessState.h"
#include "game/modes/reward/rewardState.h"

static GameState::Json times()
{
    const Clock& clock = Clock::get();
    // Rounded to milliseconds: 12.34567 becomes 12346 and then 12.346.
    return {{"seconds", std::round(clock.real() * 1000) / 1000},
            {"scale", clock.scale()},
            {"date", clock.deviceMilliseconds() / 1000}};
}

static GameState::Json player()
{
    // The loader has not read the profile yet.
    if (!Utils::Instance())
        return nullptr;
    return {{"coins", PlayerDate::mCoinCount},
            {"level", PlayerDate::mPlayLevel},
            {"lesson", TutorialProgress::Step()},
            {"stamina", VitManager::Instance().CurrentPlayerVit()}};
}

// Every panel that is shown, with those of its parts that the player sees.
static GameState::Json panels()
{
    const ABUIManagerDepend& manager = ABUIManagerDepend::Instance();
    GameState::Json all = GameState::Json::object();
    for (const std::string& name : manager.ShownPanels()) {
        // The entry is made before the children are looked at, so a shown panel without visible
        // parts still appears, with an empty list.
        GameState::Json& parts = all[name] = GameState::Json::array();
        const Object& panel = *manager.GetUI<UIBase>(name)->resource;
        // Only direct children are listed; what lies deeper is not named.
        for (size_t i = 0; i < panel.childCount(); ++i)
            if (sight::centre(panel.child(i)))
                parts.push_back(panel.child(i).name());
    }
    return all;
}

void addStateSections()
{
    GameState& state = GameState::get();
    // The names are the first half of a question such as "time.scale", so scripts depend on them.
    state.add("time", times);
    state.add("player", player);
    state.add("board", boardState);
    state.add("battle", battleState);
    state.add("endless", endlessState);
    state.add("reward", rewardState);
    state.add("panels", panels);
}
