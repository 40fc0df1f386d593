#pragma once

#include <memory>
#include <span>
#include <vector>

#include "engine/assets/Model.h"
#include "engine/render/Mesh.h"

namespace engine {

// The meshes of a model in one of its looks, one for each joint. All figures that look alike share them.
class ModelMeshes
{
public:
    // As fine as the current Quality asks for.
    static ModelMeshes& of(const std::shared_ptr<const Model>& model, int look);

    // Colours that the look lacks are those of the surroundings.
    ModelMeshes(const Model& model, int look, const Palette& surroundings = {});

    struct Joint
    {
        // Both are empty for a joint that carries nothing.
        std::unique_ptr<Mesh> solid;
        std::unique_ptr<Mesh> shadow;
        // Where the picture that is being drawn shows it.
        std::vector<MeshInstance> instances;
        size_t firstInstance = 0;
    };

    std::vector<Joint> joints;
    // Where the joints stand in a model that nobody poses.
    std::vector<mat4> rest;
    // From the middle to the rim of the ground that it covers.
    vec2 foot{0};
    // How far it reaches from its place.
    float reach = 0;
    // How the light falls on it; see WorldShaders.
    const bool soft;
    bool grounded;
};

} // namespace engine
