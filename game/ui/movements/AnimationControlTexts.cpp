/*
 * Shows amounts that change and messages that pass: coins rising from a card, counters running to
 * a new value, and hints that pop up or float. The counters are coroutines that hold a handle to
 * their text and test it before each write. CoinUnit does the sums and the formatting for amounts
 * kept as strings. The popping hint uses the one PopUp of this object, which is why a second hint
 * has to wait for another call.
 */
#include "engine/anim/GuiTweens.h"
#include "engine/gui/Image.h"
#include "engine/gui/text/Text.h"
#include "game/app/core/GameAudio.h"
#include "game/data/coins/CoinUnit.h"
#include "game/ui/hints/HintColours.h"
#include "game/ui/movements/AnimationControl.h"

// --- coins that rise from a card

void AnimationControl::AddCoinsTxtAnim(Image& txtTransImg, Text& txtTrans, Action callBack, float offsetY)
{
    Object& icon = txtTransImg.object();
    Object& amount = txtTrans.object();
    // Place and colour are read before the flight changes them, so that hide can put them back.
    const vec3 home = icon.worldPosition();
    const Colour ink = txtTrans.colour();
    txtTrans.setColour(white);
    amount.setActive(true);
    icon.setActive(true);
    // It was left invisible by its last flight.
    tween::alpha(txtTransImg, 1, 0.1f);

    const auto hide = [=, &icon, &amount, &txtTrans] {
        icon.setWorldPosition(home);
        icon.setActive(false);
        txtTrans.setColour(ink);
        amount.setActive(false);
    };
    // Runs at the top after 0.6 s: the callback comes before the fade, and hide follows at 1 s.
    const auto fade = [=, &txtTransImg, &txtTrans, callBack = std::move(callBack)] {
        if (callBack)
            callBack();
        tween::alpha(txtTrans, 0, 0.4f);
        // Both fades take 0.4 s, so hide can hang on this one alone.
        tween::alpha(txtTransImg, 0, 0.4f).then(hide);
    };
    tween::worldY(icon, home.y + offsetY + 0.3f, 0.6f).ease(Ease::OutCubic).then(fade);
}

// --- counters

void AnimationControl::P_TextContentUpAnimStr(Text& textStr, bool isAdd, const std::string& startCount,
                                              const std::string& growCount, Action callBack)
{
    GameAudio::PlayAudio("soure_daliangjinbi");
    run(CountCoins(&textStr, isAdd, startCount, growCount, std::move(callBack)));
}

Routine AnimationControl::CountCoins(Handle<Text> text, bool isAdd, std::string from, std::string change,
                                     Action callBack)
{
    // A subtraction that yields no value counts as "0", so the counter still has something to
    // show.
    const auto changed = [isAdd](const std::string& count, const std::string& by) {
        return isAdd ? CoinUnit::GetStringAdd(count, by) : CoinUnit::GetStringSub(count, by).value_or("0");
    };
    // A change of 100 gives steps of 20: from 300 the counter shows 320, 340, 360, 380 and 400.
    const std::string fifth = CoinUnit::GetStringMultiplyDecimal(change, "2", 1);
    co_await seconds(0.5f);

    std::string value = from;
    for (int step = 0; step < 5; ++step) {
        if (!text)
            co_return;
        value = changed(value, fifth);
        text->setText(shortCoins(value));
        co_await seconds(0.08f);
    }
    if (!text)
        co_return;
    // Worked out afresh from the start and the whole change, so that rounding in the five steps
    // doesn't stay on the screen.
    text->setText(shortCoins(changed(from, change)));
    if (callBack)
        callBack();
}

void AnimationControl::P_TextContentUpAnimInt(Text& textStr, float startCount, float endCount,
                                              Action callBack)
{
    run(CountUp(&textStr, startCount, endCount, std::move(callBack)));
}

Routine AnimationControl::CountUp(Handle<Text> text, float from, float to, Action callBack)
{
    // At least 1, or a short way would never end. From 0 to 105 the step is 10, and the last
    // number 110; from 0 to 5 it is 1. If the end isn't above the start, nothing is counted and
    // just the callback runs.
    const float step = std::max(1.0f, std::trunc((to - from) / 10));
    for (float value = from; value < to;) {
        if (!text)
            co_return;
        value += step;
        text->setText(CoinUnit::UnitConversion(std::to_string(int64_t(value)), false));
        co_await seconds(0.04f);
    }
    if (callBack)
        callBack();
}

// --- hints

void AnimationControl::P_ShowHintInfoAnim(Text& txtHint, Object& substrateHint, Colour color)
{
    if (hint.IsPlaying())
        return;
    txtHint.object().setActive(true);
    txtHint.setColour(color);
    // The text is hidden about 1.1 s later and may be gone by then, hence the handle.
    const auto hideText = [text = Handle<Object>(&txtHint.object())] {
        if (text)
            text->setActive(false);
    };
    // PopUp starts the plate at height 0, so the rise is also the height where it ends: words at
    // 100 give 150.
    const float rise = txtHint.object().position().y + 50;
    hint.Play(substrateHint, {.rise = rise, .riseSeconds = 0.5f, .foldSeconds = 0.3f, .then = hideText});
}

void AnimationControl::P_HintTransAnim(Text& txt, float startPosY, float floatY, float timer)
{
    Object& words = txt.object();
    words.setWorldPosition(vec3(words.worldPosition().x, startPosY, words.worldPosition().z));
    words.setActive(true);
    // Replaces the whole colour, and with it the alpha that an earlier fade took to 0.
    txt.setColour(hintColours::red);
    tween::worldY(words, startPosY + floatY, timer).then([=, &words, &txt] {
        // Sinks again while it fades: from 1 with a float of 5 the words rise to 6, then drop to
        // 3.
        tween::worldY(words, startPosY + 2, 0.3f);
        tween::alpha(txt, 0, 0.3f).then([&words] { words.setActive(false); });
    });
}
