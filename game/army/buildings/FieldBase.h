#pragma once

#include "engine/core/Handle.h"
#include "engine/core/Math.h"

namespace engine {
class Object;
}

// A place where miners of its side dig for gold. It shrinks under their picks, never to nothing.
class FieldBase : public engine::Tracked
{
public:
    explicit FieldBase(engine::Object& object);

    engine::vec3 GetPos() const;
    void Blood(int num);

    // Miners who work it; Aim counts them.
    int pursuers = 0;
    // It keeps its size.
    bool isInexhaustible = false;

private:
    engine::Handle<engine::Object> mObj;
};
