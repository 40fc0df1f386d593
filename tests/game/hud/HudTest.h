/*
 * Gives the tests of the battle screen a running game, a battle of a chosen level and short ways
 * to touch and read the screen. SetUp starts the game, Fight opens the screen and the battle, and
 * RunTo, Pause and Continue move time on. Fight has to come before whatever uses the battle or the
 * screen pointer.
 */
#pragma once

#include "engine/gui/touch/Sight.h"
#include "game/app/HubDoor.h"
#include "game/app/panels/ABUIManagerDepend.h"
#include "game/battle/ModeLogicManager.h"
#include "game/data/PlayerDate.h"
#include "game/hud/GUI_GamePanel.h"
#include "game/main/script/ScriptHand.h"
#include "tests/game/GameTest.h"

// The battle screen in English, without the hub. Paths are those below it.
class HudTest : public GameTest
{
protected:
    void SetUp() override
    {
        GameTest::SetUp();
        // Has to be set before Start, so that starting the game opens no hub.
        HubDoor::Instance().Open = [] {};
        Start();
    }
    void TearDown() override
    {
        battles.ExitGame();
        PlayerDate::mEventValueMaxLevel = 0;
        GameTest::TearDown();
    }

    // In place of the battle that is there. It is half a second old afterwards.
    void Fight(int level)
    {
        PlayerDate::mPlayLevel = PlayerDate::mEventValueMaxLevel = level;
        // From the second Fight on, the screen still holds the last battle's state and is cleared
        // before it opens again.
        if (screen)
            screen->ReSetGame();
        screen = ABUIManagerDepend::Instance().OpenUI<GUI_GamePanel>("GUI_GamePanel", false);
        battles.StartGame(ModeType::nomalType);
        Run(0.5f);
    }
    // RunTo runs only the difference to this battle's clock: at 0.5, RunTo(4) runs 3.5 seconds.
    ModeLogicBase& Fought() const { return *battles.mCurMode(); }
    // Until the battle is so many seconds old.
    void RunTo(float seconds) { Run(seconds - Fought().clock.now); }
    void Pause()
    {
        Tap("Root_Top/Top/Btn_Pause");
        Run(0.7f);
    }
    void Continue()
    {
        hand.tap("GUI_PausePanel:BG/Btn_Play");
        Run(1);
    }

    static std::string Path(const std::string& path) { return "GUI_GamePanel:" + path; }
    void Tap(const std::string& path)
    {
        // The tap returns the path of what it hit, so this fails when something covers the
        // control. Tests that expect a tap to be refused call hand.tap themselves.
        EXPECT_TRUE(hand.tap(Path(path)).ends_with(path)) << path;
        Run(0.1f);
    }
    static std::string Text(const std::string& path) { return sight::text(ScriptHand::get(Path(path))); }
    static bool Shown(const std::string& path)
    {
        return ScriptHand::place(ScriptHand::get(Path(path))).has_value();
    }

    const std::string attack = "CreateList/GameState/Btn_Attack";
    const std::string guard = "CreateList/GameState/Btn_Guard";
    const std::string miner = "CreateList/BG/Content/createarmyitem0";
    const std::string warrior = "CreateList/BG/Content/createarmyitem1";

    ModeLogicManager& battles = ModeLogicManager::Instance();
    GUI_GamePanel* screen = nullptr;
};
