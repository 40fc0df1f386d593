/*
 * Renders glyphs with FreeType, packs them into one page and remembers where each lies. A request
 * that isn't known yet is drawn, given a place on a shelf of about its height, copied there and,
 * if it is an outline, hollowed out. When no new shelf fits, the whole page is emptied and the
 * count of rounds grows. Users must compare that count before and after a series of requests,
 * since earlier pictures may have lost their pixels.
 */
#include "engine/gui/text/GlyphCache.h"

#include <ft2build.h>
#include FT_FREETYPE_H
#include FT_GLYPH_H
#include FT_STROKER_H

#include "engine/gui/text/Font.h"

namespace engine {

// Rows of the page are made for heights in these steps.
static constexpr int shelfStep = 8;

GlyphCache& GlyphCache::get()
{
    static GlyphCache cache;
    return cache;
}

void GlyphCache::setDensity(float newDensity)
{
    if (newDensity == pixelsPerUnit)
        return;
    pixelsPerUnit = newDensity;
    clear();
}

// Pixels, pictures and shelves must go together: a picture left behind would show whatever is
// drawn at its place next.
void GlyphCache::clear()
{
    pixels.clear();
    pictures.clear();
    shelves.clear();
    used = 0;
    ++rounds;
}

const GlyphCache::Picture& GlyphCache::find(const Key& key)
{
    const auto known = pictures.find(key);
    // Empty pictures are kept as well, so a blank is not loaded again each time.
    if (known != pictures.end())
        return known->second;
    // Drawing may clear the page, and with it the pictures.
    const Picture picture = draw(key);
    return pictures[key] = picture;
}

// Nothing for what has no shape, like a blank.
static FT_BitmapGlyph drawShape(const GlyphCache::Key& key)
{
    // The caller owns the result and must release it with FT_Done_Glyph. FT_Get_Glyph copies the
    // shape out of the face, so a later load, like that in cutLetter, leaves it alone.
    FT_Face face = Font::get().face();
    FT_Glyph glyph = nullptr;
    if (!face || FT_Set_Pixel_Sizes(face, 0, FT_UInt(key.size)) ||
        FT_Load_Glyph(face, key.glyph, FT_LOAD_NO_HINTING | FT_LOAD_NO_BITMAP) ||
        FT_Get_Glyph(face->glyph, &glyph))
        return nullptr;

    if (key.outline > 0) {
        FT_Stroker stroker = nullptr;
        FT_Stroker_New(face->glyph->library, &stroker);
        // The radius counts in 64ths of a pixel, so a quarter is 16: an outline of 8 quarters is
        // 128, or 2 pixels. Only the outer border is taken, which gives the whole letter grown by
        // that much, not a ring.
        FT_Stroker_Set(stroker, key.outline * 16, FT_STROKER_LINECAP_ROUND, FT_STROKER_LINEJOIN_ROUND, 0);
        FT_Glyph_StrokeBorder(&glyph, stroker, false, true);
        FT_Stroker_Done(stroker);
    }
    // On success the old glyph is freed and replaced by its bitmap, which makes the cast below
    // valid. On failure it is still ours to free.
    if (FT_Glyph_To_Bitmap(&glyph, FT_RENDER_MODE_NORMAL, nullptr, true)) {
        FT_Done_Glyph(glyph);
        return nullptr;
    }
    return reinterpret_cast<FT_BitmapGlyph>(glyph);
}

// The middle of a letter's strokes, where no neighbour is seen through.
static bool isDeepInside(const FT_Bitmap& bitmap, int x, int y)
{
    // Pixels at the bitmap's rim are ruled out first, so the loop below never reads outside the
    // buffer.
    if (x < 1 || y < 1 || x >= int(bitmap.width) - 1 || y >= int(bitmap.rows) - 1)
        return false;
    for (int row = y - 1; row <= y + 1; ++row)
        for (int column = x - 1; column <= x + 1; ++column)
            if (bitmap.buffer[row * bitmap.pitch + column] < 255)
                return false;
    return true;
}

GlyphCache::Picture GlyphCache::draw(const Key& key)
{
    const FT_BitmapGlyph shape = drawShape(key);
    if (!shape)
        return {};
    const FT_Bitmap& bitmap = shape->bitmap;
    // Quarters to the nearest whole pixel: 5 gives 1, 6 gives 2.
    const int drop = (key.drop + 2) / 4;
    // An empty pixel all round keeps neighbours apart when the page is sampled between its pixels.
    const glm::ivec2 size(int(bitmap.width) + 2, int(bitmap.rows) + drop + 2);
    const vec2 upperLeft(float(shape->left - 1), float(shape->top + 1));
    Picture picture;
    // A glyph larger than the page gets an empty picture, so reserve is only asked for sizes that
    // fit an empty page.
    if (bitmap.width > 0 && size.x <= GlyphPage::width && size.y <= GlyphPage::height) {
        // May empty the page, so it must come before anything is copied.
        const glm::ivec2 at = reserve(size);
        copyShape(bitmap, at, drop);
        // The letter is cut at the point where the glyph stands, counted in the page's rows, which
        // run down. This has to follow copyShape, which would fill the hole again.
        if (key.outline > 0)
            cutLetter({key.glyph, key.size, 0, 0}, at + glm::ivec2(1 - shape->left, 1 + shape->top));
        pixels.markChanged(at.y, at.y + size.y);

        const vec2 page(GlyphPage::width, GlyphPage::height);
        picture.uv = {vec2(at) / page, vec2(at + size) / page};
        // The size holds border and drop, so the drop reaches further down. A bitmap of 8 by 12
        // with left 1, top 10 and no drop goes from (0, -3) to (10, 11).
        picture.place = {upperLeft - vec2(0, size.y), upperLeft + vec2(size.x, 0)};
    }
    FT_Done_Glyph(reinterpret_cast<FT_Glyph>(shape));
    return picture;
}

// The drop is the shape drawn over and over, each time a pixel lower.
void GlyphCache::copyShape(const FT_Bitmap& bitmap, glm::ivec2 at, int drop)
{
    for (int lower = 0; lower <= drop; ++lower)
        for (int y = 0; y < int(bitmap.rows); ++y) {
            // The larger value wins where the copies overlap: a sum could overflow the byte, and a
            // plain copy would let a faint edge erase full pixels.
            const uint8_t* from = bitmap.buffer + y * bitmap.pitch;
            uint8_t* to = pixels.row(at.y + 1 + y + lower) + at.x + 1;
            for (int x = 0; x < int(bitmap.width); ++x)
                to[x] = std::max(to[x], from[x]);
        }
}

// Takes the letter out of its outline, or it would shine through while both fade.
void GlyphCache::cutLetter(const Key& key, glm::ivec2 origin)
{
    const FT_BitmapGlyph letter = drawShape(key);
    if (!letter)
        return;
    // Only pixels deep inside are cleared; under the letter's soft edge the outline stays, or a
    // gap would show between the two.
    const glm::ivec2 at = origin + glm::ivec2(letter->left, -letter->top);
    for (int y = 0; y < int(letter->bitmap.rows); ++y)
        for (int x = 0; x < int(letter->bitmap.width); ++x)
            if (isDeepInside(letter->bitmap, x, y))
                pixels.row(at.y + y)[at.x + x] = 0;
    FT_Done_Glyph(reinterpret_cast<FT_Glyph>(letter));
}

glm::ivec2 GlyphCache::reserve(glm::ivec2 size)
{
    // Rounded up to the step, so heights from 17 to 24 share shelves of 24.
    const int height = std::min((size.y + shelfStep - 1) / shelfStep * shelfStep, GlyphPage::height);
    const auto shelf = shelves.find(height);
    if (shelf != shelves.end() && shelf->second.x + size.x <= GlyphPage::width) {
        const glm::ivec2 at(shelf->second.x, shelf->second.y);
        shelf->second.x += size.x;
        return at;
    }

    // Reached when this height has no shelf yet or its shelf is too full. The new shelf replaces
    // that one in the map, and the rest of the old row stays empty until the next clear.
    if (used + height > GlyphPage::height)
        clear();
    const glm::ivec2 at(0, used);
    shelves[height] = {used, size.x};
    used += height;
    return at;
}

} // namespace engine
