/*
 * Keeps one process-wide table from element names to functions that make components.
 */
#include "engine/assets/Elements.h"

namespace engine {

Elements& Elements::get()
{
    static Elements elements;
    return elements;
}

const Elements::Maker* Elements::find(const std::string& name) const
{
    const auto found = makers.find(name);
    return found == makers.end() ? nullptr : &found->second;
}

} // namespace engine
