#include "game/army/hits/AnimationEvent.h"

#include "game/army/Fighter.h"
#include "game/army/kinds/FighterType.h"

void AnimationEvent::onMessage(std::string_view event)
{
    // Both sides' clips name the same moments.
    static const std::map<std::string_view, void (*)(Fighter&)> moments = {
        {"Shout", [](Fighter& fighter) { fighter.GetPlayType().EventGamePlay(); }},
        {"ShoutMonter", [](Fighter& fighter) { fighter.GetPlayType().EventGamePlay(); }},
        {"NewShout", [](Fighter& fighter) { fighter.GetPlayType().EventEnd(); }},
        {"NewMonterShout", [](Fighter& fighter) { fighter.GetPlayType().EventEnd(); }},
        {"MonterAttackEnd", [](Fighter& fighter) { fighter.GetPlayType().EventAttackEnd(); }},
        {"EventStart", [](Fighter& fighter) { fighter.GetPlayType().StartEvent(); }},
        {"PlayMonterJitui", [](Fighter& fighter) { fighter.GetPlayType().JifeiTui(); }},
        {"PlayMontrDead", [](Fighter& fighter) { fighter.PlayDead(); }},
    };
    const auto moment = moments.find(event);
    if (fighter && moment != moments.end())
        moment->second(*fighter);
    // A bow's clip serves both sides and so tells its moment twice.
    if (AttackCall && event == "Shout")
        AttackCall();
}
