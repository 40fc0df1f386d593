/*
 * Spans of styled text become glyphs and pictures with final positions. Words cuts the spans into
 * unbreakable pieces and measures them unshrunk; fit then tries line breaks and a common scale
 * until the lines suit the frame. The constructor walks the chosen lines from the top down and
 * places their contents. Words keeps pointers into the spans, so they must outlive it, while the
 * finished layout holds none.
 */
#include "engine/gui/text/TextLayout.h"

#include "engine/assets/Bundle.h"
#include "engine/gui/text/Font.h"

namespace engine {

// A line's height as a part of its largest size.
static constexpr float lineHeight = 1.3f;
// A long line shrinks down to this before it wraps.
static constexpr float shrunk = 0.8f;
// What still doesn't fit shrinks further, but remains a text.
static constexpr float smallest = 0.4f;
// A text whose longest word would have to be smaller than this breaks anywhere.
static constexpr float smallestWord = 0.6f;

static constexpr float noLimit = 1e9f;

namespace {

// Takes the first character off a text.
char32_t takeCharacter(std::string_view& text)
{
    // Reads past the end give 0, so a sequence cut off in the middle still yields a character.
    const auto byte = [&](size_t i) { return i < text.size() ? static_cast<unsigned char>(text[i]) : 0u; };
    const unsigned first = byte(0);
    const size_t length = first < 0xC0 ? 1 : first < 0xE0 ? 2 : first < 0xF0 ? 3 : 4;
    // Keeps the payload bits of the first byte. For C3 A9 the length is 2 and C3 & 1F is 3; the
    // loop makes (3 << 6) | 29 = E9, which is é.
    char32_t character = length == 1 ? first : first & (0x3Fu >> (length - 1));
    for (size_t i = 1; i < length; ++i)
        character = (character << 6) | (byte(i) & 0x3Fu);
    // A broken sequence may claim more bytes than are left, and remove_prefix must not go past the
    // end.
    text.remove_prefix(std::min(length, text.size()));
    return character;
}

bool isChinese(char32_t c)
{
    // Korean syllables lie outside these ranges, so Korean lines break at blanks only.
    return (c >= 0x2E80 && c <= 0x9FFF) || (c >= 0xF900 && c <= 0xFAFF) || (c >= 0xFF00 && c <= 0xFFEF) ||
           c >= 0x20000;
}

bool isOneOf(char32_t c, std::u32string_view characters)
{
    return characters.find(c) != std::u32string_view::npos;
}

enum class Breaks
{
    BetweenWords,
    Anywhere,
};

bool canBreakBetween(char32_t before, char32_t after, Breaks breaks)
{
    if (breaks == Breaks::Anywhere)
        return true;
    // Blanks stay with the word before them, so that takeLine can leave them out at the end of a
    // line.
    if (after == ' ')
        return false;
    if (before == ' ')
        return true;
    // Closing marks may not begin a line, nor opening ones end it: 你好，世界 can break after 你, after
    // the comma and after 世, but not before the comma.
    return (isChinese(before) || isChinese(after)) &&
           !isOneOf(after, U"，。！？、；：）》」』】”’％…,.!?;:)%") && !isOneOf(before, U"（《「『【“‘(");
}

// What stays together on a line. Lengths are those before any shrinking.
struct Word
{
    const TextSpan* span;
    float size;
    std::string_view letters = {};
    // Behind the letters; they vanish at the end of a line.
    int blanks = 0;
    // False where the next span goes on with the same word, as when only half of it is coloured.
    bool canBreakAfter = false;
    bool endsLine = false;

    std::shared_ptr<const Sprite> sprite = nullptr;
    vec2 spriteSize{0};
    float width = 0;
    float blankWidth = 0;
};

struct Line
{
    // Words from first up to, but not including, end. The width leaves out the blanks behind the
    // last word; the size is the largest on the line.
    size_t first;
    size_t end;
    float width = 0;
    float size = 0;
};

class Words
{
public:
    Words(const std::vector<TextSpan>& spans, float usualSize, Breaks breaks) : breaks(breaks)
    {
        for (const TextSpan& span : spans) {
            const float size = span.size.value_or(usualSize);
            span.sprite.empty() ? addLetters(span, size) : addSprite(span, size);
        }
        // Shapes are measured at size 1 and multiplied by the size of each word.
        const float blank = Font::get().shape(" ").width;
        for (Word& word : all) {
            word.width = word.spriteSize.x + Font::get().shape(word.letters).width * word.size;
            word.blankWidth = blank * float(word.blanks) * word.size;
        }
    }

    float longest() const
    {
        float width = 0;
        for (const Word& word : all)
            width = std::max(width, word.width);
        return width;
    }

    const Word& operator[](size_t i) const { return all[i]; }

    std::vector<Line> breakLines(float limit) const
    {
        std::vector<Line> lines;
        // Ends because takeLine takes at least one word. A text without words has no lines.
        for (size_t first = 0; first < all.size(); first = lines.back().end)
            lines.push_back(takeLine(first, limit));
        return lines;
    }

private:
    void addLetters(const TextSpan& span, float size)
    {
        std::string_view rest = span.words;
        bool isNewSpan = true;
        while (!rest.empty()) {
            const char* const start = rest.data();
            const char32_t c = takeCharacter(rest);
            if (c == '\n') {
                endLine(span, size);
                continue;
            }
            // At the beginning of a line previous is 0: there is no word on this line to break
            // after.
            const bool canBreak = previous && canBreakBetween(previous, c, breaks);
            if (canBreak)
                all.back().canBreakAfter = true;
            // A new span starts a new word even amid letters, since colour and size belong to the
            // span. Without canBreakAfter the two halves still stay on one line.
            if (isNewSpan || canBreak || !previous)
                all.push_back({&span, size, {start, 0}});
            if (c == ' ')
                ++all.back().blanks;
            else
                all.back().letters = {all.back().letters.data(), rest.data()};
            previous = c;
            isNewSpan = false;
        }
    }

    void endLine(const TextSpan& span, float size)
    {
        // An empty line needs a word to get its height: "a\n\nb" gives three lines, the middle one
        // with an empty word.
        if (!previous)
            all.push_back({&span, size});
        all.back().endsLine = true;
        previous = 0;
    }

    void addSprite(const TextSpan& span, float size)
    {
        Word word{&span, size};
        word.sprite = AssetSource::get().sprite(span.sprite);
        const float height = size * span.spriteHeight;
        // A sprite that isn't found keeps a square gap, and the constructor draws nothing there.
        const vec2 drawn = word.sprite ? word.sprite->size : vec2(1);
        word.spriteSize = vec2(height * drawn.x / drawn.y, height);
        all.push_back(word);
        // Stands for the picture in the break rules. It is neither a blank nor Chinese, so a Latin
        // letter right behind it stays with it.
        previous = U'\uFFFC';
    }

    // As many words as fit, but at least what can't be parted.
    Line takeLine(size_t first, float limit) const
    {
        Line line{first, first};
        float width = 0;
        float size = 0;
        for (size_t i = first; i < all.size(); ++i) {
            const Word& word = all[i];
            // The line so far ends at the last permitted break. With a limit of 100, words of 40,
            // 50 and 30 and blanks of 10, the second word reaches exactly 100 and fits; the third
            // would reach 140, so the line takes two.
            if (width + word.width > limit && line.end > first)
                break;
            width += word.width;
            size = std::max(size, word.size);
            // Recorded before the blanks are added, which keeps them out of the line's width.
            if (word.canBreakAfter || word.endsLine || i + 1 == all.size())
                line = {first, i + 1, width, size};
            if (word.endsLine)
                break;
            width += word.blankWidth;
        }
        return line;
    }

    Breaks breaks;
    std::vector<Word> all;
    // 0 at the beginning of a line.
    char32_t previous = 0;
};

vec2 sizeOf(const std::vector<Line>& lines)
{
    vec2 size(0);
    for (const Line& line : lines)
        size = vec2(std::max(size.x, line.width), size.y + line.size * lineHeight);
    return size;
}

struct Fit
{
    std::vector<Line> lines;
    float scale = 1;
};

// The same number of lines, as equal in length as they can be, so that no word is left alone on the last.
void even(const Words& words, std::vector<Line>& lines)
{
    // Asks for slightly narrower lines until that costs another line or gains nothing. Five words
    // of 50 with blanks of 10 in a width of 250 start as 230 and 50, become 170 and 110, and stay
    // so, since 169 would need three lines.
    while (lines.size() > 1) {
        const float longest = sizeOf(lines).x;
        std::vector<Line> narrower = words.breakLines(longest - 1);
        if (narrower.size() > lines.size() || sizeOf(narrower).x >= longest)
            return;
        lines = std::move(narrower);
    }
}

Fit fit(const Words& words, const TextLayout::Frame& frame)
{
    const float width = frame.size.x > 0 ? frame.size.x : noLimit;
    const float height = frame.size.y > 0 ? frame.size.y : noLimit;

    Fit result{words.breakLines(frame.wraps ? width : noLimit)};
    const float longest = sizeOf(result.lines).x;
    // A single line that fits in width is kept at full size, whatever its height.
    if (longest <= width && result.lines.size() <= 1)
        return result;
    if (longest > width && !frame.wraps) {
        // For a width of 200, a line of 300 would need 0.67 but gets 0.8. That still takes 240, so
        // it is broken at 200 / 0.8 = 250 unshrunk units.
        result.scale = std::max(shrunk, width / longest);
        if (longest * result.scale > width)
            result.lines = words.breakLines(width / result.scale);
    }

    const auto isTooLarge = [&] {
        // The small margin absorbs rounding. Height counts only for several lines.
        const vec2 size = sizeOf(result.lines) * result.scale;
        return size.x > width + 0.01f || (size.y > height && result.lines.size() > 1);
    };
    // Lines are broken anew after each step, since smaller letters let more words onto a line. The
    // last step may end just below the smallest scale: from 0.8 it stops at about 0.39, even if
    // the text is still too large.
    while (result.scale > smallest && isTooLarge()) {
        result.scale *= 0.95f;
        result.lines = words.breakLines(width / result.scale);
    }
    // Only centred texts are evened out; others keep their first lines full.
    if (frame.align.x == 0.5f)
        even(words, result.lines);
    return result;
}

} // namespace

TextLayout::TextLayout(const std::vector<TextSpan>& spans, float usualSize, const Frame& frame)
{
    Words words(spans, usualSize, Breaks::BetweenWords);
    // In a width of 200, a word of 340 would still take 204 at 0.6, so the text is cut up again
    // with breaks between any two characters.
    if (frame.size.x > 0 && words.longest() * smallestWord > frame.size.x)
        words = Words(spans, usualSize, Breaks::Anywhere);
    const auto [lines, scale] = fit(words, frame);
    size = sizeOf(lines) * scale;

    // Text 60 high in a frame of 100, aligned at 0.5, has its top at 60 + 20 = 80. In a frame of
    // height 0 it is centred on the corner instead.
    float top = size.y + (frame.size.y - size.y) * frame.align.y;
    for (const Line& line : lines) {
        const float height = line.size * lineHeight * scale;
        const float middle = top - height / 2;
        // Taken from the largest size on the line, so that words of different sizes share one
        // baseline.
        const float base = middle - Font::middle * line.size * scale;
        float x = (frame.size.x - line.width * scale) * frame.align.x;
        top -= height;

        for (size_t i = line.first; i < line.end; ++i) {
            const Word& word = words[i];
            const float letterSize = word.size * scale;
            if (word.sprite) {
                // Pictures are centred on the line's height and don't stand on the baseline.
                const vec2 half = word.spriteSize * scale * 0.5f;
                const vec2 centre(x + half.x, middle);
                pictures.push_back({word.sprite, {centre - half, centre + half}});
            }
            for (const Font::Glyph& glyph : Font::get().shape(word.letters).glyphs)
                glyphs.push_back(
                    {glyph.id, vec2(x, base) + glyph.at * letterSize, letterSize, word.span->colour});
            x += (word.width + word.blankWidth) * scale;
        }
    }
}

} // namespace engine
