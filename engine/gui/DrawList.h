#pragma once

#include <cstdint>
#include <memory>
#include <vector>

#include "engine/core/Math.h"

namespace engine {

class GlyphPage;
class Object;
class Texture;

// What a canvas looks like in one picture: triangles from back to front. Positions are canvas units from
// the upper left corner, y down, as for Input; Screen::canvasSize() is the lower right corner.
struct DrawList
{
    // Where the colour of a triangle comes from. The vertex colour multiplies it; a plain triangle has
    // only that.
    enum class Paint
    {
        Plain,
        Texture,
        // A texture on something disabled: halfway between its strongest and weakest colour, warmed a little,
        // so that all bright faces turn into the same grey.
        GreyTexture,
        // The coverage in the glyph page counts as alpha.
        Glyph,
    };

    struct Vertex
    {
        vec2 position;
        // 0 to 1 from the upper left corner of the texture or of the glyph page.
        vec2 uv;
        // Red, green, blue and alpha, a byte each in this order in memory; not premultiplied.
        uint32_t colour;
    };

    // Triangles that share their paint and a clip rectangle.
    struct Batch
    {
        Paint paint = Paint::Plain;
        // Nothing when the paint needs none.
        std::shared_ptr<const Texture> texture;
        Box2 clip;
        uint32_t firstIndex = 0;
        uint32_t indexCount = 0;
    };

    std::vector<Vertex> vertices;
    // Three a triangle, in either winding.
    std::vector<uint32_t> indices;
    std::vector<Batch> batches;
    const GlyphPage* glyphs = nullptr;
    // Nothing of the world is seen through it.
    bool coversWorld = false;
};

// Replaces the content of the list by what the canvas below this object shows now. Texts are sharp at that
// many pixels a canvas unit.
void buildDrawList(const Object& canvas, DrawList& list, float density = 1);

} // namespace engine
