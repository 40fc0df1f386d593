#pragma once

#include <memory>

#include "engine/assets/Assets.h"
#include "engine/gui/Graphic.h"

namespace engine {

// A sprite that fills its object's rectangle. Its margins keep their size. Without a sprite it is a plain
// rectangle.
class Image : public Graphic
{
public:
    enum class Fill
    {
        // A sprite with margins is narrowed, so that its end stays round; others are cut.
        Right,
        Up,
        // Vanishes clockwise from 12 o'clock.
        Clock,
    };

    const std::shared_ptr<const Sprite>& sprite() const { return picture; }
    void setSprite(std::shared_ptr<const Sprite> sprite) { picture = std::move(sprite); }

    // The visible part, from 0 to 1.
    float fill() const { return amount; }
    void setFill(float part);

    // Shifts a whole picture without margins to the left by so many of its widths. What leaves on one side
    // comes in on the other.
    void setOffset(float widths);

    // Touches reach what lies behind it.
    void letTouchesThrough(bool on) { open = on; }

    void read(const pugi::xml_node& node) override;
    void paint(Painter& painter) override;
    Touch touch() const override { return open ? Touch::LetsThrough : Touch::Catches; }

private:
    void paintShifted(Painter& painter, const Sprite& source) const;

    std::shared_ptr<const Sprite> picture;
    float amount = 1;
    float offset = 0;
    Fill way = Fill::Right;
    bool open = false;
};

} // namespace engine
