/*
 * Multiplies its alpha into the painter's branch, so nested groups combine: 0.5 within 0.5 gives
 * 0.25.
 */
#include "engine/gui/Group.h"

#include "engine/assets/Attributes.h"
#include "engine/gui/Painter.h"

namespace engine {

void Group::read(const pugi::xml_node& node)
{
    opacity = attribute::number(node, "alpha", 1);
    open = !attribute::flag(node, "touch", true);
}

void Group::prepare(Painter& painter)
{
    painter.branch.alpha *= opacity;
}

} // namespace engine
