#pragma once

#include <functional>

#include "engine/core/Math.h"
#include "engine/scene/Component.h"

namespace engine {

// A ball or box that notices when it begins to touch another one, however fast they fly. Only contacts of
// tagged objects are noticed, and only while both are switched on; one that is switched on inside another
// touches it anew.
class Contact : public Component
{
public:
    // Called for every other contact that begins to touch this one, in the order in which they met.
    std::function<void(Contact& other)> onEnter;

    // A ball has a radius and no half size, a box the other way round. Both follow the object's scale.
    float radius = 0;
    vec3 halfSize{0};

    void read(const pugi::xml_node& node) override;
    void setEnabled(bool on) override;
    void activated() override;
    void deactivated() override;
};

struct Ray
{
    vec3 origin{0};
    vec3 direction{0, 0, 1};
};

// The first contact of an object on that layer within so many metres, or nothing.
Contact* findContact(const Ray& ray, float length, int layer);

} // namespace engine
