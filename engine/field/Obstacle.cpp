/*
 * Keeps each obstacle in the ground's list for as long as it exists; Ground::refresh() reads
 * radius and place from there.
 */
#include "engine/field/Obstacle.h"

#include "engine/assets/Attributes.h"
#include "engine/field/Ground.h"

namespace engine {

Obstacle::Obstacle()
{
    Ground::get().obstacles.push_back(this);
}

Obstacle::~Obstacle()
{
    std::erase(Ground::get().obstacles, this);
}

void Obstacle::read(const pugi::xml_node& node)
{
    radius = attribute::number(node, "radius", radius);
}

} // namespace engine
