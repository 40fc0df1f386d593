/*
 * Draws a picture as a grid of strips, so that the sprite's margins keep their size while the
 * middle stretches. paint() cuts columns and rows, presses the rows down if the painter asks for
 * it, and fills each cell whole or trimmed by the fill. A picture with an offset goes through
 * paintShifted() instead, which uses neither margins nor sinking nor a partial fill. Places have y
 * up and textures y down, so rows run from the top to the bottom.
 */
#include "engine/gui/Image.h"

#include "engine/assets/Attributes.h"
#include "engine/assets/Bundle.h"
#include "engine/gui/Painter.h"
#include "engine/scene/Object.h"

#include <glm/gtc/constants.hpp>

namespace engine {

// What gives way under a button's face, above its outline: the dark lower lip, and enough of the corners to
// keep them round.
static constexpr float outline = 6;
static constexpr float cushion = 16;

namespace {

// A line through the picture: where it is drawn, and where it lies in the texture.
struct Cut
{
    float place;
    float uv;
};

// One direction of a picture, cut into strips.
class Cuts
{
public:
    // The sprite's margins keep their size and get strips of their own.
    Cuts(Cut from, Cut to, float drawnLength, float marginFrom, float marginTo)
    {
        // Cuts have to be added in the order in which they lie, because each strip is what two
        // neighbours enclose.
        add(from);
        if (marginFrom > 0 || marginTo > 0) {
            const float length = to.place - from.place;
            // Negative for rows, which run downwards, and below 1 where the margins don't fit:
            // margins of 20 and 40 in a length of 30 give 0.5, so they shrink to 10 and 20 and
            // leave no middle.
            const float way =
                std::min(1.0f, std::abs(length) / (marginFrom + marginTo)) * (length < 0 ? -1.0f : 1.0f);
            // Measured by the sprite's own size, not by the size on the canvas: a margin of 20 in
            // a sprite of 100 takes a fifth of its texture range at any size.
            const float uvUnit = (to.uv - from.uv) / drawnLength;
            add({from.place + marginFrom * way, from.uv + marginFrom * uvUnit});
            add({to.place - marginTo * way, to.uv - marginTo * uvUnit});
        }
        add(to);
    }

    // Pushes the face down onto its lip. Only for rows, which run from the top to the bottom.
    void sink(float depth)
    {
        const float bottom = all[count - 1].place;
        // Strips are stretched evenly, so the two heights at which the shift starts and stops
        // changing need cuts of their own.
        part(bottom + outline + cushion);
        part(bottom + outline);
        // With the bottom at 0 and a depth of 4, a cut at 6 or below stays, one at 14 sinks by 2,
        // and one at 22 or above by the full 4.
        for (size_t i = 0; i < count; ++i)
            all[i].place -= depth * std::clamp((all[i].place - bottom - outline) / cushion, 0.0f, 1.0f);
    }

    size_t strips() const { return count - 1; }
    const Cut& operator[](size_t i) const { return all[i]; }

private:
    void add(Cut cut) { all[count++] = cut; }

    // Another cut between two others.
    void part(float place)
    {
        for (size_t i = 1; i < count; ++i) {
            const Cut& before = all[i - 1];
            const Cut& after = all[i];
            // Relies on places that fall from cut to cut. A place outside the picture or exactly
            // on a cut matches no strip and adds nothing.
            if (before.place <= place || after.place >= place)
                continue;
            const float way = (place - before.place) / (after.place - before.place);
            const Cut cut{place, before.uv + (after.uv - before.uv) * way};
            // Moves the later cuts up by one, from the back because source and target overlap.
            std::copy_backward(all.begin() + i, all.begin() + count, all.begin() + count + 1);
            all[i] = cut;
            ++count;
            return;
        }
    }

    // Room for four cuts from the constructor and two from a single sink(); add() and part() don't
    // check it.
    std::array<Cut, 6> all;
    size_t count = 0;
};

using Shape = std::vector<Painter::Corner>;

// The part of a picture that a fill leaves, for shapes within it.
struct Window
{
    Box2 whole;
    Image::Fill way;
    float amount;
};

} // namespace

// Keeps the part of a shape on that side of a line through a point to which the arrow shows.
static Shape cutOff(const Shape& shape, vec2 point, vec2 arrow)
{
    // Walks round the edges and keeps the corners on the wanted side, plus a new one wherever an
    // edge crosses the line. The result is empty if the whole shape lies beyond.
    Shape kept;
    for (size_t i = 0; i < shape.size(); ++i) {
        const Painter::Corner& a = shape[i];
        const Painter::Corner& b = shape[(i + 1) % shape.size()];
        const float sideA = glm::dot(a.position - point, arrow);
        const float sideB = glm::dot(b.position - point, arrow);
        if (sideA >= 0)
            kept.push_back(a);
        // Strict on both sides, since a corner exactly on the line has been kept already and would
        // appear twice.
        if ((sideA > 0 && sideB < 0) || (sideA < 0 && sideB > 0)) {
            // Distances of 3 and -1 put the crossing at 3 / 4 of the edge; the texture position is
            // mixed by the same share.
            const float part = sideA / (sideA - sideB);
            kept.push_back({glm::mix(a.position, b.position, part), glm::mix(a.uv, b.uv, part)});
        }
    }
    return kept;
}

// What is left of a shape when the hand of a clock has wiped over it.
static std::vector<Shape> wipe(const Shape& shape, vec2 centre, float rest)
{
    // The hand starts at the top and turns clockwise. A rest of 0.75 is a quarter turn, the arrow
    // points straight down, and only the upper right quarter is gone.
    const float angle = (1 - rest) * glm::two_pi<float>();
    const vec2 ahead(std::cos(angle), -std::sin(angle));
    const Shape left = cutOff(shape, centre, {-1, 0});
    // From half a turn on, the right side is wiped away and the hand cuts the left one. Before
    // that the rest may have a notch, which one straight cut can't make, so it comes in two
    // pieces.
    if (rest <= 0.5f)
        return {cutOff(left, centre, ahead)};
    return {left, cutOff(cutOff(shape, centre, {1, 0}), centre, ahead)};
}

static std::vector<Shape> seenThrough(const Window& window, const Shape& shape)
{
    // The upper right corner of the filled part; Right uses only its x and Up only its y.
    const vec2 end = window.whole.min + window.whole.size() * window.amount;
    switch (window.way) {
    case Image::Fill::Right:
        return {cutOff(shape, end, {-1, 0})};
    case Image::Fill::Up:
        return {cutOff(shape, end, {0, -1})};
    case Image::Fill::Clock:
        return wipe(shape, window.whole.centre(), window.amount);
    }
    return {};
}

static Painter::Brush brushFor(const Sprite& sprite, Colour colour, Painter::Look look)
{
    Painter::Brush brush{.colour = colour, .texture = sprite.texture};
    if (look == Painter::Look::GreyAndFaint)
        brush.colour.a *= 0.5f;
    if (sprite.texture)
        brush.paint = look == Painter::Look::Usual ? DrawList::Paint::Texture : DrawList::Paint::GreyTexture;
    return brush;
}

void Image::setFill(float part)
{
    // paint() compares with exactly 0 and 1, and wipe() expects a share of one turn.
    amount = std::clamp(part, 0.0f, 1.0f);
}

void Image::read(const pugi::xml_node& node)
{
    // Without the attribute the present picture stays, and so does the way of filling below.
    if (attribute::has(node, "sprite"))
        picture = AssetSource::get().sprite(attribute::text(node, "sprite"));
    tint = attribute::colour(node, "colour");
    setFill(attribute::number(node, "fill", 1));
    way = attribute::choice(node, "fill-way",
                            {{"right", Fill::Right}, {"up", Fill::Up}, {"clock", Fill::Clock}}, way);
    open = !attribute::flag(node, "touch", true);
}

void Image::setOffset(float widths)
{
    // Only the fraction matters, as the picture repeats: 1.25 becomes 0.25 and -0.25 becomes 0.75.
    // Whole widths become 0 and are painted the usual way.
    offset = widths - std::floor(widths);
}

void Image::paintShifted(Painter& painter, const Sprite& source) const
{
    const Box2 whole = object().box();
    // For a width of 100 and an offset of 0.25 the seam is at 75: the left piece shows the texture
    // from a quarter to its end, the right one its first quarter.
    const float seam = whole.max.x - whole.size().x * offset;
    const float cut = source.uv.min.x + source.uv.size().x * offset;
    const Painter::Brush brush = brushFor(source, tint, painter.branch.look);
    painter.fill(brush,
                 Painter::corners({whole.min, {seam, whole.max.y}}, {{cut, source.uv.min.y}, source.uv.max}));
    painter.fill(brush,
                 Painter::corners({{seam, whole.min.y}, whole.max}, {source.uv.min, {cut, source.uv.max.y}}));
}

void Image::paint(Painter& painter)
{
    if (amount == 0)
        return;
    static const Sprite plain("");
    const Sprite& source = picture ? *picture : plain;
    if (offset != 0)
        return paintShifted(painter, source);
    const Box2 whole = object().box();
    const vec4 border = source.border;
    // A sprite with side margins is drawn narrower instead of being cut off, so its right end
    // stays whole: 200 units at 0.5 become 100.
    const bool narrows = way == Fill::Right && border.x + border.z > 0;
    const float right = narrows ? whole.min.x + whole.size().x * amount : whole.max.x;

    const Cuts columns({whole.min.x, source.uv.min.x}, {right, source.uv.max.x}, source.size.x, border.x,
                       border.z);
    Cuts rows({whole.max.y, source.uv.min.y}, {whole.min.y, source.uv.max.y}, source.size.y, border.y,
              border.w);
    if (painter.sink != 0)
        rows.sink(painter.sink);

    const Painter::Brush brush = brushFor(source, tint, painter.branch.look);
    for (size_t y = 0; y < rows.strips(); ++y)
        for (size_t x = 0; x < columns.strips(); ++x) {
            // Row y + 1 lies below row y, so it gives the lower edge here but the larger texture
            // coordinate in the next line.
            const Box2 place{{columns[x].place, rows[y + 1].place}, {columns[x + 1].place, rows[y].place}};
            const Box2 uv{{columns[x].uv, rows[y].uv}, {columns[x + 1].uv, rows[y + 1].uv}};
            // Squeezed margins or sunken rows can leave strips without any extent.
            if (place.min.x >= place.max.x || place.min.y >= place.max.y)
                continue;
            const auto corners = Painter::corners(place, uv);
            // A narrowed picture already has its final width; trimming it again would remove its
            // right end.
            if (amount == 1 || narrows)
                painter.fill(brush, corners);
            else
                for (const Shape& part : seenThrough({whole, way, amount}, {corners.begin(), corners.end()}))
                    painter.fill(brush, part);
        }
}

} // namespace engine
