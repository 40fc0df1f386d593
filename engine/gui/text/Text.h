#pragma once

#include <string>
#include <vector>

#include "engine/gui/Graphic.h"
#include "engine/gui/text/TextLayout.h"
#include "engine/gui/text/TextStyle.h"

namespace engine {

// Words on a canvas. A line that is too long for the object's rectangle shrinks to 80 %, then wraps.
// docs/content.md explains the tags for colours, sizes and pictures within a text.
class Text : public Graphic
{
public:
    const std::string& text() const { return words; }
    // Also forgets the key that the text came from.
    void setText(const std::string& text);
    // Shows a text of the game in the current language.
    void setKey(const std::string& key);
    // Fetches the text of its key again, in case the language has changed.
    void translate();

    // In canvas units.
    float size() const { return letterSize; }
    void setSize(float size);
    // One of content/resources/styles.json, with its size.
    void setStyle(const std::string& name);
    // A sprite before the words, so high; it stays when they change.
    void setIcon(const std::string& sprite, float height);

    // What a player reads: without tags, digits in place of the letters that stand for them.
    std::string readable() const;

    void read(const pugi::xml_node& node) override;
    void paint(Painter& painter) override;

private:
    // A glyph or its outline in its place.
    struct Piece
    {
        Box2 place;
        Box2 uv;
        std::optional<Colour> colour;
    };

    std::vector<TextSpan> spans() const;
    void layOut();
    std::vector<Piece> placeGlyphs(float outline, float drop) const;

    std::string words;
    TextSpan icon;
    std::string key;
    const TextStyle* style = &TextStyle::find("");
    float letterSize = 34;
    // 0 0 is the lower left corner of the object, 1 1 the upper right one.
    vec2 align{0.5f};
    bool wraps = false;
    bool outlined = true;

    // What was laid out last; void when any of these has changed.
    bool changed = true;
    vec2 laidOutFor{0};
    int glyphRound = 0;
    std::optional<TextLayout> layout;
    std::vector<Piece> outlines;
    std::vector<Piece> letters;
};

} // namespace engine
