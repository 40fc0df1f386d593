/*
 * Draws the world in two phases: first everything visible is collected, then it is drawn in a
 * fixed order. Figures, effects and scenery add instances to shared meshes and shapes to the
 * batches; the instances are then joined into one buffer, in which each mesh knows its range.
 * Drawing goes from the ground over decals and shadows to the solids, and ends with the air and
 * the bars. rehearse sends a little of each kind through the same steps, and drawWorld picks the
 * camera.
 */
#include "engine/render/WorldDrawer.h"

#include <GLES3/gl3.h>

#include "engine/core/Clock.h"
#include "engine/core/Log.h"
#include "engine/render/Camera.h"
#include "engine/render/Quality.h"
#include "engine/render/WorldShaders.h"
#include "engine/render/effects/EffectPainter.h"
#include "engine/render/effects/EffectView.h"
#include "engine/render/effects/HealthBar.h"
#include "engine/render/gpu/Device.h"
#include "engine/render/models/MeshBuilder.h"
#include "engine/render/models/ModelMeshes.h"
#include "engine/render/models/ModelView.h"
#include "engine/render/models/Shadows.h"
#include "engine/render/scenery/Scenery.h"
#include "engine/scene/Object.h"

namespace engine {

namespace {

// Draws one picture of the world after the other.
class WorldDrawer
{
public:
    void draw(const Camera& camera, glm::ivec2 size);
    void rehearse();

private:
    bool isInView(const mat4& place, float reach) const;
    void collect(Scenery::Picture& scenery, SceneryUse use);
    void collect(ModelView& figure, EffectPainter& painter);
    void collect(const EffectView& effect, EffectPainter& painter);
    void collectFalling(const ModelView& figure, EffectPainter& painter);
    void addClouds();
    void add(ModelMeshes& shared, const mat4& place, std::span<const mat4> joints, Colour tint);
    void collectInstances();
    void uploadInstances();

    // All that was collected.
    void drawAll(EffectBatch* ground, const Mesh* hills);
    void drawGround(EffectBatch& ground);
    void beginSolids() const;
    static void endSolids();
    void drawSolids(const Mesh* hills);
    void drawAir();

    // Set before anything is collected, since the view test and the choice of far meshes read it.
    WorldView view;
    // Those with something to draw in this picture.
    std::vector<ModelMeshes*> meshes;
    std::vector<MeshInstance> instances;
    unsigned instanceBuffer = 0;
    // On the ground, in the air and in front of everything.
    EffectBatch decals;
    Shadows shadows;
    EffectBatch air;
    EffectBatch bars;
};

// Tests a sphere against the sides of the view in clip space. The length of a matrix row tells how
// much x or y changes per unit of distance, and the 1 allows for the change of w: with a row
// length of 2 and a radius of 1, the limit widens by 3. The scale is read from the first axis
// alone, so it has to be even.
bool WorldDrawer::isInView(const mat4& place, float reach) const
{
    const vec4 at = view.toClip * place[3];
    const mat4 rows = glm::transpose(view.toClip);
    const float radius = reach * glm::length(vec3(place[0]));
    return at.w > -radius && std::abs(at.x) < at.w + radius * (1 + glm::length(vec3(rows[0]))) &&
           std::abs(at.y) < at.w + radius * (1 + glm::length(vec3(rows[1])));
}

// The shadow of something that flies lies so far aside that it looks like a thing of its own.
static bool hasShadow(const ModelMeshes& shared, const mat4& place)
{
    constexpr float flying = 0.3f;
    return !shared.soft && place[3].y < flying;
}

void WorldDrawer::add(ModelMeshes& shared, const mat4& place, std::span<const mat4> joints, Colour tint)
{
    // The first use in a picture enters the meshes and drops the instances of the picture before.
    // Later uses only append, so draw has to empty the list of meshes first.
    if (std::find(meshes.begin(), meshes.end(), &shared) == meshes.end()) {
        meshes.push_back(&shared);
        for (ModelMeshes::Joint& joint : shared.joints)
            for (ModelMeshes::Solid& solid : joint.solids)
                solid.instances.clear();
    }
    // A figure that is 60 pixels high in a coarse picture.
    constexpr float smallest = 1 / 30.0f;
    const float away = glm::distance(view.eye, vec3(place[3]));
    // Something that reaches 1 metre counts as far beyond 30 metres.
    const bool isFar = shared.reach * glm::length(vec3(place[0])) < away * smallest;

    const bool castsShadow = Quality::get().shadows && hasShadow(shared, place);
    for (size_t i = 0; i < joints.size(); ++i) {
        ModelMeshes::Joint& joint = shared.joints[i];
        // Without this mesh the joint carries nothing, so it throws no shadow either.
        if (!joint.solids[0].mesh)
            continue;
        const mat4 at = place * joints[i];
        // A joint without a coarser mesh keeps its first one at every distance.
        joint.solids[isFar && joint.solids[1].mesh ? 1 : 0].instances.emplace_back(at, tint);
        if (castsShadow)
            for (const auto& corners : joint.shadow)
                shadows.add(corners, at);
    }
}

void WorldDrawer::collect(Scenery::Picture& scenery, SceneryUse use)
{
    // Scenery isn't posed, so its joints stand as in the resting model.
    for (const auto& group : scenery.groups)
        for (const mat4& place : group->places)
            if (group->standsIn(use) && isInView(place, group->meshes.reach))
                add(group->meshes, place, group->meshes.rest, Colour(0));
}

void WorldDrawer::collect(ModelView& figure, EffectPainter& painter)
{
    if (!figure.model() || !figure.isEnabled() || !figure.object().isActive())
        return;

    ModelMeshes& shared = ModelMeshes::of(figure.model(), figure.look());
    mat4 place = figure.object().toWorld();
    // Leaves before drawnPlaces is called, so a figure that was out of view for a while comes back
    // without blending from an old pose.
    if (!isInView(place, shared.reach))
        return;
    if (figure.fade > 0) {
        // It shrinks behind the cotton and is gone before the last brick.
        collectFalling(figure, painter);
        // At a fade of 0.1875 half the size is left, from 0.375 on nothing.
        place = glm::scale(place, vec3(std::max(0.0f, 1 - figure.fade / 0.375f)));
    }
    // A figure of no size has nothing to show; the pieces that it falls into are already painted
    // by now.
    if (place[0] == vec4(0))
        return;
    add(shared, place, figure.drawnPlaces(), figure.tint());
    // Doesn't ask Quality, so this soft shadow remains when the cast ones are switched off.
    if (hasShadow(shared, place))
        decals.softShadow(vec3(place[3]), shared.foot * glm::length(vec3(place[0])));
}

// The first of the roles for which the model has a colour.
static Colour colourOf(const Palette& palette, std::initializer_list<const char*> roles)
{
    for (const char* role : roles)
        if (const auto found = palette.find(role); found != palette.end())
            return {vec3(found->second), 1};
    return white;
}

void WorldDrawer::collectFalling(const ModelView& figure, EffectPainter& painter)
{
    if (figure.model()->fallsInto.empty())
        return;
    const auto pieces = EffectPlan::named(figure.model()->fallsInto);
    const Palette& worn = figure.colours();
    const Palette colours{{"body", colourOf(worn, {"side", "fur", "rock"})},
                          {"trim", colourOf(worn, {"horn", "trim", "stone"})},
                          {"dark", colourOf(worn, {"dark", "rockD"})}};
    // The fade serves as the clock: 0.5 in a plan of 2 seconds shows it at 1 second.
    painter.paint(*pieces, colours, figure.object().toWorld(), figure.fade * pieces->seconds, 0);
}

void WorldDrawer::collect(const EffectView& effect, EffectPainter& painter)
{
    const EffectPlan* plan = effect.plan();
    if (!plan || !effect.isEnabled() || !effect.object().isActive())
        return;
    // A plan of 0 seconds never ends; another is left out once its time is over.
    if (plan->seconds == 0 || effect.seconds() < plan->seconds)
        painter.paint(*plan, plan->colours(effect.look()), effect.object().toWorld(), effect.seconds(),
                      effect.seed());
}

// What can't be drawn is told once, and missing from then on.
template <class Work> static void orLeaveOut(Component& component, Work draw)
{
    // A failure stops only its own component. Disabled, it is passed over by collect in the next
    // picture, so the error isn't repeated.
    try {
        draw();
    } catch (const std::exception& failure) {
        log::error(component.object().path() + ": " + failure.what());
        component.setEnabled(false);
    }
}

void WorldDrawer::addClouds()
{
    // Their shadows drift from left to right, again and again.
    constexpr float speed = 0.3f, way = 34;
    // The rim has the same colour with no alpha, so each disc fades out softly.
    const Colour middle(0.12f, 0.14f, 0.30f, 0.13f), rim(vec3(middle), 0);
    const auto drifted = [](float x) {
        // The distance is wrapped as a double before it becomes a float, so the drift stays smooth
        // after hours. After 100 seconds it is 30, which takes a cloud from 13 over 43 to 9, and
        // so to -8 after centring.
        return std::fmod(x + float(std::fmod(Clock::get().scaled() * speed, way)), way) - way / 2;
    };
    for (const vec2 start : {vec2(13, 33), vec2(19, 43), vec2(16, 54), vec2(3, 70), vec2(28, 24)})
        for (const vec2 puff : {vec2(0, 0), vec2(1.5f, 0.7f), vec2(-1.4f, 0.5f)})
            decals.disc({drifted(start.x) + puff.x, 0, start.y + puff.y}, {2.6f, 1.7f}, middle, rim);
}

void WorldDrawer::collectInstances()
{
    // The first one is the world itself, for what is drawn where it was built.
    instances.assign(1, MeshInstance(mat4(1)));
    for (ModelMeshes* shared : meshes)
        for (ModelMeshes::Joint& joint : shared->joints)
            for (ModelMeshes::Solid& solid : joint.solids) {
                // With the world at 0, a first mesh with three instances begins at 1 and the next
                // at 4. Meshes are drawn from these numbers, so nothing may be added after this.
                solid.firstInstance = instances.size();
                instances.insert(instances.end(), solid.instances.begin(), solid.instances.end());
            }
}

void WorldDrawer::uploadInstances()
{
    if (!instanceBuffer)
        glGenBuffers(1, &instanceBuffer);
    glBindBuffer(GL_ARRAY_BUFFER, instanceBuffer);
    // Replaces the whole content, as the number of instances differs from picture to picture.
    glBufferData(GL_ARRAY_BUFFER, GLsizeiptr(instances.size() * sizeof(MeshInstance)), instances.data(),
                 GL_STREAM_DRAW);
}

// Without a GPU, this processor core works out where triangles are while the others paint those that it has
// handed over. So a picture goes to them in portions.
static void handOver()
{
    // On a GPU this does nothing.
    if (Device::get().isSoftware())
        glFlush();
}

void WorldDrawer::drawGround(EffectBatch& ground)
{
    // Its layers lie in one plane; the depth that they leave hides what is below.
    glEnable(GL_DEPTH_TEST);
    // Lets each layer paint over the one before although their depths are equal, and still writes
    // depth. GL_LESS would reject all but the first.
    glDepthFunc(GL_ALWAYS);
    WorldShaders::get().useSunlit(view);
    ground.draw();
    // The solids and the air rely on this comparison.
    glDepthFunc(GL_LESS);
    glDisable(GL_DEPTH_TEST);
}

void WorldDrawer::beginSolids() const
{
    glEnable(GL_DEPTH_TEST);
    glEnable(GL_CULL_FACE);
    // Solids are opaque and hide each other by depth, so they need no sorting.
    glDisable(GL_BLEND);
    glBindBuffer(GL_ARRAY_BUFFER, instanceBuffer);
    WorldShaders::get().useSolid(view);
}

void WorldDrawer::endSolids()
{
    glEnable(GL_BLEND);
    glDisable(GL_CULL_FACE);
    glDisable(GL_DEPTH_TEST);
}

void WorldDrawer::drawSolids(const Mesh* hills)
{
    beginSolids();
    WorldShaders& shaders = WorldShaders::get();
    constexpr size_t portion = 300;
    size_t drawn = 0;
    for (const ModelMeshes* shared : meshes) {
        shaders.setSurface({shared->soft, shared->grounded});
        for (const ModelMeshes::Joint& joint : shared->joints)
            for (const ModelMeshes::Solid& solid : joint.solids)
                if (!solid.instances.empty()) {
                    solid.mesh->draw(solid.firstInstance, solid.instances.size());
                    drawn += solid.instances.size();
                }
        // Checked between models only, so a model with many instances goes over as one portion.
        if (drawn > portion) {
            handOver();
            drawn = 0;
        }
    }
    if (hills) {
        shaders.setSurface({.soft = true});
        // Instance 0 is the world itself, so the hills stay where they were built.
        hills->draw(0, 1);
    }
    endSolids();
}

void WorldDrawer::drawAir()
{
    WorldShaders::get().useFlat(view);
    glEnable(GL_DEPTH_TEST);
    // Effects are hidden by solids but leave no depth, so one transparent shape doesn't cut a hole
    // into another.
    glDepthMask(GL_FALSE);
    air.draw();
    // Clearing obeys this mask too: left off, the next picture would keep the old depth.
    glDepthMask(GL_TRUE);
    glDisable(GL_DEPTH_TEST);
    // Drawn last and without a depth test, so that nothing covers them.
    bars.draw();
}

void WorldDrawer::draw(const Camera& camera, glm::ivec2 size)
{
    Scenery* shown = Scenery::current();
    // Both may be missing; then the default light serves, and ground, hills and clouds are left
    // out.
    Scenery::Picture* scenery = shown ? shown->picture() : nullptr;
    view = {camera.toClip(float(size.x) / float(size.y)), camera.object().worldPosition(),
            scenery ? shown->light() : WorldLight()};

    meshes.clear();
    shadows.begin(view);
    decals.clear();
    air.clear();
    bars.clear();
    const mat4& place = camera.object().toWorld();
    const auto addSolid = [this](const std::shared_ptr<const Model>& model, const mat4& at, Colour tint) {
        ModelMeshes& shared = ModelMeshes::of(model, 0);
        add(shared, at, shared.rest, tint);
    };
    // The painter writes straight into the two batches, while whole models take the way through
    // add, like figures do.
    EffectPainter painter({decals, air, addSolid}, place);
    // What is mostly in front comes first: pixels behind it needn't be lit.
    for (ModelView* figure : ModelView::all())
        orLeaveOut(*figure, [&] { collect(*figure, painter); });
    for (EffectView* effect : EffectView::all())
        orLeaveOut(*effect, [&] { collect(*effect, painter); });
    if (scenery) {
        collect(*scenery, shown->use);
        addClouds();
    }
    // The first two axes of the camera, its right and its up, let the bars face it.
    HealthBar::paintAll(bars, vec3(place[0]), vec3(place[1]));
    // Has to follow all collecting, and come before the upload, which sends what is joined here.
    collectInstances();
    uploadInstances();
    if (scenery)
        drawAll(&scenery->grounds[size_t(shown->use)], scenery->hills.get());
    else
        drawAll(nullptr, nullptr);
}

void WorldDrawer::drawAll(EffectBatch* ground, const Mesh* hills)
{
    glClearColor(view.light.haze.r, view.light.haze.g, view.light.haze.b, 1);
    // Depth is cleared even though decals ignore it, because ground and solids compare with it.
    glClear(GL_COLOR_BUFFER_BIT | GL_DEPTH_BUFFER_BIT | GL_STENCIL_BUFFER_BIT);
    // The world is left-handed: seen from outside, triangles run clockwise.
    glFrontFace(GL_CW);
    glEnable(GL_BLEND);
    // Colours here carry plain alpha, unlike the premultiplied ones of the interface, so each
    // drawer sets its own function.
    glBlendFunc(GL_SRC_ALPHA, GL_ONE_MINUS_SRC_ALPHA);

    if (ground)
        drawGround(*ground);
    WorldShaders::get().useFlat(view);
    // Decals and shadows are drawn without a depth test, so they must come before the solids that
    // stand on them.
    decals.draw();
    shadows.draw();
    // Lets other cores paint the ground while the solids are prepared.
    handOver();
    drawSolids(hills);
    drawAir();
    glBindVertexArray(0);
}

// A speck of each kind.
void WorldDrawer::rehearse()
{
    // Without a GPU, the driver compiles the solids' program again once they have come from several places.
    constexpr size_t places = 8;

    // With an identity matrix, positions are clip coordinates, so the specks land in view without
    // a camera.
    view = {mat4(1), vec3(0), WorldLight()};
    meshes.clear();
    // Equal instances suffice, since only the place in the buffer that a draw starts from matters.
    instances.assign(places, MeshInstance(mat4(1)));
    uploadInstances();
    shadows.begin(view);
    shadows.add(std::array{vec3(0), vec3(1, 0, 0), vec3(0, 0, 1)}, mat4(1));
    for (EffectBatch* batch : {&decals, &air, &bars})
        batch->disc(vec3(0), vec2(1), white, white);

    MeshBuilder box(1);
    box.add("box 1 1 1 0", "white", {{"white", white}}, mat4(1));
    const Mesh hill(box);
    // The decals also pose as ground and the box as hills, so the sunlit, flat and solid programs
    // are all used although no model was collected.
    drawAll(&decals, &hill);
    beginSolids();
    // Starts from each of the eight places in turn, to bring that second compilation forward.
    for (size_t first = 0; first < places; ++first)
        hill.draw(first, 1);
    endSolids();
    glBindVertexArray(0);
}

WorldDrawer& drawer()
{
    // Like the device never torn down.
    static WorldDrawer& drawer = *new WorldDrawer;
    return drawer;
}

} // namespace

void rehearseWorld()
{
    drawer().rehearse();
}

void drawWorld(glm::ivec2 size)
{
    // The viewport is set here for both ways out; the caller has bound the framebuffer.
    glViewport(0, 0, size.x, size.y);
    if (const Camera* camera = Camera::main()) {
        drawer().draw(*camera, size);
        return;
    }
    // Without a camera the picture is plain black, so nothing of an earlier one shows through.
    glClearColor(0, 0, 0, 1);
    glClear(GL_COLOR_BUFFER_BIT | GL_DEPTH_BUFFER_BIT | GL_STENCIL_BUFFER_BIT);
}

} // namespace engine
