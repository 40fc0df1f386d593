/*
 * Turns a ground set's name into things to draw, in two lazy steps: plan() reads the text on first
 * use, and picture() builds meshes and painted grounds from that plan. show() drops both results,
 * so the next call starts over from the new name. Living sceneries register in one shared list,
 * from which current() takes the first that has a set and is switched on.
 */
#include "engine/render/scenery/Scenery.h"

#include "engine/assets/Attributes.h"
#include "engine/core/Log.h"
#include "engine/render/Quality.h"
#include "engine/render/models/MeshBuilder.h"
#include "engine/render/scenery/SceneryGround.h"
#include "engine/scene/Object.h"

namespace engine {

static std::vector<Scenery*> sceneries;

Scenery::Scenery()
{
    sceneries.push_back(this);
}

Scenery::~Scenery()
{
    std::erase(sceneries, this);
}

Scenery* Scenery::current()
{
    for (Scenery* scenery : sceneries)
        if (!scenery->set.empty() && scenery->isEnabled() && scenery->object().isActive())
            return scenery;
    return nullptr;
}

void Scenery::show(const std::string& name)
{
    set = name;
    known.reset();
    drawn.reset();
}

const SceneryPlan& Scenery::plan()
{
    // If reading throws, nothing is kept, and the next call tries again. Faults of single things
    // don't throw; they are logged once per reading.
    if (!known) {
        known = std::make_unique<SceneryPlan>(set);
        for (const Fault& fault : known->missing)
            log::error(set + ": " + fault.what());
    }
    return *known;
}

WorldLight Scenery::light()
{
    WorldLight own = plan().light;
    own.haze = haze.value_or(own.haze);
    return own;
}

void Scenery::read(const pugi::xml_node& node)
{
    show(attribute::text(node, "of"));
}

Scenery::Picture* Scenery::picture()
{
    if (drawn && drawn->sides == Quality::get().sides)
        return drawn.get();
    drawn.reset();
    // A failure clears the name, so current() passes over this scenery until a set is named again,
    // instead of it being built anew for every picture.
    if (!log::guarded("ground", [this] { drawn = std::make_unique<Picture>(plan()); }))
        set.clear();
    return drawn.get();
}

static std::unique_ptr<Mesh> buildHills(const SceneryPlan& plan)
{
    // So large that their sides would show.
    MeshBuilder builder(Quality::get().sides * 2);
    Palette palette = plan.palettes[0];
    palette["hill"] = glm::mix(palette.at("hill"), Colour(plan.light.haze, 0), 0.25f);
    for (const SceneryPlan::Hill& hill : plan.hills) {
        // With a height of 6, the ball's centre lies at -1.5 and its full height is 15, so its top
        // comes to 6, just as Hill::heightAt() has it.
        const vec3 at(hill.centre.x, -SceneryPlan::Hill::sunk, hill.centre.y);
        const vec3 size(hill.size.x, (hill.size.y + SceneryPlan::Hill::sunk) * 2, hill.size.z);
        builder.add("ball 1 1 1", "hill", palette, glm::scale(glm::translate(mat4(1), at), size));
    }
    return builder.indices.empty() ? nullptr : std::make_unique<Mesh>(builder);
}

Scenery::Picture::Picture(const SceneryPlan& plan) : hills(buildHills(plan)), sides(Quality::get().sides)
{
    std::map<std::tuple<const Model*, int, size_t, bool>, Group*> known;
    for (const SceneryPlan::Thing& thing : plan.things) {
        // The entry exists before its group is built. If building fails it stays null, so later
        // things of that kind are skipped without another try.
        const auto [entry, isNew] =
            known.try_emplace({thing.model.get(), thing.look, thing.palette, thing.isOfCamp}, nullptr);
        Group*& group = entry->second;
        // What can't be built is missing, and the rest stands.
        if (isNew)
            log::guarded(thing.model->name.c_str(), [&] {
                groups.push_back(std::make_unique<Group>(
                    Group{ModelMeshes(*thing.model, thing.look, plan.palettes[thing.palette]),
                          {},
                          thing.isOfCamp}));
                group = groups.back().get();
                group->meshes.grounded = false;
            });
        if (group)
            group->places.push_back(thing.place);
    }

    for (const SceneryUse use : {SceneryUse::Camp, SceneryUse::Battle, SceneryUse::Mining}) {
        EffectBatch& ground = grounds[size_t(use)];
        paintGround(ground, plan, use);
        // heightAt() gives exactly 0 off the hills, so the comparison with 0 leaves out what
        // stands on one. The length of the first column is the thing's scale.
        for (const auto& group : groups)
            for (const mat4& place : group->places)
                if (group->standsIn(use) && place[3].y == 0)
                    ground.softShadow(vec3(place[3]), group->meshes.foot * glm::length(vec3(place[0])));
    }
}

} // namespace engine
