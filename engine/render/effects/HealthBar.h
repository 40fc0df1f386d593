#pragma once

#include "engine/core/Math.h"
#include "engine/scene/Component.h"

namespace engine {

class EffectBatch;

// A bar over a building or fighter that shows how much of it is left. It always faces the camera and is
// never hidden by the world.
class HealthBar : public Component
{
public:
    HealthBar();
    ~HealthBar() override;

    // From 0 to 1.
    float fraction = 1;
    // How white it is from a hit, from 0 to 1.
    float flash = 0;
    // In metres; it follows the object's scale.
    float width = 1.25f;
    // The player's are green, the enemy's red.
    bool isEnemy = false;

    void read(const pugi::xml_node& node) override;

    // Paints all that are switched on; the axes are the camera's.
    static void paintAll(EffectBatch& batch, vec3 right, vec3 up);

private:
    void paint(EffectBatch& batch, vec3 right, vec3 up) const;
};

} // namespace engine
