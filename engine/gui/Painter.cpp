/*
 * Turns a tree of objects into vertices, indices and batches, parents before children, so that
 * later shapes lie on top. drawBranch lets an object's parts first adjust the branch (alpha, look,
 * shift, clip) and then paint; they call back into clipTo and fill, which use that state and the
 * current placement. The branch is put back afterwards, so siblings do not see each other's
 * changes to it.
 */
#include "engine/gui/Painter.h"

#include "engine/gui/GuiPart.h"
#include "engine/scene/Object.h"

namespace engine {

static uint32_t pack(Colour colour)
{
    // Adding 0.5 rounds instead of cutting: 0.5 becomes 128. Red lands in the lowest byte.
    const glm::uvec4 bytes(glm::clamp(colour, 0.0f, 1.0f) * 255.0f + 0.5f);
    return bytes.r | bytes.g << 8 | bytes.b << 16 | bytes.a << 24;
}

static bool isEqual(const Box2& a, const Box2& b)
{
    return a.min == b.min && a.max == b.max;
}

static bool isOverlapping(const Box2& a, const Box2& b)
{
    return a.max.x > b.min.x && a.max.y > b.min.y && a.min.x < b.max.x && a.min.y < b.max.y;
}

Painter::Painter(const Object& canvas, DrawList& list) : canvas(canvas), list(list), placement(canvas, canvas)
{
    branch.clip = {vec2(0), canvas.size()};
}

void Painter::drawBranch(const Object& object)
{
    const vec3 scale = object.scale();
    if (!object.isActive() || scale.x == 0 || scale.y == 0)
        return;

    const Branch before = branch;
    current = &object;
    placement = Placement(canvas, object);
    sink = 0;
    const auto eachPart = [&](auto call) {
        for (const auto& component : object.allComponents())
            if (GuiPart* part = component->isEnabled() ? component->onCanvas() : nullptr)
                (part->*call)(*this);
    };
    // All parts prepare before the first one paints, so a clip or alpha set by one component holds
    // for the others too, whatever their order.
    eachPart(&GuiPart::prepare);
    if (branch.alpha > 0) {
        eachPart(&GuiPart::paint);
        // Added after the object itself has painted, so only its children inherit it; nested sinks
        // add up.
        branch.shift += sink;
        if (branch.look == Look::Grey)
            branch.look = Look::GreyAndFaint;
        for (size_t i = 0; i < object.childCount(); ++i)
            drawBranch(object.child(i));
    }
    branch = before;
}

void Painter::clipTo(const Box2& box)
{
    const vec2 a = placement.toCanvas(box.min);
    const vec2 b = placement.toCanvas(box.max);
    const vec2 shift(0, branch.shift);
    // Narrows the clip so far. The y axis flips on the way to the canvas, hence the sorting of a
    // and b. A box from 150 to 200 in a clip from 0 to 100 gives 150 to 150: empty, not inverted.
    branch.clip.min = glm::max(branch.clip.min, glm::min(a, b) + shift);
    branch.clip.max = glm::max(branch.clip.min, glm::min(branch.clip.max, glm::max(a, b) + shift));
}

DrawList::Batch& Painter::batchFor(const Brush& brush)
{
    // Only the last batch may grow; joining an earlier one would change what lies on top.
    if (!list.batches.empty()) {
        DrawList::Batch& last = list.batches.back();
        if (last.paint == brush.paint && last.texture == brush.texture && isEqual(last.clip, branch.clip))
            return last;
    }
    return list.batches.emplace_back(
        DrawList::Batch{brush.paint, brush.texture, branch.clip, uint32_t(list.indices.size()), 0});
}

void Painter::fill(const Brush& brush, std::span<const Corner> corners)
{
    const float alpha = brush.colour.a * branch.alpha;
    if (corners.size() < 3 || alpha <= 0)
        return;

    const uint32_t first = uint32_t(list.vertices.size());
    list.vertices.resize(first + corners.size());
    DrawList::Vertex* vertex = &list.vertices[first];
    const uint32_t colour = pack(Colour(vec3(brush.colour), alpha));
    const vec2 shift(0, branch.shift);
    Box2 bounds{vec2(1e9f), vec2(-1e9f)};
    for (const Corner& corner : corners) {
        const vec2 position = placement.toCanvas(corner.position) + shift;
        bounds = {glm::min(bounds.min, position), glm::max(bounds.max, position)};
        *vertex++ = {position, corner.uv, colour};
    }
    if (!isOverlapping(bounds, branch.clip)) {
        list.vertices.resize(first);
        return;
    }

    DrawList::Batch& batch = batchFor(brush);
    const size_t before = list.indices.size();
    // A fan around the first corner: four corners give 0 1 2 and 0 2 3. batchFor must come first,
    // since a new batch starts at the present end of the indices.
    list.indices.resize(before + 3 * (corners.size() - 2));
    uint32_t* index = &list.indices[before];
    for (uint32_t i = first + 2; i < first + corners.size(); ++i) {
        *index++ = first;
        *index++ = i - 1;
        *index++ = i;
    }
    batch.indexCount = uint32_t(list.indices.size()) - batch.firstIndex;
}

// Clockwise from the top left. Own space has y up, uv has y down.
std::array<Painter::Corner, 4> Painter::corners(const Box2& place, const Box2& uv)
{
    return {{{{place.min.x, place.max.y}, uv.min},
             {place.max, {uv.max.x, uv.min.y}},
             {{place.max.x, place.min.y}, uv.max},
             {place.min, {uv.min.x, uv.max.y}}}};
}

} // namespace engine
