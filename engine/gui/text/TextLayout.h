#pragma once

#include <memory>
#include <optional>
#include <vector>

#include "engine/assets/Assets.h"
#include "engine/gui/text/RichText.h"

namespace engine {

// Where the glyphs and pictures of a text go: canvas units from the lower left corner of its frame, y up.
struct TextLayout
{
    struct Frame
    {
        // Where a side is 0, the text may grow as it likes.
        vec2 size{0};
        // 0 0 is the lower left corner, 1 1 the upper right one.
        vec2 align{0.5f};
        // Breaks long lines at once, instead of shrinking them first.
        bool wraps = false;
    };

    struct Glyph
    {
        unsigned id;
        vec2 at;
        float size;
        std::optional<Colour> colour;
    };

    struct Picture
    {
        std::shared_ptr<const Sprite> sprite;
        Box2 place;
    };

    TextLayout(const std::vector<TextSpan>& spans, float size, const Frame& frame);

    std::vector<Glyph> glyphs;
    std::vector<Picture> pictures;
    // Of all lines together.
    vec2 size{0};
};

} // namespace engine
