#pragma once

#include <string>
#include <string_view>
#include <unordered_map>
#include <vector>

#include "engine/core/Math.h"

struct FT_FaceRec_;
struct hb_font_t;

namespace engine {

// The one typeface of the game. Lengths are parts of the font's size, y up from the line on which the
// letters stand.
class Font
{
public:
    struct Glyph
    {
        unsigned id;
        vec2 at;
    };

    // A word's glyphs in their places.
    struct Run
    {
        std::vector<Glyph> glyphs;
        float width = 0;
    };

    // How far above the line the middle of both capitals and Chinese characters lies.
    static constexpr float middle = 0.37f;

    static Font& get();

    // Stays valid until the next call.
    const Run& shape(std::string_view word);

    // Nothing when the system lacks the font; all runs are empty then.
    FT_FaceRec_* face() const { return outlines; }

private:
    Font();
    Run shapeAnew(std::string_view word) const;

    FT_FaceRec_* outlines = nullptr;
    hb_font_t* shaper = nullptr;
    std::unordered_map<std::string, Run> known;
};

} // namespace engine
