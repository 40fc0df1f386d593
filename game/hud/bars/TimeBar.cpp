/*
 * Shows the time left of a battle with a limit as digits, a fill and a ticking clock. Run does the
 * work on each live tick and calls Show whenever the bar was hidden, so hiding it is enough to
 * have it set up afresh.
 */
#include "game/hud/bars/TimeBar.h"

#include "engine/anim/Animator.h"
#include "engine/gui/Image.h"
#include "engine/gui/text/Text.h"
#include "game/app/core/Global.h"
#include "game/battle/ModeLogicBase.h"
#include "game/hud/GUI_GamePanel.h"
#include "game/hud/bars/hangBelowBars.h"

static constexpr int lastMinute = 60;
static constexpr Colour timeIsUp{1, 0, 0, 1};
// Of the battle, until the clock begins to tick.
static constexpr float entrySeconds = 3;

TimeBar::TimeBar(GUI_GamePanel& panel)
    : HudPart(panel), mTimeLimitMode(panel.resource->get("CreateList/TimeLimitMode")),
      lowerPlace(mTimeLimitMode.anchoredPosition().y)
{
}

void TimeBar::Run(float)
{
    // Needs no check, since the screen calls Run with a live battle only.
    const ModeLogicBase& battle = *panel.LiveBattle();
    // Zero or less hides the bar, which covers levels without a limit as well as time that has run
    // out.
    const float left = battle.limitTime;
    if (left <= 0)
        return mTimeLimitMode.setActive(false);
    if (!mTimeLimitMode.isActiveSelf())
        Show();

    const std::string time = Global::FormatIntToStringDate(int(left));
    const size_t colon = time.find(':');
    mTimeLimitMode.get<Text>("TimeForward").setText(time.substr(0, colon));
    mTimeLimitMode.get<Text>("TimeEnd").setText(time.substr(colon + 1));
    // The share of the limit that is left: 45 of 180 seconds fill a quarter.
    mTimeLimitMode.get<Image>("ProressBg/ProressValue").setFill(left / battle.StartLimit);
    // Fractions are cut off before the comparison, so "End" is already set at 60.9 seconds left.
    if (panel.mGameTime >= entrySeconds)
        mTimeLimitMode.get<Animator>("ProressTime").setBool(int(left) <= lastMinute ? "End" : "Loop", true);
}

void TimeBar::Show()
{
    hangBelowBars(mTimeLimitMode, lowerPlace);
    mTimeLimitMode.setActive(true);
    Paint(TextStyle::ink());
    // Run only ever sets these flags to true, so they are cleared here, or "End" would carry over
    // into the next battle.
    mTimeLimitMode.get<Animator>("ProressTime").clearBools();
    if (!std::exchange(hasEntered, true))
        mTimeLimitMode.get<Animator>("").play("Enter");
}

void TimeBar::ControlColor()
{
    // Goes by the digits that Run wrote last, not by the time itself. The red stays until Show
    // paints them again.
    if (mTimeLimitMode.get<Text>("TimeForward").text() == "00" &&
        mTimeLimitMode.get<Text>("TimeEnd").text() == "00")
        Paint(timeIsUp);
}

void TimeBar::Paint(Colour colour) const
{
    for (const char* const digits : {"TimeForward", "TimeEnd"})
        mTimeLimitMode.get<Text>(digits).setColour(colour);
}

void TimeBar::ShowStateImg(bool)
{
    // Hides the bar whether the controls go or come back. If time is left, the next Run brings it
    // up again.
    mTimeLimitMode.setActive(false);
}
