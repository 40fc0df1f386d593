#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/assets/Fault.h"
#include "engine/assets/Model.h"
#include "engine/render/WorldLight.h"

namespace engine {

// Between battles a camp stands beside the path. It makes way for the plazas, the soil and the middle line.
enum class SceneryUse
{
    Camp,
    Battle,
    // A battle in which the player's mines stand on plazas of their own.
    Mining,
};

// What a ground set consists of, as its text in "multi/models" tells; see docs/models.md. The same text
// always gives the same plan.
struct SceneryPlan
{
    // Throws when the text is missing or wrong.
    explicit SceneryPlan(const std::string& name);

    struct PathPoint
    {
        float z;
        float left;
        float right;
    };
    struct Ellipse
    {
        vec2 centre;
        vec2 radius;

        bool contains(vec2 at, float margin) const;
    };
    struct Hill
    {
        vec2 centre;
        // From side to side, above the ground, and from front to back.
        vec3 size;

        // It is a ball of which so much is below the ground.
        static constexpr float sunk = 1.5f;
        float heightAt(vec2 at) const;
    };
    struct Thing
    {
        std::shared_ptr<const Model> model;
        int look;
        // Which of the palettes it wears.
        size_t palette;
        mat4 place;
        // It stands only between battles.
        bool isOfCamp = false;
    };

    WorldLight light;
    // The set's colours; they differ where a text names several colours for a role.
    std::vector<Palette> palettes;
    std::vector<PathPoint> path;
    std::vector<Ellipse> plazas;
    std::vector<Ellipse> mines;
    Ellipse soil;
    std::vector<Hill> hills;
    std::vector<Thing> things;
    // What is wrong with those that could not be planted.
    std::vector<Fault> missing;
    int fallenLeaves = 0;

    // The path's edges at that distance.
    PathPoint pathAt(float z) const;
    bool isOnPath(vec2 at, float margin) const;
    float heightAt(vec2 at) const;
};

} // namespace engine
