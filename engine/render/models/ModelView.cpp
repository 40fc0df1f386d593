/*
 * Keeps which model and look a figure shows, and works out its tint and joint places whenever it
 * is drawn. The places follow the clip of the nearest animator, and a change of clip is blended
 * from the last drawn pose. Living views enter themselves in a common list, which all() hands out.
 */
#include "engine/render/models/ModelView.h"

#include <stdexcept>

#include "engine/anim/Animator.h"
#include "engine/assets/Attributes.h"
#include "engine/core/Log.h"
#include "engine/core/Random.h"
#include "engine/scene/Object.h"

namespace engine {

namespace {

std::vector<ModelView*> views;

constexpr double flashSeconds = 0.14;
constexpr double restSeconds = 0.16;

} // namespace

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
    // The look is checked before anything changes, so a failed call leaves the old figure in
    // place.
    const int found = model->look(look);
    if (found < 0)
        throw std::runtime_error("model " + model->name + " has no look \"" + std::string(look) + "\"");
    shown = std::move(model);
    worn = found;
    // Forgetting the clip keeps the next one from being blended with a pose of the former figure.
    drawnClip = nullptr;
}

void ModelView::wear(std::string_view look)
{
    if (shown)
        show(shown, look);
}

const Palette& ModelView::colours() const
{
    static const Palette none;
    return shown ? shown->looks[size_t(worn)].colours : none;
}

void ModelView::flash(float wanted)
{
    const double now = Clock::get().scaled();
    // Blows within 0.3 seconds of the last accepted one are ignored, so the flash can fade and
    // pause in between.
    if (now - flashed < flashSeconds + restSeconds)
        return;
    flashed = now;
    paleness = wanted;
}

Colour ModelView::tint() const
{
    // The white fades evenly: 0.07 seconds after a flash of 0.8 its alpha is 0.4.
    const double share = (Clock::get().scaled() - flashed) / flashSeconds;
    return share < 1 ? Colour(1, 1, 1, paleness * (1 - float(share))) : veil;
}

const Animator* ModelView::animator() const
{
    for (const Object* at = &object(); at; at = at->parent())
        if (const Animator* found = at->component<Animator>())
            return found;
    return nullptr;
}

std::vector<mat4> ModelView::drawnPlaces()
{
    constexpr double softening = 0.1;
    const double now = Clock::get().scaled();
    const Animator* player = animator();
    const Clip* clip = player ? player->clip() : nullptr;

    float seconds = player ? player->clipTime() : 0;
    // Clips with events keep the animator's time, so the picture agrees with them. Otherwise an
    // offset of 0.25 in a clip of 2 seconds turns 1.8 into 0.3.
    if (clip && clip->loops && clip->events.empty())
        seconds = std::fmod(seconds + outOfStep * clip->seconds, clip->seconds);

    if (clip != drawnClip) {
        // A figure that wasn't drawn just now has no pose worth blending from and starts the clip
        // at once.
        const bool wasSeen = drawnClip && now - lastDrawn < softening;
        poseBefore = wasSeen ? std::move(drawnPose) : Pose();
        clipStart = now;
        drawnClip = clip;
    }
    drawnPose = shown->pose(clip, seconds);
    if (!poseBefore.empty() && now - clipStart < softening)
        drawnPose = blend(poseBefore, drawnPose, float((now - clipStart) / softening));
    // Set last, because the test above needs the time of the previous drawing.
    lastDrawn = now;
    return shown->places(drawnPose, worn);
}

void ModelView::read(const pugi::xml_node& node)
{
    // A damaged figure is invisible, and the rest of its object works.
    log::guarded("figure",
                 [&] { show(Model::named(attribute::text(node, "of")), attribute::text(node, "look")); });
}

} // namespace engine
