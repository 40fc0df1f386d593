#include "engine/gui/DrawList.h"

#include "engine/gui/Painter.h"
#include "engine/gui/text/GlyphCache.h"

namespace engine {

static void drawOnce(const Object& canvas, DrawList& list)
{
    list.vertices.clear();
    list.indices.clear();
    list.batches.clear();
    list.coversWorld = false;
    Painter(canvas, list).drawBranch(canvas);
}

void buildDrawList(const Object& canvas, DrawList& list, float density)
{
    GlyphCache& glyphs = GlyphCache::get();
    glyphs.setDensity(density);
    list.glyphs = &glyphs.page();

    const int round = glyphs.round();
    drawOnce(canvas, list);
    // The page was full and lost the glyphs of the texts before.
    if (glyphs.round() != round)
        drawOnce(canvas, list);
}

} // namespace engine
