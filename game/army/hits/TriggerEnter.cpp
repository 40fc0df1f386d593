#include "game/army/hits/TriggerEnter.h"

#include "engine/field/Contact.h"
#include "game/army/Army.h"
#include "game/army/BattleTarget.h"
#include "game/army/Fighter.h"
#include "game/army/hits/Shot.h"

namespace {

// Who is hurt by what bears that tag.
struct Danger
{
    const char* tag;
    bool hurtsPlayer;
    // Buildings, too.
    bool breaksWalls;
    // Flies on through whom it hits and pushes them back, or ends there.
    bool sweeps;
    // Of the whole health of whom it hits, in place of its attack.
    float share = 0;
};

constexpr Danger dangers[] = {
    {"playBow", false, true, false},       {"monterBow", true, true, false},
    {"playjianta", false, false, false},   {"monterjianta", true, false, false},
    {"playJian", false, false, true},      {"monterJian", true, false, true},
    {"gongnu", false, false, false, 0.5f},
};

} // namespace

void TriggerEnter::wake()
{
    object().get<Contact>("").onEnter = [this](Contact& other) { OnEnter(other); };
}

void TriggerEnter::OnEnter(Contact& other)
{
    const Handle<BattleTarget> target = owner;
    auto* const shot = other.object().component<Shot>();
    const auto danger = std::ranges::find(dangers, other.object().tag, &Danger::tag);
    if (!target || !shot || shot->isLanded || danger == std::end(dangers) ||
        danger->hurtsPlayer != target->army.side.isPlayer || !target->IsAlive())
        return;
    auto* const fighter = dynamic_cast<Fighter*>(target.get());
    if (!fighter && !danger->breaksWalls)
        return;

    // Who is hit may end the shot's battle.
    const auto shooter = shot->shooter;
    const float attack = shot->attack;
    const vec3 away = target->GetPos() - other.object().worldPosition();
    if (!danger->sweeps)
        shot->End();
    if (danger->share > 0)
        return fighter->ZhaDanBlood(fighter->MaxHp * danger->share);
    target->Blood(attack, shooter.get());
    if (danger->sweeps && target)
        fighter->Knock(away, false);
}
