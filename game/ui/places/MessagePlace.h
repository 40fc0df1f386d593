#pragma once

#include "engine/scene/Component.h"

namespace engine {
struct Box2;
}

// The place of a message: "message" in a template. Messages don't know each other, and any two may come at
// once. The later one then stands above or below those that are there, as near to its own place as it can.
class MessagePlace : public engine::Component
{
public:
    ~MessagePlace() override;

    // Some messages rise, or have a figure on them: "above" is the room for that.
    void read(const pugi::xml_node& node) override;
    void activated() override;
    void deactivated() override;

    // Whether a message stands there that isn't around that object.
    static bool IsTaken(const engine::Box2& place, const engine::Object& by);

private:
    struct Rows
    {
        float top;
        float bottom;
    };

    Rows OwnRows() const;
    // How far down, or up when negative, the nearest free rows are.
    float WayToFreeRows() const;
    void Move(float down);

    float above = 0;
    // From its own place.
    float moved = 0;
};
