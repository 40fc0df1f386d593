/*
 * Splits a text with tags into spans that each have one look, and does the reverse service of
 * making typed words harmless to that split. The parser gathers plain characters until a tag
 * changes the look or brings a sprite, and then closes the span with the look that held so far.
 * Open tags form a stack whose lowest entry stands for the text's own look.
 */
#include "engine/gui/text/RichText.h"

namespace engine {

// Has no width, and keeps "<" from beginning a tag.
static const char* const invisible = "\u200B";

namespace {

struct Look
{
    // Points into the parsed text, which must outlive the parser.
    std::string_view tag;
    std::optional<Colour> colour;
    std::optional<float> size;
};

class Parser
{
public:
    std::vector<TextSpan> parse(std::string_view text)
    {
        while (!text.empty()) {
            const size_t end = text[0] == '<' ? text.find('>') : std::string_view::npos;
            // When the tag is refused, only its "<" becomes a word character and the search starts
            // again right behind it. So "<<size=20>" shows one "<" and still takes the tag.
            if (end != std::string_view::npos && takeTag(text.substr(1, end - 1))) {
                text.remove_prefix(end + 1);
            } else {
                words += text[0];
                text.remove_prefix(1);
            }
        }
        finishSpan();
        return std::move(spans);
    }

private:
    // False for what only looks like a tag.
    bool takeTag(std::string_view tag)
    {
        if (tag.starts_with('/'))
            return closeTag(tag.substr(1));
        // In the language tables, where "=" ends a text, the packer writes a colon.
        const size_t equals = tag.find_first_of("=:");
        if (equals == std::string_view::npos)
            return false;
        const std::string_view name = tag.substr(0, equals);
        const std::string value(tag.substr(equals + 1));

        if (name == "sprite")
            return addSprite(value);
        // A copy of the innermost look, so a size within a colour keeps that colour. If the value
        // can't be read, the copy is dropped and nothing has changed.
        Look look = looks.back();
        look.tag = name;
        if (name == "color" && parseColour(value, look.colour.emplace()))
            return openTag(look);
        // strtof gives 0 where there is no number, so "<size=big>" stays in the text as words.
        if (name == "size" && (look.size = std::strtof(value.c_str(), nullptr)) > 0.0f)
            return openTag(look);
        return false;
    }

    bool openTag(const Look& look)
    {
        // The words so far belong to the old look, so they must be closed off before the new one
        // is pushed.
        finishSpan();
        looks.push_back(look);
        return true;
    }

    // Also closes the tags that were opened after it.
    bool closeTag(std::string_view name)
    {
        finishSpan();
        // Stops above entry 0, so there is a last look to read at all times. With a colour opened
        // first and a size inside it, "</color>" drops both.
        for (size_t i = looks.size() - 1; i > 0; --i)
            if (looks[i].tag == name) {
                looks.resize(i);
                break;
            }
        // A closing tag of these names vanishes even if nothing was open; others stay as words.
        return name == "color" || name == "size";
    }

    // "coin" or "coin,1.5"
    bool addSprite(const std::string& value)
    {
        finishSpan();
        // Without a comma this is the end of the value, and the span keeps its default height.
        const size_t comma = std::min(value.find(','), value.size());
        TextSpan span{
            .sprite = value.substr(0, comma), .colour = looks.back().colour, .size = looks.back().size};
        if (comma < value.size())
            span.spriteHeight = std::strtof(value.c_str() + comma + 1, nullptr);
        spans.push_back(span);
        return true;
    }

    void finishSpan()
    {
        // Tags that follow each other directly leave no empty span between them.
        if (!words.empty())
            spans.push_back({.words = words, .colour = looks.back().colour, .size = looks.back().size});
        words.clear();
    }

    std::vector<TextSpan> spans;
    std::vector<Look> looks{{}};
    std::string words;
};

} // namespace

std::vector<TextSpan> parseRichText(std::string_view text)
{
    return Parser().parse(text);
}

std::string escapeTags(const std::string& typed)
{
    // The invisible character becomes part of the tag's name, or stands before its slash, so
    // takeTag knows neither.
    std::string result;
    for (const char c : typed) {
        result += c;
        if (c == '<')
            result += invisible;
    }
    return result;
}

std::string plainWords(std::string_view text)
{
    std::string words;
    for (const TextSpan& span : parseRichText(text))
        words += span.words;
    // The place isn't advanced after an erase, since the next invisible character may have moved
    // up to it.
    for (size_t at = 0; (at = words.find(invisible, at)) != std::string::npos;)
        words.erase(at, std::strlen(invisible));
    return words;
}

} // namespace engine
