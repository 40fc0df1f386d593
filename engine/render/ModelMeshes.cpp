#include "engine/render/ModelMeshes.h"

#include "engine/render/MeshBuilder.h"
#include "engine/render/Quality.h"

namespace engine {

ModelMeshes& ModelMeshes::of(const std::shared_ptr<const Model>& model, int look)
{
    static std::map<std::pair<std::shared_ptr<const Model>, int>, std::unique_ptr<ModelMeshes>> known;
    static vec2 builtFor(0);
    const vec2 sides(Quality::get().sides, Quality::get().shadowSides);
    if (sides != builtFor) {
        known.clear();
        builtFor = sides;
    }

    auto& meshes = known[{model, look}];
    if (!meshes)
        meshes = std::make_unique<ModelMeshes>(*model, look);
    return *meshes;
}

static MeshBuilder build(const Model& model, int look, size_t joint, float sides)
{
    MeshBuilder builder(sides);
    for (const Model::Piece& piece : model.pieces)
        if (size_t(piece.joint) == joint && piece.fromLook <= look)
            builder.add(piece.shape, piece.colour, model.looks[size_t(look)].colours, piece.place);
    return builder;
}

ModelMeshes::ModelMeshes(const Model& model, int look) : joints(model.joints.size()), soft(model.soft)
{
    const Quality& quality = Quality::get();
    const std::vector<mat4> places = model.places(model.pose(nullptr, 0), look);
    for (size_t i = 0; i < joints.size(); ++i) {
        const MeshBuilder solid = build(model, look, i, quality.sides);
        if (solid.indices.empty())
            continue;
        joints[i].solid = std::make_unique<Mesh>(solid);
        if (quality.shadowSides > 0)
            joints[i].shadow = std::make_unique<Mesh>(build(model, look, i, quality.shadowSides));

        for (const MeshVertex& vertex : solid.vertices) {
            const vec3 at(places[i] * vec4(vertex.at, 1));
            if (at.y < 0.25f)
                foot = glm::max(foot, glm::abs(vec2(at.x, at.z)));
        }
    }
}

} // namespace engine
