#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/assets/Model.h"
#include "engine/core/Ease.h"

namespace engine {

// An effect as its text in "multi/effects" tells: shapes of light and flying bits, all of which follow from
// the seconds since its start. See docs/models.md.
struct EffectPlan
{
    // Reads the text asset of that name and keeps it. Throws when it is missing or wrong.
    static std::shared_ptr<const EffectPlan> named(const std::string& name);

    explicit EffectPlan(const std::string& text);

    // Solid things that fly apart.
    struct Bits
    {
        std::shared_ptr<const Model> model;
        int count;
        // They start between the two radii.
        vec2 ring;
        vec2 size;
        // How far they get outwards and upwards; those that fall come down again and stay on the ground.
        float away;
        float up;
        bool fall;
        // Degrees a second.
        float spin;
        // Seconds until they are down; 0 if that takes as long as they can be seen.
        float lands;
    };

    enum class Shape
    {
        Bits,
        Disc,
        Ring,
        Cracks,
        Wall,
        Zigzags,
        Star,
        Tips,
        Glow,
        Crescent,
        Swing,
        Trail,
    };

    struct Part
    {
        Shape shape;
        std::array<float, 4> measures;
        std::optional<Bits> bits;
        std::vector<std::string> colours;
        vec3 at;
        quat turn;
        float from;
        float until;
        // By the seconds of the effect.
        Curve size;
        Curve alpha;
    };

    struct Look
    {
        std::string name;
        // The alpha is how much a colour covers.
        Palette colours;
    };

    // 0 for one that stays until its object is switched off.
    float seconds = 0;
    std::vector<Part> parts;
    std::vector<Look> looks;

    // The first one where there is none of that name.
    const Palette& colours(std::string_view look) const;
};

} // namespace engine
