#pragma once

#include <utility>
#include <vector>

namespace engine {
class Object;
}

// The time that a boost has left, on the button that leads to it.
class AttackCountdown
{
public:
    // The clock and what else shows only while it runs; the label shows otherwise, if there is one.
    struct Faces
    {
        engine::Object& clock;
        std::vector<engine::Object*> running = {};
        engine::Object* label = nullptr;
    };

    explicit AttackCountdown(Faces faces) : faces(std::move(faces)) {}

    // 0 when it doesn't run. Cheap while the number stays the same.
    void Show(int seconds);

private:
    Faces faces;
    int shown = 0;
};
