#pragma once

#include <string>

#include "engine/gui/Graphic.h"

namespace engine {

// Words on a canvas. A line that is too long for the object's rectangle shrinks to 80 %, then wraps.
// docs/content.md explains the tags for colours, sizes and pictures within a text.
class Text : public Graphic
{
public:
    const std::string& text() const { return words; }
    // Also forgets the key that the text came from.
    void setText(const std::string& text);
    void setText(const char* text) { setText(std::string(text)); }
    // Shows a text of the game in the current language.
    void setKey(const std::string& key);
    // Fetches the text of its key again, in case the language has changed.
    void translate();

    // In canvas units.
    float size() const;
    void setSize(float size);
    // One of content/resources/styles.json.
    void setStyle(const std::string& name);
    // White texts stand out by their outline.
    void setOutlined(bool on);

    // What the text needs without shrinking, in lines no longer than width; 0 for no limit.
    vec2 neededSize(float width = 0) const;

    // What a player reads: without tags, digits in place of the letters of a digit font.
    std::string readable() const;

    void read(const pugi::xml_node& node) override;
    void paint(Painter& painter) override;

private:
    std::string words;
    std::string key;
};

} // namespace engine
