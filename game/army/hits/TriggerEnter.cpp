#include "game/army/hits/TriggerEnter.h"

#include "engine/field/Contact.h"
#include "game/app/core/GameAudio.h"
#include "game/army/Army.h"
#include "game/army/BattleTarget.h"
#include "game/army/Fighter.h"
#include "game/army/buildings/GuardTowerBase.h"
#include "game/army/hits/Shot.h"
#include "game/army/stage/BattlePrefab.h"

namespace {

constexpr vec3 sparksPlace(0, 0.25f, 0);
constexpr float sparkSeconds = 0.2f;
// Of his whole health.
constexpr float cartBoltsHarm = 0.5f;

enum class Kind
{
    // The only one that hurts buildings too.
    Arrow,
    // A tower's bolt, or one arrow of a volley.
    Dart,
    // Flies on through whom it hits, and pushes them back.
    Blade,
    CartBolt,
};

// Who is hurt by what bears that tag, and how.
struct Danger
{
    const char* tag;
    bool hurtsPlayer;
    Kind kind;
};

constexpr Danger dangers[] = {
    {"playBow", false, Kind::Arrow},   {"monterBow", true, Kind::Arrow},   //
    {"playjianta", false, Kind::Dart}, {"monterjianta", true, Kind::Dart}, //
    {"lizi", false, Kind::Dart},       {"monterLizi", true, Kind::Dart},   //
    {"playJian", false, Kind::Blade},  {"monterJian", true, Kind::Blade},  //
    {"gongnu", false, Kind::CartBolt},
};

void showArrowsHit(const BattleTarget& target, vec3 place)
{
    if (dynamic_cast<const Fighter*>(&target))
        spawnPrefab("eff", target.GetPos() + sparksPlace, sparkSeconds);
    else if (&target == target.army.headquarters.get())
        GameAudio::PlayAudio("soure_jizhong", place, 1);
}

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
    if (!target || !shot || shot->IsEnd() || danger == std::end(dangers) ||
        danger->hurtsPlayer != target->army.side.isPlayer || !target->IsAlive())
        return;
    auto* const fighter = dynamic_cast<Fighter*>(target.get());
    if (!fighter && danger->kind != Kind::Arrow)
        return;

    // Who is hit may end the shot's battle.
    const auto shooter = shot->Shooter();
    const float attack = shot->Attack();
    const vec3 place = other.object().worldPosition();
    if (danger->kind != Kind::Blade)
        shot->End();
    if (danger->kind == Kind::CartBolt)
        return fighter->ZhaDanBlood(fighter->MaxHp * cartBoltsHarm);
    if (danger->kind == Kind::Arrow)
        showArrowsHit(*target, place);
    target->Blood(attack, shooter.get());
    if (danger->kind == Kind::Blade && target)
        fighter->Knock(fighter->GetPos() - place, Blow::Push);
}
