#pragma once

#include <optional>
#include <string>

#include "engine/core/Math.h"

namespace engine {

class Object;

// What a player sees and can touch, for scripts that play by the names of objects. Points are canvas units
// from the upper left corner, y down.
namespace sight {

// The middle of the object's part that shows on the screen; nothing when it can't be seen.
std::optional<vec2> centre(const Object& object);

// What a touch there would go to.
Object* touched(vec2 point);

// All words at the object and below it, from back to front with blanks between.
std::string text(const Object& object);

} // namespace sight

} // namespace engine
