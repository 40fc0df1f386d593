#pragma once

#include <functional>

#include "engine/render/effects/EffectBatch.h"
#include "engine/render/effects/EffectPlan.h"

namespace engine {

// Turns the parts of effects into triangles and solid bits for one picture.
class EffectPainter
{
public:
    // Where the picture takes what is painted.
    struct Canvas
    {
        // Lies on the ground, below everything that stands.
        EffectBatch& ground;
        // Hangs in the air, behind what is nearer.
        EffectBatch& air;
        std::function<void(const std::shared_ptr<const Model>& model, const mat4& place, Colour tint)>
            addSolid;
    };

    // The camera's place tells what faces it.
    EffectPainter(Canvas canvas, const mat4& camera);

    // The seed makes two effects that run side by side differ.
    void paint(const EffectPlan& plan, const Palette& colours, const mat4& place, float seconds, int seed);

private:
    using Point = EffectBatch::Point;

    void paintPart();
    void paintBits();
    void paintDisc();
    void paintRing();
    void paintCracks();
    void paintWall();
    void paintZigzags();
    void paintStar();
    void paintTips();
    void paintGlow();
    void paintCrescent();
    void paintTrail();

    // A point on the part's own ground, and one in the plane that faces the camera.
    vec3 on(float angle, float radius, float height = 0) const;
    vec3 front() const;
    vec3 facing(float angle, float radius) const;
    Colour colour(size_t number) const;
    // From 0 to 1; the same for the same numbers.
    float chance(int number) const;

    Canvas canvas;
    vec3 eye;
    vec3 right;
    vec3 up;

    // Of the part that is being painted.
    const EffectPlan::Part* part = nullptr;
    const Palette* palette = nullptr;
    mat4 place{1};
    float time = 0;
    float size = 1;
    float alpha = 1;
    int seed = 0;
    int dice = 0;
};

} // namespace engine
