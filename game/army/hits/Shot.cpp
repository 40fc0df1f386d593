/*
 * Takes shots from the pool, ages them and gives them back. Fire spawns a copy and Leave resets
 * what its last flight left behind before the subclass aims it in Launch. From then on update
 * calls Fly until the shot sinks to the ground, calls Land once, and ends it when its life is
 * over.
 */
#include "game/army/hits/Shot.h"

#include "engine/assets/Attributes.h"
#include "game/app/core/PoolManager.h"
#include "game/army/Fighter.h"
#include "game/army/stage/Battle.h"
#include "game/army/stage/BattlePrefab.h"

static constexpr float secondsOnGround = 0.5f;

void Shot::read(const pugi::xml_node& node)
{
    life = attribute::number(node, "life", life);
}

void Shot::Fire(const std::string& prefab, vec3 from, vec3 to, float attack, std::shared_ptr<Fighter> shooter)
{
    // Taken before the shooter is moved from below. The shot must own him before Leave, as Launch
    // may ask for Shooter().
    const Army& army = shooter->army;
    auto& shot = spawnPrefab(prefab, from).get<Shot>("");
    shot.shooter = std::move(shooter);
    shot.Leave(from, to, attack, army);
}

void Shot::Fire(const std::string& prefab, vec3 from, vec3 to, float attack, const Army& army)
{
    spawnPrefab(prefab, from).get<Shot>("").Leave(from, to, attack, army);
}

void Shot::Leave(vec3 from, vec3 to, float attack, const Army& army)
{
    this->attack = attack;
    battle = &army.battle;
    muster = &army.Muster();
    isLanded = false;
    age = 0;
    if (Object* const trail = object().find("trail"))
        trail->setActive(true);
    Launch(from, to);
}

void Shot::End()
{
    shooter = nullptr;
    PoolManager::Instance().Unspawn(object());
}

void Shot::update(float SecTime)
{
    // Comes first: with the muster gone the shot ends before the battle is touched.
    if (!muster)
        return End();
    if (battle->isFrozen)
        return;
    age += SecTime;
    if (age >= life)
        return End();
    if (isLanded)
        return;
    Fly(SecTime);
    if (object().worldPosition().y > 0)
        return;
    isLanded = true;
    if (Object* const trail = object().find("trail"))
        trail->setActive(false);
    // Jumps ahead so that at most half a second is left. With a life of 3, a shot that lands at 1
    // second goes on at 2.5; one that lands at 2.8 keeps its age.
    age = std::max(age, life - secondsOnGround);
    Land();
}
