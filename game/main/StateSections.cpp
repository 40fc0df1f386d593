#include "game/main/StateSections.h"

#include "game/app/GameState.h"
#include "game/app/panels/ABUIManagerDepend.h"
#include "game/battle/battleState.h"
#include "game/data/PlayerDate.h"
#include "game/data/VitManager.h"

static GameState::Json times()
{
    const Clock& clock = Clock::get();
    return {{"seconds", std::round(clock.real() * 1000) / 1000},
            {"scale", clock.scale()},
            {"date", clock.deviceMilliseconds() / 1000}};
}

static GameState::Json player()
{
    return {{"coins", PlayerDate::mCoinCount},
            {"level", PlayerDate::mPlayLevel},
            {"stamina", VitManager::Instance().CurrentPlayerVit()}};
}

void addStateSections()
{
    GameState& state = GameState::get();
    state.add("time", times);
    state.add("player", player);
    state.add("battle", battleState);
    state.add("panels", [] { return GameState::Json(ABUIManagerDepend::Instance().ShownPanels()); });
}
