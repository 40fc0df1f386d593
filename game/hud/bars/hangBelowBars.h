#pragma once

namespace engine {
class Object;
}

// Hangs a box right below the counters, or below the bar of a boss or of waves on the levels that have one.
// The template draws it in the lower place.
void hangBelowBars(engine::Object& box, float lowerPlace);
