#pragma once

#include <compare>
#include <map>

#include "engine/core/Math.h"
#include "engine/gui/text/GlyphPage.h"

struct FT_Bitmap_;

namespace engine {

// Draws glyphs into the page when they are first needed. Everything here is in pixels of the page.
class GlyphCache
{
public:
    struct Key
    {
        unsigned glyph;
        // Pixels of the font's size; outline and drop in quarters of a pixel.
        int size;
        int outline;
        int drop;

        auto operator<=>(const Key&) const = default;
    };

    struct Picture
    {
        Box2 uv;
        // Seen from the point on the line where the glyph stands, y up. Empty for blanks.
        Box2 place;
    };

    static GlyphCache& get();

    // A full page is cleared. All pictures taken before are void then, and round has grown.
    const Picture& find(const Key& key);
    int round() const { return rounds; }

    // Pixels for a canvas unit. Glyphs are drawn as large as they will be seen.
    float density() const { return pixelsPerUnit; }
    void setDensity(float pixels);

    const GlyphPage& page() const { return pixels; }

private:
    struct Shelf
    {
        int y;
        int x;
    };

    Picture draw(const Key& key);
    void copyShape(const FT_Bitmap_& bitmap, glm::ivec2 at, int drop);
    void cutLetter(const Key& letter, glm::ivec2 origin);
    glm::ivec2 reserve(glm::ivec2 size);
    void clear();

    GlyphPage pixels;
    std::map<Key, Picture> pictures;
    // The unfinished row for each height.
    std::map<int, Shelf> shelves;
    int used = 0;
    int rounds = 0;
    float pixelsPerUnit = 1;
};

} // namespace engine
