/*
 * Holds the model and look that an object shows and works out where its joints are. Every view
 * enters itself into one list of pointers, without ownership, and leaves it when destroyed. show
 * has to come before the methods that ask for joints. drawnPlaces remembers the last pose and
 * clip, so that a change of clip is blended over several calls.
 */
#include "engine/render/ModelView.h"

#include <stdexcept>

#include "engine/assets/Attributes.h"
#include "engine/core/Random.h"
#include "engine/scene/Object.h"

namespace engine {

static std::vector<ModelView*> views;

ModelView::ModelView() : outOfStep(Random::decoration().range(0.0f, 1.0f))
{
    views.push_back(this);
}

ModelView::~ModelView()
{
    std::erase(views, this);
}

const std::vector<ModelView*>& ModelView::all()
{
    return views;
}

void ModelView::show(std::shared_ptr<const Model> model, std::string_view look)
{
    // Looked up before anything changes, so a failure leaves the former model shown.
    const int found = model->look(look);
    if (found < 0)
        throw std::runtime_error("model " + model->name + " has no look \"" + std::string(look) + "\"");
    shown = std::move(model);
    worn = found;
    // Hidden joints and the last pose go by the joint numbers of the former model, so neither may
    // outlive it.
    hidden.clear();
    drawnClip = nullptr;
}

static int jointNamed(const Model& model, std::string_view name)
{
    const int joint = model.joint(name);
    if (joint < 0)
        throw std::runtime_error("model " + model.name + " has no joint \"" + std::string(name) + "\"");
    return joint;
}

void ModelView::setHidden(const std::string& joint, bool on)
{
    if (on)
        hidden.insert(jointNamed(*shown, joint));
    else
        hidden.erase(jointNamed(*shown, joint));
}

bool ModelView::isHidden(int joint) const
{
    // Hiding a joint hides all that hangs from it; a negative parent ends the walk.
    for (; joint >= 0; joint = shown->joints[size_t(joint)].parent)
        if (hidden.contains(joint))
            return true;
    return false;
}

const Animator* ModelView::animator() const
{
    // The nearest one counts, beginning with the object itself, so a part can follow the animator
    // of its owner.
    for (const Object* at = &object(); at; at = at->parent())
        if (const Animator* found = at->component<Animator>())
            return found;
    return nullptr;
}

// Uses the animator's own time, without the shift and the blend of drawnPlaces, and leaves their
// state alone.
mat4 ModelView::jointPlace(std::string_view name) const
{
    const Animator* player = animator();
    const Pose pose = shown->pose(player ? player->clip() : nullptr, player ? player->clipTime() : 0);
    return object().toWorld() * shown->places(pose, worn)[size_t(jointNamed(*shown, name))];
}

std::vector<mat4> ModelView::drawnPlaces()
{
    constexpr double softening = 0.1;
    const double now = Clock::get().scaled();
    const Animator* player = animator();
    const Clip* clip = player ? player->clip() : nullptr;

    float seconds = player ? player->clipTime() : 0;
    // Keeps figures with the same loop from moving in unison: with outOfStep 0.25, a clip of 2
    // seconds at 1.8 shows 0.3. Clips with events keep their exact time.
    if (clip && clip->loops && clip->events.empty())
        seconds = std::fmod(seconds + outOfStep * clip->seconds, clip->seconds);

    if (clip != drawnClip) {
        // Only a figure drawn within the last 0.1 seconds blends; another starts in the new pose
        // at once. The pose taken over may itself be half blended, so a quick second change
        // doesn't jump either.
        const bool wasSeen = drawnClip && now - lastDrawn < softening;
        poseBefore = wasSeen ? std::move(drawnPose) : Pose();
        clipStart = now;
        drawnClip = clip;
    }
    drawnPose = shown->pose(clip, seconds);
    // The weight of the new pose grows evenly: 0.05 seconds after the change it is 0.5.
    if (!poseBefore.empty() && now - clipStart < softening)
        drawnPose = blend(poseBefore, drawnPose, float((now - clipStart) / softening));
    lastDrawn = now;
    return shown->places(drawnPose, worn);
}

void ModelView::read(const pugi::xml_node& node)
{
    show(Model::named(attribute::text(node, "of")), attribute::text(node, "look"));
}

} // namespace engine
