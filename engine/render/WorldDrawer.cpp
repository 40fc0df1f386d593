#include "engine/render/WorldDrawer.h"

#include <epoxy/gl.h>

#include "engine/render/Camera.h"
#include "engine/render/EffectBatch.h"
#include "engine/render/ModelMeshes.h"
#include "engine/render/ModelView.h"
#include "engine/render/WorldShaders.h"
#include "engine/scene/Object.h"

namespace engine {

namespace {

// Draws one picture of the world after the other.
class WorldDrawer
{
public:
    void draw(const Camera& camera, glm::ivec2 size);

private:
    void collect(ModelView& figure);
    void uploadInstances();

    void drawShadows();
    void drawSolids();

    WorldView view;
    // Those with something to draw in this picture.
    std::vector<ModelMeshes*> meshes;
    std::vector<MeshInstance> instances;
    unsigned instanceBuffer = 0;
    EffectBatch softShadows;
};

void WorldDrawer::collect(ModelView& figure)
{
    if (!figure.model() || !figure.isEnabled() || !figure.object().isActive())
        return;

    ModelMeshes& shared = ModelMeshes::of(figure.model(), figure.look());
    const mat4& place = figure.object().toWorld();
    const std::vector<mat4> joints = figure.drawnPlaces();
    if (std::find(meshes.begin(), meshes.end(), &shared) == meshes.end())
        meshes.push_back(&shared);
    for (size_t i = 0; i < joints.size(); ++i)
        if (shared.joints[i].solid && !figure.isHidden(int(i)))
            shared.joints[i].instances.emplace_back(place * joints[i], figure.tint);

    const vec3 at(place[3]);
    const vec2 radius = shared.foot * 1.5f * glm::length(vec3(place[0]));
    const vec3 dark(0.12f, 0.14f, 0.30f);
    softShadows.disc({at.x, 0.01f, at.z}, radius, Colour(dark, 0.34f), Colour(dark, 0));
}

void WorldDrawer::uploadInstances()
{
    instances.clear();
    for (ModelMeshes* shared : meshes)
        for (ModelMeshes::Joint& joint : shared->joints) {
            joint.firstInstance = instances.size();
            instances.insert(instances.end(), joint.instances.begin(), joint.instances.end());
        }
    if (!instanceBuffer)
        glGenBuffers(1, &instanceBuffer);
    glBindBuffer(GL_ARRAY_BUFFER, instanceBuffer);
    glBufferData(GL_ARRAY_BUFFER, GLsizeiptr(instances.size() * sizeof(MeshInstance)), instances.data(),
                 GL_STREAM_DRAW);
}

void WorldDrawer::drawShadows()
{
    // The stencil lets every point darken only once, however many shadows cover it.
    glEnable(GL_STENCIL_TEST);
    glStencilFunc(GL_EQUAL, 0, 0xFF);
    glStencilOp(GL_KEEP, GL_KEEP, GL_INCR);
    WorldShaders::get().useShadow(view);
    for (const ModelMeshes* shared : meshes)
        for (const ModelMeshes::Joint& joint : shared->joints)
            if (joint.shadow && !joint.instances.empty())
                joint.shadow->draw(joint.firstInstance, joint.instances.size());
    glDisable(GL_STENCIL_TEST);
}

void WorldDrawer::drawSolids()
{
    WorldShaders& shaders = WorldShaders::get();
    shaders.useSolid(view);
    for (const ModelMeshes* shared : meshes) {
        shaders.setSurface(shared->soft, !shared->soft);
        for (const ModelMeshes::Joint& joint : shared->joints)
            if (!joint.instances.empty())
                joint.solid->draw(joint.firstInstance, joint.instances.size());
    }
}

void WorldDrawer::draw(const Camera& camera, glm::ivec2 size)
{
    view.toClip = camera.toClip(float(size.x) / float(size.y));
    view.eye = camera.object().worldPosition();

    meshes.clear();
    softShadows.clear();
    for (ModelView* figure : ModelView::all())
        collect(*figure);
    uploadInstances();

    glEnable(GL_CULL_FACE);
    // The world is left-handed: seen from outside, triangles run clockwise.
    glFrontFace(GL_CW);
    glEnable(GL_BLEND);
    glBlendFunc(GL_SRC_ALPHA, GL_ONE_MINUS_SRC_ALPHA);

    glDisable(GL_CULL_FACE);
    WorldShaders::get().useFlat(view, false);
    softShadows.draw();
    glEnable(GL_CULL_FACE);
    glBindBuffer(GL_ARRAY_BUFFER, instanceBuffer);
    drawShadows();

    glEnable(GL_DEPTH_TEST);
    glDisable(GL_BLEND);
    drawSolids();
    glDisable(GL_DEPTH_TEST);
    glDisable(GL_CULL_FACE);
    glBindVertexArray(0);

    for (ModelMeshes* shared : meshes)
        for (ModelMeshes::Joint& joint : shared->joints)
            joint.instances.clear();
}

} // namespace

void drawWorld(glm::ivec2 size)
{
    glViewport(0, 0, size.x, size.y);
    glClearColor(0.70f, 0.88f, 0.96f, 1);
    glClear(GL_COLOR_BUFFER_BIT | GL_DEPTH_BUFFER_BIT | GL_STENCIL_BUFFER_BIT);

    // Like the device never torn down.
    static WorldDrawer* drawer = new WorldDrawer;
    if (const Camera* camera = Camera::main())
        drawer->draw(*camera, size);
}

} // namespace engine
