/*
 * Plays the part of the user's finger: it checks that something can be touched, taps or drags it,
 * and lets the game run on by calling step. The waiting methods are built on Await, which tests a
 * condition, answers a window that may be in the way, and looks again after a glance. Each tap
 * through TryTap goes through Reaches first, so a covered button is left alone.
 */
#include "tools/player/career/Hand.h"

#include <cstdio>
#include <stdexcept>

#include "engine/gui/touch/Sight.h"
#include "game/Common.h"
#include "game/app/GameState.h"
#include "game/app/host/LocalHost.h"
#include "game/app/host/SDKManager.h"
#include "game/data/PlayerDate.h"
#include "tools/player/Diary.h"
#include "tools/player/Options.h"
#include "tools/player/career/Holdings.h"

namespace {

// Seconds for a look at the screen, for a drag, and until he calls it a dead end.
constexpr float glance = 0.4f;
constexpr float dragSeconds = 0.3f;
constexpr float patience = 60;

// The two answers to a window; some have no video.
struct Offer
{
    std::string root;
    const char* video;
    const char* plain;
};

// The order matters, since the first entry that can be tapped wins. Where one window has two
// entries, the free choice stands above the one with a video, so that he doesn't watch a video for
// what he could have for nothing.
const Offer offers[] = {
    {"GUI_CompoundPanel:UI_ShowUnlockLevel/Root_scale/", nullptr, "Btn_express"},
    {"GUI_CompoundPanel:Root_OutLine/Root_scale/", "Btn_ad", "Btn_back"},
    {"GUI_CompoundPanel:Root_salary/Root_scale/", "Btn_ad", "Btn_back"},
    // The first parcel is free.
    {"GUI_CompoundPanel:Root_Exress/Root_scale/Root_btn/", nullptr, "Btn_express/Img_free"},
    {"GUI_CompoundPanel:Root_Exress/Root_scale/Root_btn/", "Btn_express", "Btn_back"},
    {"GUI_CompoundPanel:Root_AdFreeGet/Root_scale/", "Btn_upLevel", "Btn_back"},
    {"GUI_CompoundPanel:Root_NoEnoughCoins/Root_scale/", "Btn_adRecv", "Btn_back"},
    // He buys that in the shop, when he has saved enough.
    {"GUI_CompoundPanel:Root_updateSpawnLevel/Root_scale/", nullptr, "Btn_back"},
    {"GUI_CompoundPanel:Root_BoxPopup/", nullptr, "FreeBg/Btn_Open"},
    {"GUI_CompoundPanel:Root_BoxPopup/TimeBg/", "Btn_Video", "Btn_Close"},
    {"GUI_CompoundPanel:Root_DailyGift/", nullptr, "Btn_Get"},
    {"GUI_TaskPanel:AwardPanel/", nullptr, "Content/Button"},
    {"GUI_PowerReset:", "Btn_Video", "Btn_Close"},
    // He wants to win his levels.
    {"GUI_SkipPanel:", nullptr, "Btn_Close"},
    {"GUI_RelivePanel:", nullptr, "Btn_Relive/Txt_Relive_One"},
    {"GUI_RelivePanel:", "Btn_Relive", "Btn_Cancel"},
    {"GUI_EndPanel:DoubleAward/", "Btn_Video", "Btn_Close"},
    {"GUI_EndPanel:ZhuanPan/bg/", "Btn_video", "Btn_Normal"},
    {"GUI_EndPanel:Failed/", nullptr, "Btn_Normal"},
};

bool isWithin(const Object* inner, const Object* outer)
{
    // Climbs from inner to the root. It ends on outer, which counts as within itself, or on null,
    // which gives false.
    while (inner && inner != outer)
        inner = inner->parent();
    return inner;
}

} // namespace

Hand::Hand(const Options& options, Diary& diary, const std::function<void()>& step)
    : options(options), diary(diary), step(step), finger(step)
{
}

bool Hand::Reaches(const std::string& path)
{
    // Three things can fail here, and each gives false: there is no such object, it has no centre
    // to touch, or something else takes the touch at that point.
    const Object* const object = ScriptHand::find(path);
    const std::optional<vec2> centre = object ? sight::centre(*object) : std::nullopt;
    const Object* const touched = centre ? sight::touched(*centre) : nullptr;
    // A label leaves the touch to its button.
    return touched && (isWithin(touched, object) || touched == object->parent());
}

bool Hand::TryTap(const std::string& path)
{
    if (!Reaches(path))
        return false;
    Tell("tap " + path);
    finger.tap(path);
    return true;
}

bool Hand::TryVideo(const std::string& path)
{
    if (!options.watchesVideos)
        return false;
    // The outcome must be set before the tap, because the tap may start the video at once.
    LocalHost::Instance().SetNextVideo(LocalHost::Ending::Succeed);
    if (!TryTap(path))
        return false;
    // Counts nothing if the tap has started no video.
    diary.videos += SDKManager::IsVideoPending();
    // The game must go on ticking, or the video would stay pending for good.
    while (SDKManager::IsVideoPending())
        step();
    return true;
}

void Hand::Drag(const std::string& from, const std::string& to)
{
    Tell("drag " + from + " " + to);
    finger.drag(from, to, dragSeconds);
    Wait(glance);
}

void Hand::Obey()
{
    if (const std::optional<std::string> touched = finger.obey(5))
        Tell("obey " + *touched);
}

void Hand::Wait(float seconds)
{
    // Rounds to the nearest whole tick, so a wait of less than half a tick does nothing.
    for (long ticks = std::lround(seconds / Clock::tick); ticks > 0; --ticks)
        step();
}

void Hand::Await(const std::string& what, const std::function<bool()>& isSo)
{
    // The condition is tested before the time, so a goal that is already met returns without a
    // tick. It may also act: Press passes a tap as its condition, and that is tried again after
    // every glance.
    for (const double end = Clock::get().real() + patience; !isSo(); Wait(glance)) {
        if (Clock::get().real() > end)
            throw std::runtime_error("no way leads to " + what + ": " + GameState::get().all().dump());
        // Comes after the test, so that a window which is itself the goal isn't answered away.
        AnswerWindow();
    }
}

void Hand::AwaitReach(const std::string& path)
{
    Await(path, [&] { return Reaches(path); });
}

void Hand::Press(const std::string& path)
{
    Await(path, [&] { return TryTap(path); });
    Wait(glance);
}

void Hand::PressFor(const std::string& path, const std::string& goal)
{
    // The tap is repeated only while the goal doesn't show. Once it shows but can't be reached
    // yet, as when something still covers it, he waits instead of tapping the button again.
    Await(goal, [&] {
        if (!Sees(goal) && TryTap(path))
            Wait(glance);
        return Reaches(goal);
    });
}

bool Hand::AnswerWindow()
{
    // Answers one window at most, as any_of stops at the first success. If he watches no videos,
    // or the video button is out of reach, the plain answer of the same entry is tried.
    return std::ranges::any_of(offers, [this](const Offer& offer) {
        return (offer.video && TryVideo(offer.root + offer.video)) || TryTap(offer.root + offer.plain);
    });
}

void Hand::Tell(const std::string& deed) const
{
    // The time comes from the ticks in the diary, not from the clock of this process.
    if (options.isTold)
        std::printf("%7.1f  level %d, %lld coins: %s\n", double(diary.ticks) * Clock::tick,
                    PlayerDate::mPlayLevel, static_cast<long long>(Holdings::Coins()), deed.c_str());
}
