#pragma once

#include <array>
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "engine/render/effects/EffectBatch.h"
#include "engine/render/models/ModelMeshes.h"
#include "engine/render/scenery/SceneryPlan.h"
#include "engine/scene/Component.h"

namespace engine {

// The ground of the world with its trees, rocks and hills, and the light that falls on it. The first one
// that is switched on is shown.
class Scenery : public Component
{
public:
    Scenery();
    ~Scenery() override;

    // Nothing while no scenery is on.
    static Scenery* current();

    // Takes the set of that name. Its text is read when it is first seen.
    void show(const std::string& name);
    const SceneryPlan& plan();

    SceneryUse use = SceneryUse::Battle;
    // In place of the plan's.
    std::optional<vec3> haze;
    WorldLight light();

    // --- for drawing

    struct Group
    {
        ModelMeshes meshes;
        std::vector<mat4> places;
        bool isOfCamp;

        bool standsIn(SceneryUse use) const { return !isOfCamp || use == SceneryUse::Camp; }
    };
    struct Picture
    {
        explicit Picture(const SceneryPlan& plan);

        // In the order of SceneryUse.
        std::array<EffectBatch, 3> grounds;
        std::vector<std::unique_ptr<Group>> groups;
        std::unique_ptr<Mesh> hills;
        // The quality that it was made for.
        float sides;
    };
    // Made when it is first drawn, and again when the quality changes. Nothing if it can't be drawn: the
    // world then goes without a ground.
    Picture* picture();

    void read(const pugi::xml_node& node) override;

private:
    std::string set;
    std::unique_ptr<SceneryPlan> known;
    std::unique_ptr<Picture> drawn;
};

} // namespace engine
