#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Math.h"

namespace engine {

// A piece of a text between two tags: words that look alike, or one picture.
struct TextSpan
{
    std::string words = {};
    // The name of a sprite, and its height as a part of the size of the words around it.
    std::string sprite = {};
    float spriteHeight = 1.2f;
    // Nothing where the text's own count.
    std::optional<Colour> colour = {};
    std::optional<float> size = {};
};

// Takes the tags out of a text; docs/content.md lists them. What is no tag stays as it is.
std::vector<TextSpan> parseRichText(std::string_view text);

// Words that a player typed, so that no tag in them counts.
std::string escapeTags(const std::string& typed);

// Only the words of a text.
std::string plainWords(std::string_view text);

} // namespace engine
