#include "game/ui/MiddleScrollRect.h"

#include "engine/assets/Attributes.h"

void MiddleScrollRect::Change(bool isDrag)
{
    if (instance)
        instance->elasticity = isDrag ? 0.1f : 0;
}

void MiddleScrollRect::read(const pugi::xml_node& node)
{
    ScrollView::read(node);
    travel = attribute::number(node, "travel", travel);
}

void MiddleScrollRect::wake()
{
    instance = this;
    // The camera glides on further than the finger threw it.
    glide = 1 / 0.45f;
    // Hangs from the upper edge and is longer than the view by the same length on every screen.
    Object& content = object().get("Viewport/Content");
    content.setAnchors({.min = {0, 0}, .max = {1, 1}, .pivot = {0.5f, 1}, .size = {0, travel}}, vec2(0));
}
