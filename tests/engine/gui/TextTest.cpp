/*
 * Checks text on its way from tagged string to glyphs: parseRichText splits it into spans of one
 * look, TextLayout gives their glyphs a size and a place, and GlyphCache keeps the drawn letters
 * on a page. Most layout cases use full-width characters at size 40, so that the expected breaks
 * can be worked out by hand. The fixture's scene serves the test of what a player can read.
 */
#include "tests/engine/gui/CanvasTest.h"

#include "engine/gui/text/Font.h"
#include "engine/gui/text/GlyphCache.h"
#include "engine/gui/text/Text.h"

TEST(RichText, TakesTagsOut)
{
    // A span ends where the look changes: a, b and c in the third case have two tags, one and
    // none. A sprite is a span without words. Unknown tags, and known ones with a value that can't
    // be read, stay as ordinary words, and empty text has no spans.
    const struct
    {
        const char* text;
        const char* words;
        size_t spans;
    } cases[] = {
        {"plain", "plain", 1},
        {"<color=#FF0000>1</color>/2", "1/2", 2},
        {"<color=#FF000080><size=40>a</size>b</color>c", "abc", 3},
        {"<color=#FF0000><size=40>a</color>b</size>", "ab", 2},
        {"<sprite=coin> 500", " 500", 2},
        {"1 < 2 > 0 <b> <size=big> <color=red> <", "1 < 2 > 0 <b> <size=big> <color=red> <", 1},
        {"", "", 0},
    };
    for (const auto& c : cases) {
        EXPECT_EQ(plainWords(c.text), c.words) << c.text;
        EXPECT_EQ(parseRichText(c.text).size(), c.spans) << c.text;
    }
    // An escaped name must stay in the same span as the words before it and read exactly as it was
    // typed.
    const std::string name = "<size=900>Bo</size>";
    EXPECT_EQ(parseRichText("Hi " + escapeTags(name)).size(), 1u);
    EXPECT_EQ(plainWords(escapeTags(name)), name);
}

class Labels : public CanvasTest
{
protected:
    // The lines of a text, from the places of its glyphs.
    static std::vector<int> glyphsInLines(const std::string& text, vec2 frame, bool wraps = false)
    {
        const TextLayout layout(parseRichText(text), 40, {.size = frame, .wraps = wraps});
        // Glyph places grow upwards, so the descending order puts the top line first. Spaces have
        // no glyphs and an empty line leaves no entry, which is why "one two" counts 6 and the
        // blank line in "one\n\ntwo" is missing.
        std::map<float, int, std::greater<>> lines;
        for (const TextLayout::Glyph& glyph : layout.glyphs)
            ++lines[std::round(glyph.at.y)];
        std::vector<int> counts;
        for (const auto& [y, count] : lines)
            counts.push_back(count);
        return counts;
    }
};

TEST_F(Labels, BreakWhereAReaderWould)
{
    using Lines = std::vector<int>;
    // Three characters take 120 of 125 units, four take 160 of 165. A comma or closing bracket may
    // not start a line and an opening bracket may not end one, so with room for three these cases
    // become 2, 2, 2. Eight characters with room for seven split 4 and 4 instead of 7 and 1. A
    // change of colour inside "12/20" is no place to break.
    const struct
    {
        const char* text;
        float width;
        Lines lines;
    } cases[] = {
        // A character is as wide as the text's size of 40.
        {"一二三四五六", 125, {3, 3}},
        {"一二三，四五", 165, {4, 2}},
        // Nobody is left alone on the last line.
        {"一二三四五六七八", 285, {4, 4}},
        {"一二三，四五", 125, {2, 2, 2}},
        {"一二（三四）", 125, {2, 2, 2}},
        {"one two three", 160, {6, 5}},
        {"one\n\ntwo", 500, {3, 3}},
        {"<color=#FF0000>12</color>/20 ore", 130, {5, 3}},
        {"合成English words", 200, {2, 7, 5}},
        // A word alone shrinks, but not until nobody can read it.
        {"WWWWWW", 170, {6}},
        {"WWWWWWWWWWWW", 170, {4, 4, 4}},
    };
    for (const auto& c : cases)
        EXPECT_EQ(glyphsInLines(c.text, {c.width, 0}, true), c.lines) << c.text;
}

TEST_F(Labels, ShrinkBeforeTheyWrap)
{
    const auto layOut = [](const char* text, vec2 frame) {
        return TextLayout(parseRichText(text), 40, {.size = frame});
    };
    EXPECT_EQ(layOut("一二三四五", {200, 60}).glyphs[0].size, 40);
    // Five characters in 180 units leave 36 for each, and a slightly smaller line is preferred to
    // a second one.
    EXPECT_NEAR(layOut("一二三四五", {180, 60}).glyphs[0].size, 36, 0.01f);
    // On one line eight characters would have to shrink to 200 / 8 = 25, so the text takes a
    // second line and stays at 32.
    const TextLayout wrapped = layOut("一二三四五六七八", {200, 100});
    EXPECT_NEAR(wrapped.glyphs[0].size, 32, 0.01f);
    EXPECT_GT(wrapped.glyphs[0].at.y, wrapped.glyphs[7].at.y);
    // Nothing ever leaves its frame.
    const TextLayout crowded = layOut("Far too many words for such a small place", {160, 70});
    EXPECT_LE(crowded.size.x, 170.1f);
    EXPECT_LE(crowded.size.y, 70.1f);
}

TEST_F(Labels, AreReadAsAPlayerSeesThem)
{
    // Tags stand escaped in the markup so that they arrive as part of the text. What is inactive
    // or faded out is skipped, and the remaining texts are joined by a space.
    show(R"(
        <Object name="Price">
            <Text text="&lt;sprite=coin&gt;500"/> <Text text="hidden" active="no"/>
            <Object><group alpha="0"/><Text text="faded"/></Object>
            <Image><Text text="for &lt;size=50&gt;you&lt;/size&gt;"/></Image>
        </Object>)");
    EXPECT_EQ(sight::text(at("Price")), "500 for you");
    // The index counts from 0, so this is the inactive text.
    EXPECT_EQ(sight::text(at("Price/Text[1]")), "");
}

// Letters are sampled a little beyond their edges, where older ones would show as thin lines.
TEST_F(Labels, LeaveNothingOnAClearedPage)
{
    GlyphCache cache;
    const auto isBlank = [&] {
        const uint8_t* first = cache.page().row(0);
        return std::all_of(first, first + GlyphPage::width * 64, [](uint8_t pixel) { return pixel == 0; });
    };
    cache.find({Font::get().shape("A").glyphs.at(0).id, 40, 0, 0});
    // Proves that the letter lands in the 64 rows looked at, without which the blank page below
    // would mean nothing.
    EXPECT_FALSE(isBlank());
    cache.setDensity(2);
    EXPECT_TRUE(isBlank());
}
