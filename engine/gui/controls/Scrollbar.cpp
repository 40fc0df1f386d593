/*
 * Keeps the handle in step with a scroll view and turns a finger on the bar into a position of
 * that view. Each late update reads the view's position and the part of its content that is seen,
 * and sets the handle's anchors from them. A drag goes the other way: it only sets the view's
 * position, and the handle follows at the next update. Two bars may share one viewport, so each
 * changes the room across itself and keeps what was taken along it.
 */
#include "engine/gui/controls/Scrollbar.h"

#include "engine/assets/Attributes.h"
#include "engine/gui/Canvas.h"
#include "engine/scene/Object.h"

namespace engine {

using Way = ScrollView::Way;

// Its parent, or that much more.
static void fillFromUpperLeft(Object& object, vec2 more)
{
    // Half of the change as an offset to the right and down holds the upper left corner still: 20
    // less in width moves the middle 10 to the left.
    object.setAnchors({.min = {0, 0}, .max = {1, 1}, .size = more}, more * vec2(0.5f, -0.5f));
}

void Scrollbar::read(const pugi::xml_node& node)
{
    way = attribute::choice(node, "way", {{"vertical", Way::Vertical}, {"horizontal", Way::Horizontal}}, way);
    visibility = attribute::choice(node, "shows",
                                   {{"always", Visibility::Permanent},
                                    {"over", Visibility::AutoHide},
                                    {"beside", Visibility::AutoHideAndExpandViewport}},
                                   visibility);
    spacing = attribute::number(node, "gap", spacing);
}

ScrollView& Scrollbar::view() const
{
    // The bar's object must have a parent, the one with the view.
    return object().parent()->get<ScrollView>("");
}

vec2 Scrollbar::direction() const
{
    return way == Way::Vertical ? vec2(0, 1) : vec2(1, 0);
}

void Scrollbar::lateUpdate(float)
{
    // A permanent bar asks only whether the view moves that way at all, the others whether the
    // content is longer than the view.
    const bool isShown =
        visibility == Visibility::Permanent ? view().moves(way) : view().isLongerThanView(way);
    // Only the child is switched, not the object with this bar, which must go on deciding when to
    // show it again.
    object().get("Track").setActive(isShown);
    if (visibility == Visibility::AutoHideAndExpandViewport)
        makeRoom(isShown);

    const float length = view().seenPart(way);
    // The position leaves 0 to 1 while the content is pulled past its end; the clamp holds the
    // handle inside the track. With a quarter seen and the view at the top, begin is 1 * 0.75, so
    // the handle spans 0.75 to 1.
    const float begin = std::clamp(view().positionAlong(way), 0.0f, 1.0f) * (1 - length);
    const Anchors span{.min = direction() * begin, .max = vec2(1) - direction() * (1 - begin - length)};
    object().get("Track/Handle").setAnchors(span, vec2(0));
}

// Bars stand at the right and at the bottom, and end where the viewport does.
void Scrollbar::makeRoom(bool isShown) const
{
    Object& viewport = view().object().get("Viewport");
    // What the viewport lacks along this bar is the other bar's doing and is kept. Say the other
    // took 24 of the height, and this vertical bar is 20 wide with a gap of 4: taken is (0, -24),
    // room is (24, 0), and the viewport gets (-24, -24).
    const vec2 taken = (viewport.size() - view().object().size()) * direction();
    const vec2 room = isShown ? (object().size() + spacing) * (vec2(1) - direction()) : vec2(0);
    fillFromUpperLeft(viewport, taken - room);
    fillFromUpperLeft(object().get("Track"), taken);
}

// It keeps all of a drag from the view.
bool Scrollbar::handles(PointerEvent::Kind kind) const
{
    // Relies on the drag events standing side by side in the enum, from PotentialDrag to EndDrag.
    return kind >= PointerEvent::PotentialDrag && kind <= PointerEvent::EndDrag;
}

void Scrollbar::handle(const PointerEvent& event)
{
    const Object& track = object().get("Track");
    const float handle = along(way, track.get("Handle").size());
    const float travel = along(way, track.size()) - handle;
    // Measured from the track's lower left corner. The handle's middle goes to the finger: with a
    // track of 200, a handle of 50 and the finger at 100, the position is (100 - 25) / 150 = 0.5.
    // A handle that fills its track has no travel, and nothing is divided.
    const float finger = along(way, Canvas::get().toLocal(track, event.point) - track.box().min);
    if (travel > 0)
        view().setPositionAlong(way, std::clamp((finger - handle / 2) / travel, 0.0f, 1.0f));
}

} // namespace engine
