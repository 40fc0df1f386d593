/*
 * Draws health as stacked lines and lets it run down to its goal over time. SubHp lowers only the
 * goal mAimHp; update then moves mCurHp and mCurBlood after it, and Calculate turns both into
 * fills, colours and the count of lines. Init comes first, and InitSpeed is needed too, as both
 * speeds start at 0 and nothing would move. The length of a line must be above zero, since values
 * are divided by it.
 */
#include "game/hud/bars/MultiHpBar.h"

#include <sstream>

#include "engine/assets/Attributes.h"
#include "engine/gui/Group.h"
#include "engine/gui/Image.h"
#include "engine/gui/text/Text.h"

// The most that heavy damage hurries it.
static constexpr float mMaxSpeedRate = 6;
static constexpr float mHideTime = 3;
// Of its alpha, in a second.
static constexpr float mHideSpeed = 4;

void MultiHpBar::read(const pugi::xml_node& node)
{
    std::istringstream words(attribute::text(node, "colours"));
    for (std::string word; words >> word;)
        parseColour(word, mColors.emplace_back());
}

void MultiHpBar::Init(float perLineNum, float CurHp)
{
    mPerLineHp = perLineNum;
    mCurHp = mCurBlood = mAimHp = CurHp;
    mSpeedRate = 1;
    mMaxLevel = LinesOf(mCurHp);
    // Keeps the setting but makes the bar fully visible and starts the quiet time anew.
    SetHideState(mIsAutoHide);
    Calculate();
}

void MultiHpBar::InitWithSub(float perLineNum, float CurHp, float subValue)
{
    // Starts from the full value, so damage that was already done is seen running down.
    Init(perLineNum, CurHp);
    SubHp(subValue);
}

void MultiHpBar::SetHideState(bool isAutoHide)
{
    mIsAutoHide = isAutoHide;
    mCurHideTime = mHideTime;
    object().get<Group>("").setAlpha(1);
}

void MultiHpBar::OnFinish()
{
    log::info("finish");
}

void MultiHpBar::Fade(float SecTime)
{
    // The wait starts over as long as damage is still running down. After 3 quiet seconds alpha
    // falls by 4 a second, so the bar is gone in a quarter of one.
    mCurHideTime = mCurBlood > mAimHp ? mHideTime : mCurHideTime - SecTime;
    Group& look = object().get<Group>("");
    const float change = (mCurHideTime > 0 ? mHideSpeed : -mHideSpeed) * SecTime;
    look.setAlpha(std::clamp(look.alpha() + change, 0.0f, 1.0f));
}

void MultiHpBar::InitSpeed(float hpBarSpeed, float bloodSpeed)
{
    mHpBarSpeed = hpBarSpeed;
    mBloodSpeed = bloodSpeed;
}

void MultiHpBar::SubHp(float subValue)
{
    mAimHp = std::max(mAimHp - subValue, 0.0f);
    const float lines = (mCurBlood - mAimHp) / mPerLineHp;
    // The rate is the number of lines still to run, at most 6: with 250 a line, a blow of 500 to a
    // resting bar gives 2. It doesn't drop while the bar is running; update sets it back to 1 at
    // the goal.
    mSpeedRate = std::max(mSpeedRate, std::min(lines, mMaxSpeedRate));
}

void MultiHpBar::update(float SecTime)
{
    // Stands before the early return below, because the quiet time passes just when there is
    // nothing to run.
    if (mIsAutoHide)
        Fade(SecTime);
    if (mCurBlood <= mAimHp) {
        mSpeedRate = 1;
        return;
    }
    // Both stay on one line until the layer has reached its end.
    const float end = std::max(mAimHp, float(LinesOf(mCurBlood) - 1) * mPerLineHp);
    const float seconds = SecTime * mSpeedRate;
    // From 1000 to a goal of 400 with 250 a line, the stops are 750, 500 and 400. A tick doesn't
    // cross a stop; what it has left over is dropped.
    mCurHp = std::max(mCurHp - mHpBarSpeed * seconds, end);
    mCurBlood = std::max(mCurBlood - mBloodSpeed * seconds, end);
    Calculate();
}

int MultiHpBar::LinesOf(float value) const
{
    // What rounding leaves of a beaten boss is no line.
    static constexpr float rounding = 0.001f;
    // A started line counts as a whole one: 600 at 250 a line is 2.4 and gives 3. Exactly 500
    // gives 2, and 0 gives 0.
    return int(std::ceil(value / mPerLineHp - rounding));
}

float MultiHpBar::FillOf(float value, int line) const
{
    return std::clamp(value / mPerLineHp - float(line), 0.0f, 1.0f);
}

void MultiHpBar::Calculate()
{
    const int line = std::max(LinesOf(mCurBlood) - 1, 0);
    const auto draw = [&](const char* name, float fill, int colourOfLine) {
        Image& image = object().get<Image>(name);
        image.setFill(fill);
        image.setColour(mColors[size_t(colourOfLine) % mColors.size()]);
    };
    // On the last line nothing lies below, so the fill is 0 and the background shows.
    draw("Down", line > 0 ? 1 : 0, std::max(line - 1, 0));
    draw("Up", FillOf(mCurHp, line), line);
    object().get<Image>("Blood").setFill(FillOf(mCurBlood, line));

    const std::string left = std::to_string(GetCurLevel());
    object().get<Text>("Level").setText(left + "/" + std::to_string(mMaxLevel));
}
