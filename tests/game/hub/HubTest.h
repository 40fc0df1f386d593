#pragma once

#include <algorithm>

#include "engine/gui/touch/Sight.h"
#include "engine/platform/System.h"
#include "game/app/host/LocalHost.h"
#include "game/app/panels/ABUIManagerDepend.h"
#include "game/data/PlayerDate.h"
#include "game/hub/GUI_CompoundPanel.h"
#include "game/main/script/ScriptHand.h"
#include "tests/game/GameTest.h"

// The hub under a player's finger, in English.
class HubTest : public GameTest
{
protected:
    void TearDown() override
    {
        GameTest::TearDown();
        PlayerDate::mName.clear();
        PlayerDate::mCurFailedGameState = false;
    }

    static std::string Path(const std::string& path) { return "GUI_CompoundPanel:" + path; }
    static Object& Get(const std::string& path) { return ScriptHand::get(Path(path)); }
    static std::string Text(const std::string& path) { return sight::text(Get(path)); }
    static bool Shown(const std::string& path) { return ScriptHand::place(Get(path)).has_value(); }

    // How often the analytics have been told that the player saw that video on offer.
    static long Exposures(const std::string& offer)
    {
        return std::ranges::count_if(LocalHost::Instance().Events(), [&offer](const LocalHost::Event& event) {
            return event.name == "exposeVideoEvent" && std::ranges::count(event.values, offer) > 0;
        });
    }

    void Tap(const std::string& path, float wait = 0.5f)
    {
        EXPECT_TRUE(hand.tap(Path(path)).ends_with(path)) << path;
        Run(wait);
    }
    void Watch(const std::string& path, LocalHost::Ending ending = LocalHost::Ending::Succeed)
    {
        LocalHost::Instance().SetNextVideo(ending);
        Tap(path);
        for (int ticks = 0; ticks < 600 && Clock::get().scale() == 0; ++ticks)
            step();
    }

    // Only the last of three videos is shown and watched to its end.
    void WatchAtLast(const std::string& path)
    {
        using enum LocalHost::Ending;
        for (const LocalHost::Ending ending : {Fail, Close, Succeed})
            Watch(path, ending);
    }

    // Away and back again, without fighting.
    static void Leave()
    {
        ABUIManagerDepend::Instance().CloseUI("GUI_CompoundPanel", true);
        Run(0.1f);
    }
    static void ComeBack(BattleOutcome outcome, float wait = 0.5f)
    {
        HubDoor::Instance().Return({outcome});
        Run(wait);
    }
};
