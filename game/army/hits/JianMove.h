#pragma once

#include <limits>

#include "game/army/hits/Shot.h"

// Flies straight on over the ground, past its aim: bolts of towers and carts, and the blades of air that
// swords send out.
class JianMove : public Shot
{
public:
    void read(const pugi::xml_node& node) override;

protected:
    void Launch(engine::vec3 from, engine::vec3 to) override;
    void Fly(float SecTime) override;

private:
    // At first, and from the end of its first second on.
    float speed = 20;
    float lastSpeed = 20;
    // Along z: it flies no farther.
    float farthest = std::numeric_limits<float>::max();
    float time = 0;
    engine::vec3 direction{0, 0, 1};
};
