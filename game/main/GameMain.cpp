#include "game/main/GameMain.h"

#include "engine/platform/Input.h"
#include "game/app/Hooks.h"
#include "game/app/core/GameAudio.h"
#include "game/app/core/Global.h"
#include "game/app/host/Analyze.h"
#include "game/app/host/SDKManager.h"
#include "game/data/OnlineTime.h"
#include "game/data/PlayerDate.h"
#include "game/hub/GUI_CompoundPanel.h"
#include "game/merge/MergePages.h"
#include "game/progression/tutorial/TutorialManager.h"

static constexpr float coinEventSeconds = 30;

// After the host's bridge, before everything that belongs to a screen.
static constexpr int beforeScreens = -50;

GameMain::GameMain() : Behaviour(beforeScreens) {}

static void reportStart()
{
    Analyze& analyze = Analyze::Instance();
    if (!Settings::get().has("usernewDadian")) {
        analyze.user_new();
        Settings::get().set("usernewDadian", 1);
    }
    analyze.use_load("step", "200");
    analyze.use_active("coin", PlayerDate::mCoinCount);
}

void GameMain::wake()
{
    Global::Instance().Init();
    SDKManager::ATC([] {
        SDKManager::lastTime = SDKManager::Synchronised_time;
        // Only now it is known which day it is.
        PlayerDate::ModeAwardStart();
    });
    reportStart();
}

void GameMain::start()
{
    OnlineTime::Instance().StartIntiOnlinetime();
    GameAudio::CamreaAudioContro(PlayerDate::mIsMute);
    SDKManager::ServiceEvent("App_Count");
    PlayerDate::EventValueAppStart();

    const Hooks& hooks = Hooks::get();
    hooks.hub.Open();
    areHooksFilled = GUI_CompoundPanel::Get() != nullptr;
    hooks.battle.ChangeHallScene(hooks.battle.GetSceneId(PlayerDate::mPlayLevel));
    TutorialManager::Instance().StartGame();
    SDKManager::GiveWaitingGift();
    Settings::get().settle();
}

void GameMain::update(float SecTime)
{
    Global::Instance().Update(SecTime);
    // While a video covers the game, the key belongs to the video.
    if (Input::get().wasKeyPressed(Key::Back) && !SDKManager::IsVideoPending())
        GoBack();
    saveWatch.Update(Clock::get().realDelta());

    mSendCoinEventTime += SecTime;
    if (mSendCoinEventTime >= coinEventSeconds) {
        mSendCoinEventTime = 0;
        PlayerDate::SendEveryDayEventCoin();
    }
}

void GameMain::GoBack()
{
    if (const auto hub = GUI_CompoundPanel::Get())
        hub->Board().HideExpress();
    const Hooks& hooks = Hooks::get();
    hooks.hints.ShowExitGamePanel();
    hooks.battle.PauseGame();
}
