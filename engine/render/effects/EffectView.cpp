/*
 * Ties a shared effect plan to a moment of scaled time and a random seed, and keeps a list of the
 * living views for whoever paints them. Showing an effect and switching its object on both restart
 * it through the same method.
 */
#include "engine/render/effects/EffectView.h"

#include "engine/assets/Attributes.h"
#include "engine/core/Clock.h"
#include "engine/core/Log.h"
#include "engine/core/Random.h"

namespace engine {

static std::vector<EffectView*> views;

EffectView::EffectView()
{
    views.push_back(this);
}

EffectView::~EffectView()
{
    std::erase(views, this);
}

const std::vector<EffectView*>& EffectView::all()
{
    return views;
}

void EffectView::show(const std::string& effect, const std::string& look)
{
    // Comes first because it may throw: the look and the start then stay as they were.
    shown = EffectPlan::named(effect);
    worn = look;
    activated();
}

void EffectView::activated()
{
    start = Clock::get().scaled();
    dice = Random::decoration().range(0, 1 << 16);
}

float EffectView::seconds() const
{
    // Subtracted as doubles, so that a long run does not make the small difference coarse.
    return float(Clock::get().scaled() - start);
}

void EffectView::read(const pugi::xml_node& node)
{
    // A damaged effect is missing, and the rest of its object works.
    log::guarded("effect", [&] { show(attribute::text(node, "of"), attribute::text(node, "look")); });
}

} // namespace engine
