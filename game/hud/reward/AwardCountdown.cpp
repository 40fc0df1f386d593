/*
 * Writes the start word and then the seconds into one label, with a size and colour that depend on
 * the time left. Both go through Write, which acts only on a change of words, so Show may be
 * called at every tick.
 */
#include "game/hud/reward/AwardCountdown.h"

#include "engine/anim/Animator.h"
#include "engine/gui/text/Text.h"
#include "game/app/panels/LocalizationManager.h"

static constexpr float mGameAwardNomalFontSize = 100;
static constexpr float mGameAwardFinishFontSize = 260;
static constexpr int lastSeconds = 10;
// In 255ths. Two seconds each, and the last one for the end.
static constexpr Colour FinishTimeColor[] = {{252, 255, 152, 255}, {253, 204, 2, 255},  {254, 153, 0, 255},
                                             {254, 103, 0, 255},   {254, 50, 103, 255}, {255, 0, 0, 255}};

void AwardCountdown::Reset()
{
    label.get<Text>("").setText("");
}

void AwardCountdown::ShowGo()
{
    Write(localText("range-go"), mGameAwardNomalFontSize, FinishTimeColor[0]);
}

void AwardCountdown::Show(int seconds)
{
    // Ten and nine seconds take colour 0, eight takes 1, one takes 4 and zero takes 5. The max
    // keeps longer times at colour 0.
    Write(std::to_string(seconds),
          seconds <= lastSeconds ? mGameAwardFinishFontSize : mGameAwardNomalFontSize,
          FinishTimeColor[std::max(lastSeconds - seconds, 0) / 2]);
}

void AwardCountdown::Write(const std::string& words, float size, Colour colour)
{
    Text& text = label.get<Text>("");
    // Size and colour are skipped too, so they change only together with the words.
    if (text.text() == words)
        return;
    text.setText(words);
    text.setSize(size);
    text.setColour(colour / 255.0f);
    label.get<Animator>("").play("Enter");
}
