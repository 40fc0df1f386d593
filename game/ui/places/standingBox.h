#pragma once

#include "engine/core/Math.h"

namespace engine {
class Object;
}

// Where an object stands on the canvas, y down, at the size that it grows to.
engine::Box2 standingBox(const engine::Object& object);

bool touch(const engine::Box2& a, const engine::Box2& b);
