#pragma once

#include <string_view>
#include <utility>

#include "engine/assets/Clip.h"
#include "engine/core/Handle.h"

namespace engine {

class Graphic;
class Group;
class Object;

// A property of an object that clips can change, as a number. Once the object is gone it is 0 and takes
// nothing.
class AnimatedProperty
{
public:
    // Throws when the object has nothing that could fade.
    AnimatedProperty(Object& object, ClipTrack::Property kind);

    float get() const;
    void set(float value) const;

private:
    Handle<Object> object;
    ClipTrack::Property kind;
    // Live as long as the object.
    Group* group = nullptr;
    Graphic* graphic = nullptr;
};

} // namespace engine
