#pragma once

#include <cstdint>
#include <functional>
#include <map>
#include <optional>
#include <string>

#include "engine/core/Handle.h"
#include "game/app/Hook.h"
#include "game/app/core/Single.h"
#include "game/app/host/FirstMinutes.h"

enum class SdkType : int;

// Why a network tip is shown, for the analytics.
enum class TipsType
{
    Tips_ClickVideoBtn,
    Tips_PlayVideoFailed,
    Tips_CloseVideoFailed,
    Tips_ClickTaskBtn,
    Tips_ClickSignInBtn,
    Tips_ClickStartTaskBtn,
    Tips_ClickReceiveAwardTaskBtn,
};

// What somebody does around his video.
struct AdHandlers
{
    // Grants the reward.
    std::function<void()> Succeed;
    // The video began, or was closed early.
    std::function<void()> Start;
    std::function<void()> Close;
};

// The game's end of the bridge to the host application: videos, network time, gift codes, analytics.
class SDKManager : public Monsigle<SDKManager>
{
public:
    SDKManager();

    void wake() override;
    void start() override;
    void update(float SecTime) override;

    // --- rewarded videos: the game stands still and silent until the host reports the end
    static void PlayAds(SdkType sdkType);
    // The host has one ready.
    static bool IsPlayVideo();
    // A break between two battles.
    static void ShowInter();
    // With an owner they are called only for as long as that lives.
    static void SetAdHandlers(SdkType sdkType, AdHandlers handlers, const engine::Tracked* owner = nullptr);
    // From the request to the host's last word on it.
    static bool IsVideoPending();
    // The host has shown a video, whose place it calls by that name, or a break to the end.
    static inline Hook<void(const std::string& adName)> VideoWatched;
    static inline Hook<void()> BreakWatched;
    static void Tips(TipsType tipsType, const std::string& tips);
    static inline Hook<void(const std::string& tips)> TipDue;

    // A video was asked for, so the next return from the background is not the player's.
    static inline bool IsPause = false;

    // --- network time: milliseconds since 1970, 0 until it was first read
    static inline int64_t Synchronised_time = 0;
    // Runs the call once, after the next read that succeeds.
    static void ATC(std::function<void()> call);
    // At the end of the last video.
    static inline int64_t lastTime = 0;
    // Starts a read.
    static void SNTIME();
    // Takes what the time page said, something like "t=1772424000123"; nothing if it could not be read.
    static void DownCallBack(const std::optional<std::string>& page);

    // --- analytics service
    static void ServiceEvent(const std::string& eventID);
    static void ServiceLevelEvent(const std::string& eventID, const std::string& label);

    // The game goes to the background or ends.
    void StoreFirstMinutes() { firstMinutes.Store(); }
    // "brand", "model", "platform" and "system_version".
    static std::map<std::string, std::string> InitDeviceModel();

    // --- gift codes
    // Hands a typed code to the host, which answers with a gift, as JSON, or with its words for a refusal.
    static void CGNKY(const std::string& code);
    static inline Hook<void(const std::string& json)> CDKEYCallBack;
    static inline Hook<void(const std::string& message)> CDKEYCallBackFail;
    // Rewrites the player's progress and asks for a restart.
    static inline Hook<void(int level, int cardLevel, const std::string& coinCount)> GameLevelKey;
    // The host's last word on a code that is still to be redeemed, as JSON.
    static inline std::string CdkeyId;

    // Vibrates the phone unless the player switched that off: 1 for something large, 0 otherwise.
    static void ImpactFeedBack(int style);

    // --- called by the host, always at the start of a tick
    static void ChangeTimeScale();
    static void haiwaiStart();
    static void haiWaiClose();
    // The player has seen enough of a video; its end is still to come.
    static inline Hook<void()> PlayVideoSucceed;
    static void onCloseVideoSucceed();
    static void onCloseVideoFailed();
    static void playshowFailed();
    static void onCloseInter();
    static void SynchronisedTime(const std::string& milliseconds);
    static void gainCdkeyCallBreak(const std::string& json) { CdkeyId = json; }
    // A notification has brought the player here.
    static inline Hook<void()> PushCallBack;
    // Values for stamina and for battles, as JSON. They are read once, when the main scene begins; later ones
    // are too late for this run.
    static void GetGameEnergyConRate(const std::string& json) { getGameString = json; }
    static void mChatCallBreak(const std::string& json) { mChatName = json; }
    static inline std::string getGameString;
    static inline std::string mChatName;

private:
    static void AudioShut();
    static void AudioUp();

    FirstMinutes firstMinutes;
    // Seconds since the network time was last asked for.
    float sytime = 0;
};
