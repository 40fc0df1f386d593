/*
 * Works out the present season from the last network time plus what the device's clock has added
 * since, and draws its countdown and button from that. Every question goes through Season, which
 * also notes new network readings. Run redraws when the shown second is out of date.
 */
#include "game/hub/endless/SeasonSign.h"

#include <algorithm>
#include <string>
#include <utility>

#include "engine/gui/Image.h"
#include "engine/gui/text/Text.h"
#include "game/app/core/Global.h"
#include "game/app/host/SDKManager.h"
#include "game/app/panels/LocalizationManager.h"
#include "game/hub/GUI_CompoundPanel.h"
#include "game/ui/showSprite.h"

// The network time is read this often, in milliseconds. The device's clock fills the gap, and no more.
static constexpr int64_t longestGap = 30'000;

static std::string caption(std::optional<int> seconds)
{
    // The order of the checks matters: an absent value can't be read, and a negative one means
    // closed.
    if (!seconds)
        return localText("season-offline");
    if (*seconds < 0)
        return localText("season-closed");
    return localText("season-left", {speaksChinese() ? Global::FormatIntToStringDateValue(*seconds)
                                                     : Global::FormatEnIntToStringDateValueTask(*seconds)});
}

SeasonSign::SeasonSign(GUI_CompoundPanel& hub) : hub(hub)
{
    hub.LanguageChanged.Add([this] { Show(); }, this);
}

std::optional<EndlessSeason> SeasonSign::Season()
{
    if (Global::CheckServerTime())
        return std::nullopt;
    const int64_t device = Clock::get().deviceMilliseconds();
    // A changed reading restarts the gap from the device's time now; an unchanged one keeps its
    // old starting point.
    if (std::exchange(networkTime, SDKManager::Synchronised_time) != SDKManager::Synchronised_time)
        seenAt = device;
    // 12,000 ms after a reading adds 12,000; 45,000 adds 30,000. A device clock that was set back
    // adds 0, so time doesn't fall behind the reading.
    return EndlessSeason(
        DateTime::FromUtc(networkTime + std::clamp<int64_t>(device - seenAt, 0, longestGap)));
}

bool SeasonSign::IsClosed()
{
    const auto season = Season();
    return season && season->Check() == EndlessSeason::State::Closed;
}

void SeasonSign::Show()
{
    const auto season = Season();
    shownSeconds = season ? std::optional(season->CountTwoNum()) : std::nullopt;
    hub.resource->get<Text>("Root_EndlessLevel/CountDownTime").setText(caption(shownSeconds));
    showSprite(hub.resource->get<Image>("Root_Bottom/Buttom/Btn_Endless"),
               IsClosed() ? "button-grey" : "button-green");
}

void SeasonSign::Run()
{
    const auto season = Season();
    // Losing the network time redraws once: afterwards shownSeconds is empty too, and the sign
    // rests until time returns.
    if (season ? shownSeconds != season->CountTwoNum() : shownSeconds.has_value())
        Show();
}
