/*
 * Runs the game once the main scene stands. wake reads the profile and sets up the managers, start
 * opens the hub and begins the tutorial, and update then drives the managers, the back key, the
 * watch over the store and the timers. The managers are singletons without a tick of their own, so
 * they stand still unless update reaches them.
 */
#include "game/main/GameMain.h"

#include "engine/platform/Input.h"
#include "game/app/host/Analyze.h"
#include "game/app/host/SDKManager.h"
#include "game/app/panels/ABUIManagerDepend.h"
#include "game/battle/ModeLogicManager.h"
#include "game/battle/field/SceneModeManager.h"
#include "game/data/CombatData.h"
#include "game/data/GiftCodes.h"
#include "game/data/OnlineTime.h"
#include "game/data/PlayerDate.h"
#include "game/data/levels/LevelIncreNumManager.h"
#include "game/data/levels/LevelMessage.h"
#include "game/data/stamina/VitManager.h"
#include "game/data/troops/ArmyManager.h"
#include "game/data/troops/HeroCards.h"
#include "game/hub/GUI_CompoundPanel.h"
#include "game/main/BackKey.h"
#include "game/progression/Progression.h"
#include "game/progression/tutorial/TutorialManager.h"
#include "game/ui/display/GreySetManager.h"

static constexpr float coinEventSeconds = 30;

// After the host's bridge, before everything that belongs to a screen.
static constexpr int beforeScreens = -50;

GameMain::GameMain() : Behaviour(beforeScreens) {}

static void reportStart()
{
    Analyze& analyze = Analyze::Instance();
    // The entry in the store marks a player who was already reported, so user_new is sent once for
    // each store.
    if (!Settings::get().has("usernewDadian")) {
        analyze.user_new();
        Settings::get().set("usernewDadian", 1);
    }
    analyze.use_load("step", "200");
    analyze.use_active("coin", PlayerDate::mCoinCount);
}

// Each needs those before it.
static void initManagers()
{
    // The profile must have been read by now; wake sees to that.
    ArmyManager::Instance().Init();
    HeroCards::Load();
    LevelMessage::Instance().Start();
    ModeLogicManager::Instance().Init();
    Progression::Init();
    VitManager::Instance().IntiCurrentVit();
    CombatData::Instance().LevelDataInfo();
    LevelIncreNumManager::Instance().SetLevelPercent();
}

// Those that have no update of their own.
static void updateManagers(float SecTime)
{
    ModeLogicManager::Instance().Update(SecTime);
    ABUIManagerDepend::Instance().Update(SecTime);
    Progression::Update();
    VitManager::Instance().OnlineReduceVit();
    GreySetManager::Instance().Update(SecTime);
}

static void reportFirstTouch()
{
    // The flag comes from the profile, and a tick without a press leaves it alone, so the event
    // waits for the first touch however late it comes.
    if (!PlayerDate::isEventValueFirstTouch || !Input::get().wasPressed())
        return;
    Analyze::Instance().adsEvent_1("category", "new_user_main", "sub_category", "first_click");
    PlayerDate::SaveEventValueFirstTouch();
}

void GameMain::wake()
{
    log::guarded("profile", PlayerDate::Init);
    Analyze::Instance().use_load("step", "2");
    log::guarded("managers", initManagers);
    // The callback runs when the time has been fetched. ModeAwardStart is also called directly
    // below, so that the award has a state even if no answer comes.
    SDKManager::ATC([] {
        SDKManager::lastTime = SDKManager::Synchronised_time;
        // Only now it is known which day it is.
        PlayerDate::ModeAwardStart();
    });
    reportStart();
    PlayerDate::ModeAwardStart();
    PlayerDate::SetCurModeAwardType();
}

void GameMain::start()
{
    PlayerDate::EventValueFirstDayOpenTwoGame();
    OnlineTime::Instance().StartIntiOnlinetime();
    SDKManager::ServiceEvent("App_Count");
    PlayerDate::EventValueAppStart();

    HubDoor::Instance().Open();
    areHooksFilled = GUI_CompoundPanel::Get() != nullptr;
    SceneModeManager::Instance().ChangeHallScene(SceneModeManager::GetSceneId(PlayerDate::mPlayLevel));
    TutorialManager::Instance().StartGame();
    GiftCodes::GiveWaitingGift();
    // Stands last so that it also covers what the steps above have changed in the store.
    Settings::get().settle();
}

void GameMain::update(float SecTime)
{
    reportFirstTouch();
    // The managers move before the back key is looked at, so a pause from the exit dialog holds
    // the battle from the next tick on.
    updateManagers(SecTime);
    // While a video covers the game, the key belongs to the video.
    if (Input::get().wasKeyPressed(Key::Back) && !SDKManager::IsVideoPending())
        BackKey::Pressed();
    // Real time, so that the hints keep their distance whatever the scale of the game's clock.
    saveWatch.Update(Clock::get().realDelta());

    mSendCoinEventTime += SecTime;
    if (mSendCoinEventTime >= coinEventSeconds) {
        // Starts again from zero and drops the excess: a tick that ends at 30.02 seconds doesn't
        // shorten the next wait.
        mSendCoinEventTime = 0;
        PlayerDate::SendEveryDayEventCoin();
    }
    // Both boxes count on each tick, whichever screen is open.
    for (BoxTimer& timer : boxTimers)
        timer.Count(SecTime);
}
