/*
 * Measures the merge board of the hub while it is kept full and merges by itself. refill tops it
 * up before each tick, and tickOfFullBoard averages over many such ticks. benchBoard changes the
 * army levels and the open tab for this, and puts both back at the end.
 */
#include "bench/Bench.h"
#include "bench/Rows.h"
#include "bench/Run.h"
#include "engine/Engine.h"
#include "game/Common.h"
#include "game/data/PlayerDate.h"
#include "game/data/troops/ArmyLevels.h"
#include "game/data/troops/BoardCards.h"
#include "game/hub/GUI_CompoundPanel.h"
#include "game/hub/HubTabs.h"
#include "game/merge/NewCompositeManager.h"
#include "game/merge/UIManager.h"
#include "game/merge/boosts/UI_AutoTimerDown.h"
#include "tools/UnseenScreen.h"

// The board has pairs for at least so long.
static constexpr int playSeconds = 15;

static void refill()
{
    NewCompositeManager& board = NewCompositeManager::Instance();
    // All new items have level 1 and the kinds take turns, so equal ones keep lying there to be
    // merged.
    for (int kind = 0; !board.IsFullGrid(); kind = (kind + 1) % ArmyLevels::kinds)
        board.SpawnItem("", {kind, 1});
}

// What one of many ticks takes, with whatever else is done in it.
static double tickOfFullBoard(const std::function<void()>& beside)
{
    // These are 15 * 60 = 900 ticks. The refills and the work beside them count too.
    const auto play = [&] {
        for (int tick = 0; tick < playSeconds * 60; ++tick) {
            refill();
            step();
            beside();
        }
    };
    return milliseconds(play) / (playSeconds * 60);
}

void benchBoard(const UnseenScreen& picture, double bareTick)
{
    // This is a copy, so the fill below doesn't touch it.
    const auto armies = ArmyLevels::itemMaxLevelAry;
    HubTabs& tabs = GUI_CompoundPanel::Get()->Tabs();
    // No card reaches these armies, so no window comes up.
    ArmyLevels::itemMaxLevelAry.fill(ArmyLevels::highest);
    tabs.ButtonSwitch(HubTab::Merge);
    // Twice the time, because tickOfFullBoard plays its 15 seconds twice: once without pictures
    // and once with them.
    Settings::get().set("autoCoinsComposite", 2 * playSeconds);
    UIManager::Instance().UI_AutoTimerDown->Resume();

    report("a tick of a full board that merges; bare: empty", "ms", tickOfFullBoard([] {}), bareTick, 0.05);
    const double drawn = tickOfFullBoard([&] { picture.draw(); });
    report("a picture of that board; bare: an empty one", "ms", drawn,
           measure([&] { picture.drawNothing(); }), longestPicture);

    run(2);
    BoardCards::cards = {};
    ArmyLevels::itemMaxLevelAry = armies;
    tabs.ButtonSwitch(HubTab::Challenge);
}
