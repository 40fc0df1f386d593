#pragma once

#include <memory>
#include <string>

#include "engine/render/effects/EffectPlan.h"
#include "engine/scene/Component.h"

namespace engine {

// Shows an effect at the place of its object, from its beginning each time the object is switched on.
class EffectView : public Component
{
public:
    EffectView();
    ~EffectView() override;

    // The look is a side: "player" or "enemy".
    void show(const std::string& effect, const std::string& look = {});

    const EffectPlan* plan() const { return shown.get(); }
    const std::string& look() const { return worn; }
    // Since its beginning, in scaled time.
    float seconds() const;
    // Makes it differ from others of its kind.
    int seed() const { return dice; }

    void read(const pugi::xml_node& node) override;
    void activated() override;

    static const std::vector<EffectView*>& all();

private:
    std::shared_ptr<const EffectPlan> shown;
    std::string worn;
    double start = 0;
    int dice = 0;
};

} // namespace engine
