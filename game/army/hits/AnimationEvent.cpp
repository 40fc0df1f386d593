/*
 * Routes the named events of an animation clip to game code. A name first passes a filter by side,
 * then a table picks the method to call on the fighter, and last AttackCall may let a bow shoot.
 */
#include "game/army/hits/AnimationEvent.h"

#include "game/army/Army.h"
#include "game/army/Fighter.h"
#include "game/army/kinds/FighterType.h"

void AnimationEvent::onMessage(std::string_view event)
{
    // The two sides have their own names for a blow and its end, and a clip that serves both tells both.
    const bool isMonster = fighter && !fighter->army.side.isPlayer;
    // A clip with both Shout and ShoutMonter thus strikes once: a monster drops the first, a
    // player's fighter the second. Without a fighter the player's names hold, so a bow still hears
    // Shout.
    if (isMonster ? event == "Shout" || event == "NewShout"
                  : event == "ShoutMonter" || event == "NewMonterShout")
        return;

    static const std::map<std::string_view, void (*)(Fighter&)> moments = {
        {"EventStart", [](Fighter& fighter) { fighter.GetPlayType().StartEvent(); }},
        {"Shout", [](Fighter& fighter) { fighter.GetPlayType().EventGamePlay(); }},
        {"ShoutMonter", [](Fighter& fighter) { fighter.GetPlayType().EventGamePlay(); }},
        {"NewShout", [](Fighter& fighter) { fighter.GetPlayType().EventEnd(); }},
        {"NewMonterShout", [](Fighter& fighter) { fighter.GetPlayType().EventEnd(); }},
        {"MonterAttackEnd", [](Fighter& fighter) { fighter.GetPlayType().EventAttackEnd(); }},
        {"PlayMonterJitui", [](Fighter& fighter) { fighter.GetPlayType().JifeiTui(); }},
        {"PlayMontrDead", [](Fighter& fighter) { fighter.PlayDead(); }},
    };
    const auto moment = moments.find(event);
    if (fighter && moment != moments.end())
        moment->second(*fighter);
    if (AttackCall && (event == "Shout" || event == "AnimtorFir"))
        AttackCall();
}
