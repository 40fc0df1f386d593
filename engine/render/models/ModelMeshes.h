#pragma once

#include <memory>
#include <span>
#include <vector>

#include "engine/assets/Model.h"
#include "engine/render/gpu/Mesh.h"

namespace engine {

struct MeshVertex;

// The meshes of a model in one of its looks, one for each joint. All figures that look alike share them.
class ModelMeshes
{
public:
    // As fine as the current Quality asks for.
    static ModelMeshes& of(const std::shared_ptr<const Model>& model, int look);

    // Colours that the look lacks are those of the surroundings.
    ModelMeshes(const Model& model, int look, const Palette& surroundings = {});

    struct Solid
    {
        std::unique_ptr<Mesh> mesh;
        // Where the picture that is being drawn shows it.
        std::vector<MeshInstance> instances;
        size_t firstInstance = 0;
    };
    struct Joint
    {
        // For near and, if the quality tells them apart, for far away. Without meshes where it carries
        // nothing.
        std::array<Solid, 2> solids;
        // The corners of each piece that throws a shadow.
        std::vector<std::vector<vec3>> shadow;

        void addShadow(std::span<const MeshVertex> body);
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
