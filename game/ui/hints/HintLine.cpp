/*
 * Measures the words as laid out at the given size, wrapped at the widest line, and fits text and
 * plate to the result.
 */
#include "game/ui/hints/HintLine.h"

#include "engine/gui/text/Text.h"
#include "engine/gui/text/TextLayout.h"

static constexpr float widest = 900;
static constexpr vec2 margin{36, 20};

HintLine::HintLine(Object& plate) : plate(plate), words(plate.get<Text>("Txt_Hint"))
{
    plate.setActive(false);
}

void HintLine::Fit(const std::string& hint, float size)
{
    const TextLayout layout(parseRichText(hint), size, {.size = {widest, 0}, .wraps = true});
    // A hair more, so that the last word never wraps.
    const vec2 room = layout.size + vec2(2, 0);
    // The margin counts on both sides: words of 300 by 40 get 302 by 40, and the plate 374 by 80.
    plate.setSize(room + margin * 2.0f);
    words.object().setSize(room);
    words.setSize(size);
}
