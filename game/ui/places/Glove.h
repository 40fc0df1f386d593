#pragma once

#include "engine/scene/Component.h"

namespace engine {
struct Box2;
}

// A hand that shows where to press: "glove" in a template. One that would cover an earlier one, or a message,
// waits unseen until that has gone.
class Glove : public engine::Behaviour
{
public:
    ~Glove() override;

    void activated() override;
    void deactivated() override;
    void lateUpdate(float) override;

    // Whether a hand can be seen there.
    static bool IsTaken(const engine::Box2& place);

private:
    bool IsInPlace(const engine::Box2& place) const;
};
