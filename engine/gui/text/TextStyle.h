#pragma once

#include <string>
#include <vector>

#include "engine/core/Math.h"

namespace engine {

// How the texts of one kind look: an entry of content/resources/styles.json.
struct TextStyle
{
    // Digits that the game writes as letters, so that one label can show several colours.
    struct Digits
    {
        std::string letters;
        // What a player reads in their places.
        std::string read;
        Colour colour;
    };

    float size = 34;
    // Width of the round outline, and how far it reaches further down.
    float outline = 0;
    float drop = 0;
    std::vector<Digits> digits;

    // The digits that begin this text; nothing for any other text.
    const Digits* digitsOf(const std::string& text) const;

    // No name stands for plain text; one that no style has is an error line and does the same.
    static const TextStyle& find(const std::string& name);
    // The colour of outlines and of texts on cream.
    static Colour ink();
};

} // namespace engine
