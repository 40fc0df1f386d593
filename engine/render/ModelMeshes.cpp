/*
 * Builds the meshes of a model for one look and shares them among all who ask for the same pair.
 * The constructor makes a solid and a shadow mesh for each joint and measures the resting model,
 * while of keeps the results until the fineness of the sides changes.
 */
#include "engine/render/ModelMeshes.h"

#include "engine/render/MeshBuilder.h"
#include "engine/render/Quality.h"

namespace engine {

// A change of the sides destroys all that was handed out before, so a reference must be fetched
// anew rather than kept.
ModelMeshes& ModelMeshes::of(const std::shared_ptr<const Model>& model, int look)
{
    // The key owns the model, so its address can't pass to another one while the entry exists.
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

// Pieces smaller than the limit are left out.
static MeshBuilder build(const Model& model, int look, const Palette& palette, size_t joint, float sides,
                         float limit = 0)
{
    MeshBuilder all(sides);
    for (const Model::Piece& piece : model.pieces) {
        // A piece with fromLook 2 is missing in looks 0 and 1 and present from 2 on.
        if (size_t(piece.joint) != joint || piece.fromLook > look)
            continue;
        // Built apart first, so that the extent is that of this piece alone.
        MeshBuilder built(sides);
        built.add(piece.shape, piece.colour, palette, piece.place);
        if (built.extent() >= limit)
            all.add(built);
    }
    return all;
}

ModelMeshes::ModelMeshes(const Model& model, int look, const Palette& surroundings)
    : joints(model.joints.size()), rest(model.places(model.pose(nullptr, 0), look)), soft(model.soft),
      grounded(!model.soft)
{
    const Quality& quality = Quality::get();
    Palette palette = model.looks[size_t(look)].colours;
    // Inserting skips names that exist already, so the look wins.
    palette.insert(surroundings.begin(), surroundings.end());

    for (size_t i = 0; i < joints.size(); ++i) {
        const MeshBuilder solid = build(model, look, palette, i, quality.sides);
        if (solid.indices.empty())
            continue;
        joints[i].solid = std::make_unique<Mesh>(solid);
        // Eyes, teeth and the like never reach over the edge of a shadow.
        const MeshBuilder shadow = build(model, look, palette, i, quality.shadowSides, 0.12f);
        if (quality.shadowSides > 0 && !shadow.indices.empty())
            joints[i].shadow = std::make_unique<Mesh>(shadow);

        for (const MeshVertex& vertex : solid.vertices) {
            const vec3 at(rest[i] * vec4(vertex.at, 1));
            reach = std::max(reach, glm::length(at));
            // Only what is lower than 0.25 counts as standing on the ground. Vertices at x -0.6
            // and 0.4 give a foot of 0.6, as it is measured from the middle.
            if (at.y < 0.25f)
                foot = glm::max(foot, glm::abs(vec2(at.x, at.z)));
        }
    }
}

} // namespace engine
