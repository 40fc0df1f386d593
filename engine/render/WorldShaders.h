#pragma once

#include "engine/render/WorldLight.h"
#include "engine/render/gpu/Shader.h"

namespace engine {

// What the shaders know of the picture that is being drawn.
struct WorldView
{
    mat4 toClip;
    vec3 eye;
    WorldLight light;
};

// The programs that draw the world.
class WorldShaders
{
public:
    static WorldShaders& get();

    // Each also sets what it needs to know of the view.

    // Lit solids. Soft ones, cotton and hills, get light from all sides; the feet of grounded ones are
    // darker.
    void useSolid(const WorldView& view);
    struct Surface
    {
        bool soft = false;
        bool grounded = false;
    };
    void setSurface(Surface surface);
    // Coloured triangles as they are, or lit by the sun, like the ground.
    void useFlat(const WorldView& view);
    void useSunlit(const WorldView& view);

private:
    WorldShaders();

    Shader solid;
    Shader flat;
    vec3 shade{1};
};

} // namespace engine
