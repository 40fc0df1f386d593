/*
 * Cleans up text that a player may type: listed words become stars, and blanks are cut from both
 * ends. The word list is read from the resources and lowered once, and the text is compared in
 * lower case while the rest of it keeps its capitals.
 */
#include "game/app/core/SystemUtil.h"

#include <algorithm>
#include <array>
#include <sstream>

#include "engine/assets/Bundle.h"
#include "engine/core/Utf8.h"

static std::vector<std::string> readWords()
{
    std::vector<std::string> words;
    const auto file = AssetSource::get().file("resources", "FilterSt");
    std::istringstream lines(file ? file->text : "");
    // An empty word must stay out of the list: it would be found at every position and keep Filter
    // looping for ever.
    for (std::string line; std::getline(lines, line);)
        if (!line.empty())
            words.push_back(lowered(line));
    return words;
}

// A letter of any language is one star.
static std::string stars(const std::string& word)
{
    return std::string(size_t(countCharacters(word)), '*');
}

std::string SystemUtil::Filter(const std::string& text)
{
    // Read at the first call and kept for the whole run. Without the file the list is empty and
    // every text passes unchanged.
    static const std::vector<std::string> words = readWords();

    std::string filtered = text;
    // A word of two Chinese characters takes six bytes but becomes two stars, so the text can
    // shrink. That is why each search lowers the text afresh.
    for (const std::string& word : words)
        for (size_t at = 0; (at = lowered(filtered).find(word, at)) != std::string::npos;)
            filtered.replace(at, word.size(), stars(word));
    return filtered;
}

// The last one is the wide blank of Chinese keyboards.
static constexpr std::array<std::string_view, 3> blanks = {" ", "\u00A0", "\u3000"};

std::string SystemUtil::Trimmed(std::string_view text)
{
    const auto begins = [&](std::string_view blank) { return text.starts_with(blank); };
    const auto ends = [&](std::string_view blank) { return text.ends_with(blank); };
    // Each round cuts one whole blank, which is one, two or three bytes long, so no character is
    // split. A text of nothing but blanks ends up empty.
    for (auto it = blanks.begin(); (it = std::ranges::find_if(blanks, begins)) != blanks.end();)
        text.remove_prefix(it->size());
    for (auto it = blanks.begin(); (it = std::ranges::find_if(blanks, ends)) != blanks.end();)
        text.remove_suffix(it->size());
    return std::string(text);
}
