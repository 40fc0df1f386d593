#include "game/main/Session.h"

#include "engine/platform/Application.h"
#include "game/app/core/Utils.h"
#include "game/app/host/Analyze.h"
#include "game/app/host/SDKManager.h"
#include "game/app/host/TimeHosts.h"
#include "game/data/OnlineTime.h"
#include "game/data/PlayerDate.h"
#include "game/data/stamina/VitManager.h"
#include "game/hub/GUI_CompoundPanel.h"
#include "game/hub/offers/coins/UI_OutLineReward.h"
#include "game/merge/MergePages.h"
#include "game/merge/UIManager.h"

// Before the main scene stands, nothing of the last run was read that could be stored anew.
static bool isLoading()
{
    return !Utils::Instance();
}

void Session::Connect()
{
    Application& application = Application::get();
    application.onPause = [](bool paused) { paused ? Leave() : Return(); };
    // A card that the player was dragging goes back to its slot.
    application.onFocus = [](bool) {
        if (const auto hub = GUI_CompoundPanel::Get())
            hub->Board().SelectItemReback();
    };
    application.onQuit = Leave;
}

void Session::Leave()
{
    if (isLoading())
        return;
    PlayerDate::CreditOutCompositeCoinCount();
    VitManager::Instance().OnlineIntiVit();
    OnlineTime::Instance().StopTime();
    SDKManager::Instance()->StoreFirstMinutes();
    Settings::get().settle();

    // Before the hub has seen the last absence, that one still counts.
    if (const auto& offline = UIManager::Instance().UI_OutLineReward)
        offline->BeginAbsence();
}

void Session::Return()
{
    if (isLoading())
        return;
    VitManager::Instance().OnlineIntiVit();
    OnlineTime::Instance().StartIntiOnlinetime();
    TimeHosts::Instance().GetBeijingTime();
    SDKManager::SNTIME();
    SDKManager::ServiceEvent("Ads_02_Resume");
    // The game itself sent the player away to a video.
    if (!std::exchange(SDKManager::IsPause, false))
        Analyze::Instance().useActive();
}
