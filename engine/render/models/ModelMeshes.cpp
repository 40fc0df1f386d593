/*
 * Builds the meshes for one look of a model and shares them between figures that ask for the same
 * model and look. The pieces are sorted by joint into a near and, where the quality wants it, a
 * coarser far builder. The near vertices also yield the shadow bodies and the size of the model at
 * rest.
 */
#include "engine/render/models/ModelMeshes.h"

#include "engine/render/Quality.h"
#include "engine/render/models/MeshBuilder.h"
#include "engine/render/models/Shadows.h"

namespace engine {

ModelMeshes& ModelMeshes::of(const std::shared_ptr<const Model>& model, int look)
{
    static std::map<std::pair<std::shared_ptr<const Model>, int>, std::unique_ptr<ModelMeshes>> known;
    static float builtFor = 0;
    // New quality empties the table, so references handed out earlier end here and callers should
    // ask again rather than keep one.
    if (std::exchange(builtFor, Quality::get().sides) != Quality::get().sides)
        known.clear();

    auto& meshes = known[{model, look}];
    if (!meshes)
        meshes = std::make_unique<ModelMeshes>(*model, look);
    return *meshes;
}

void ModelMeshes::Joint::addShadow(std::span<const MeshVertex> body)
{
    auto corners = Shadows::cornersOf(body);
    if (!corners.empty())
        shadow.push_back(std::move(corners));
}

ModelMeshes::ModelMeshes(const Model& model, int look, const Palette& surroundings)
    : joints(model.joints.size()), rest(model.places(model.pose(nullptr, 0), look)), soft(model.soft),
      grounded(!model.soft)
{
    const Quality& quality = Quality::get();
    Palette palette = model.looks[size_t(look)].colours;
    // Inserting doesn't replace what is there, so the colours of the look win.
    palette.insert(surroundings.begin(), surroundings.end());

    std::vector<MeshBuilder> near(joints.size(), MeshBuilder(quality.sides));
    std::vector<MeshBuilder> far(joints.size(), MeshBuilder(quality.farSides));
    for (const Model::Piece& piece : model.pieces) {
        // A piece from look 2 is missing in looks 0 and 1 and present in all later ones.
        if (piece.fromLook > look)
            continue;
        const size_t joint = size_t(piece.joint);
        // Marks where the vertices of this piece begin, so that its shadow is made from them
        // alone.
        const size_t first = near[joint].vertices.size();
        near[joint].add(piece.shape, piece.colour, palette, piece.place);
        if (quality.farSides < quality.sides)
            far[joint].add(piece.shape, piece.colour, palette, piece.place);

        joints[joint].addShadow(std::span(near[joint].vertices).subspan(first));
    }

    for (size_t i = 0; i < joints.size(); ++i) {
        // A joint whose pieces form one body throws one shadow in place of one for each piece.
        if (Shadows::isOneBody(near[i].vertices)) {
            joints[i].shadow.clear();
            joints[i].addShadow(near[i].vertices);
        }
        if (!near[i].indices.empty())
            joints[i].solids[0].mesh = std::make_unique<Mesh>(near[i]);
        if (!far[i].indices.empty())
            joints[i].solids[1].mesh = std::make_unique<Mesh>(far[i]);
        for (const MeshVertex& vertex : near[i].vertices) {
            // Measured in the rest pose. Only vertices lower than 0.25 widen the foot: one at
            // (0.3, 0.1, -0.5) makes it at least 0.3 by 0.5.
            const vec3 at(rest[i] * vec4(vertex.at, 1));
            reach = std::max(reach, glm::length(at));
            if (at.y < 0.25f)
                foot = glm::max(foot, glm::abs(vec2(at.x, at.z)));
        }
    }
}

} // namespace engine
