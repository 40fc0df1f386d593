/*
 * Turns a name and a text from the host into a call inside the game. The table maps each known
 * name to a function of one common shape, and small templates adapt those that don't have it. The
 * lookup happens at once, while the call itself waits in the MainQueue.
 */
#include "game/app/host/callFromHost.h"

#include "engine/core/MainQueue.h"
#include "game/app/host/SDKManager.h"

using Call = void (*)(const std::string& text);

// The target is a template argument, so each one gets a function of its own that fits in a plain
// pointer. That works for functions and for Hook objects alike. The text is dropped.
template <auto& call> static void plain(const std::string&)
{
    call();
}

// For hooks that want the text: they are objects, not functions, and can't stand in the table
// themselves.
template <auto& call> static void withText(const std::string& text)
{
    call(text);
}

// Hosts tell more than the game wants to know.
static void ignore(const std::string&) {}

// Functions that already take one text stand here directly. Names mapped to `ignore` are known but
// without effect, which keeps them out of the warning below.
static const std::map<std::string, Call> calls = {
    {"ChangeTimeScale", plain<SDKManager::ChangeTimeScale>},
    {"haiwaiStart", plain<SDKManager::haiwaiStart>},
    {"haiWaiClose", plain<SDKManager::haiWaiClose>},
    {"PlayVideoSucceed", plain<SDKManager::PlayVideoSucceed>},
    {"onCloseVideoSucceed", plain<SDKManager::onCloseVideoSucceed>},
    {"onCloseVideoFailed", plain<SDKManager::onCloseVideoFailed>},
    {"playshowFailed", plain<SDKManager::playshowFailed>},
    {"onCloseInter", plain<SDKManager::onCloseInter>},
    {"PushCallBack", plain<SDKManager::PushCallBack>},
    {"SynchronisedTime", SDKManager::SynchronisedTime},
    {"gainCdkeyCallBreak", SDKManager::gainCdkeyCallBreak},
    {"CDKEYCallBack", withText<SDKManager::CDKEYCallBack>},
    {"CDKEYCallBackFail", withText<SDKManager::CDKEYCallBackFail>},
    {"GetGameEnergyConRate", SDKManager::GetGameEnergyConRate},
    {"mChatCallBreak", SDKManager::mChatCallBreak},

    {"GetGameEnergydic", ignore},
    {"mChatRoom", ignore},
    {"gainCdkey", ignore},
    {"LoadVideoToPlay", ignore},
    {"LoadVideoToOpenPanel", ignore},
    {"onLoadRewardFailed", ignore},
    {"onLoadInterFailed", ignore},
    {"ShowVideoAdsEvent", ignore},
    {"PlayVideoFailed", ignore},
    {"FailedVideoAdsEvent", ignore},
    {"CompleteVideoAdsEvent", ignore},
    {"ShowInterAdsEvent", ignore},
    {"RewBreaksTimeCnt", ignore},
    {"CanPlayAdsOfType", ignore},
    {"AdsEvent", ignore},
    {"AdsShowComplete", ignore},
    {"SendUpdatePlayer", ignore},
    {"SendRankingDay", ignore},
    {"SendRankingTotal", ignore},
    {"SendRankingSelf", ignore},
    {"GetSaveFighting", ignore},
    {"GetSaveControbutionS", ignore},
    {"GetUpdatePlayer", ignore},
    {"GetRankingDay", ignore},
    {"GetRankingTotal", ignore},
    {"GetRankingSelf", ignore},
};

void callFromHost(const std::string& name, const std::string& text)
{
    const auto found = calls.find(name);
    if (found == calls.end())
        return log::warning("The host calls " + name + ", which is unknown");
    // The text is copied into the closure, as the caller's string may be gone when the queue runs
    // it.
    MainQueue::get().post([call = found->second, text] { call(text); });
}
