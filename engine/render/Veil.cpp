/*
 * Remembers the veil activated last and hands it to whoever draws.
 */
#include "engine/render/Veil.h"

#include "engine/assets/Attributes.h"

namespace engine {

static const Veil* drawn = nullptr;

Veil::~Veil()
{
    // Withdraws the pointer, so that current never returns a destroyed veil.
    deactivated();
}

const Veil* Veil::current()
{
    return drawn;
}

void Veil::read(const pugi::xml_node& node)
{
    grey = attribute::number(node, "grey", grey);
    darkness = attribute::number(node, "darkness", darkness);
}

void Veil::activated()
{
    drawn = this;
}

void Veil::deactivated()
{
    // An older veil that ends must not remove a newer one.
    if (drawn == this)
        drawn = nullptr;
}

} // namespace engine
