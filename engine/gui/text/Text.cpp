/*
 * Shows words in a style, with an optional icon before them. Setters only note that something has
 * changed; the work waits for paint, which calls layOut first. That keeps two results: the layout,
 * which depends on words, sizes and frame, and the glyphs' places on the shared page, which are
 * also void once the glyph cache has begun a new round. Colours from the tint are applied while
 * painting and need no new layout.
 */
#include "engine/gui/text/Text.h"

#include "engine/assets/Attributes.h"
#include "engine/assets/Bundle.h"
#include "engine/gui/Painter.h"
#include "engine/gui/text/GlyphCache.h"
#include "engine/gui/text/edgeColour.h"
#include "engine/scene/Object.h"

namespace engine {

void Text::setText(const std::string& text)
{
    // Comes before the comparison: words that are set directly drop the key even if they are the
    // same, or the next translate would replace them.
    key.clear();
    if (text == words)
        return;
    words = text;
    changed = true;
}

void Text::setKey(const std::string& newKey)
{
    setText(AssetSource::get().text(newKey));
    // Only now, since setText clears the key.
    key = newKey;
}

void Text::translate()
{
    // The copy is needed: setKey takes a reference, and setText would empty the very string that
    // it still has to read.
    if (!key.empty())
        setKey(std::string(key));
}

void Text::setSize(float size)
{
    // Or-ed, so that an unchanged size doesn't wipe out a change that still waits for layOut.
    changed |= size != letterSize;
    letterSize = size;
}

void Text::setStyle(const std::string& name)
{
    style = &TextStyle::find(name);
    // Replaces a size that was set before, so setSize has to come after.
    letterSize = style->size;
    changed = true;
}

void Text::setIcon(const std::string& sprite, float height)
{
    // Kept as a part of the letters' size: a height of 36 beside letters of 30 is 1.2, and the
    // icon grows with them afterwards.
    icon = {.sprite = sprite, .spriteHeight = height / letterSize};
    changed = true;
}

std::vector<TextSpan> Text::spans() const
{
    std::vector<TextSpan> result;
    // Words for which the style has digits are not searched for tags; they become one span in the
    // digits' colour.
    if (const TextStyle::Digits* digits = style->digitsOf(words))
        result = {{.words = readable(), .colour = digits->colour}};
    else
        result = parseRichText(words);
    if (!icon.sprite.empty())
        result.insert(result.begin(), {icon, {.words = " "}});
    return result;
}

std::string Text::readable() const
{
    const TextStyle::Digits* digits = style->digitsOf(words);
    if (!digits)
        return plainWords(words);
    std::string result;
    for (const char letter : words) {
        // A letter that isn't in the list gives npos, which is beyond any size, and stays as it
        // is. With letters "ab" and read "12", "b" becomes "2".
        const size_t place = digits->letters.find(letter);
        result += place < digits->read.size() ? digits->read[place] : letter;
    }
    return result;
}

void Text::read(const pugi::xml_node& node)
{
    // The order counts: the style sets the size that the size attribute falls back on, and the
    // icon's height is divided by the size that results.
    setStyle(attribute::text(node, "style", "body"));
    if (attribute::has(node, "key"))
        setKey(attribute::text(node, "key"));
    else
        setText(attribute::text(node, "text"));

    outlined = attribute::choice(node, "ink", {{"light", true}, {"dark", false}}, true);
    tint = attribute::colour(node, "colour", outlined ? white : TextStyle::ink());
    setSize(attribute::number(node, "size", letterSize));
    if (attribute::has(node, "icon"))
        setIcon(attribute::text(node, "icon"), attribute::number(node, "icon-size", letterSize * 1.2f));
    align.x = attribute::choice(node, "align", {{"left", 0.0f}, {"centre", 0.5f}, {"right", 1.0f}}, align.x);
    // 1 is the top, as y runs up.
    align.y = attribute::choice(node, "rows", {{"top", 1.0f}, {"centre", 0.5f}, {"bottom", 0.0f}}, align.y);
    wraps = attribute::flag(node, "wrap");
}

std::vector<Text::Piece> Text::placeGlyphs(float outline, float drop) const
{
    std::vector<Piece> pieces;
    GlyphCache& cache = GlyphCache::get();
    const vec2 corner = object().box().min;
    for (const TextLayout::Glyph& glyph : layout->glyphs) {
        // The cache draws whole pixel sizes only, and a tiny letter still needs one.
        const int pixels = std::max(1, int(std::lround(glyph.size * cache.density())));
        // Outlines grow with the letters.
        const float quarters = 4 * float(pixels) / style->size;
        // Outline and drop are meant for the style's own size. With a style of 30 and an outline
        // of 2, a letter of 60 pixels has 8 quarters for each unit, so 16 quarters or 4 pixels.
        // The picture is copied, since the next find may clear the map.
        const GlyphCache::Picture picture = cache.find(
            {glyph.id, pixels, int(std::lround(outline * quarters)), int(std::lround(drop * quarters))});
        if (picture.place.size().x <= 0)
            continue;
        // Back from pixels to canvas units, which also makes up for the rounding: a size of 20.3
        // drawn with 20 pixels is stretched by 1.015.
        const float unit = glyph.size / float(pixels);
        const vec2 at = corner + glyph.at;
        pieces.push_back(
            {{at + picture.place.min * unit, at + picture.place.max * unit}, picture.uv, glyph.colour});
    }
    return pieces;
}

void Text::layOut()
{
    const GlyphCache& cache = GlyphCache::get();
    const vec2 size = object().size();
    // With the same words and frame, a new round of the cache only has the glyphs placed again on
    // the old layout.
    if (changed || size != laidOutFor)
        layout.emplace(spans(), letterSize, TextLayout::Frame{size, align, wraps});
    else if (glyphRound == cache.round())
        return;
    changed = false;
    laidOutFor = size;

    // The page may fill up in between and lose the first glyphs, once.
    for (int tries = 0; tries < 2; ++tries) {
        // Noted before the first request. If the count differs afterwards, the page was emptied
        // midway and the earlier pieces point at lost pixels; the second try starts with the
        // glyphs drawn since then.
        glyphRound = cache.round();
        letters = placeGlyphs(0, 0);
        outlines = style->outline > 0 ? placeGlyphs(style->outline, style->drop) : std::vector<Piece>();
        if (glyphRound == cache.round())
            break;
    }
}

void Text::paint(Painter& painter)
{
    // Leaves before layOut, so the layout may not exist yet and must not be read here.
    if (words.empty() && icon.sprite.empty())
        return;
    layOut();

    Painter::Brush brush{.colour = edgeColour(tint), .paint = DrawList::Paint::Glyph};
    // The edge fades with the letters, whatever alpha its own colour has.
    brush.colour.a = tint.a;
    // All outlines come before all letters, or a letter's outline would cover part of the
    // neighbour before it.
    if (outlined)
        for (const Piece& piece : outlines)
            painter.fill(brush, Painter::corners(piece.place, piece.uv));
    for (const Piece& piece : letters) {
        brush.colour = piece.colour.value_or(tint);
        // Only for a colour of its own, as the tint has its alpha already: at 0.5 it would
        // otherwise count twice and give 0.25.
        if (piece.colour)
            brush.colour.a *= tint.a;
        painter.fill(brush, Painter::corners(piece.place, piece.uv));
    }

    // Pictures keep their own colours and take only the alpha from the tint. One whose sprite or
    // texture is absent is left out.
    const vec2 corner = object().box().min;
    for (const TextLayout::Picture& picture : layout->pictures)
        if (picture.sprite && picture.sprite->texture)
            painter.fill({Colour(1, 1, 1, tint.a), DrawList::Paint::Texture, picture.sprite->texture},
                         Painter::corners({corner + picture.place.min, corner + picture.place.max},
                                          picture.sprite->uv));
}

} // namespace engine
