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

Shot& Shot::Fire(const std::string& prefab, vec3 from, vec3 to, float attack,
                 std::shared_ptr<Fighter> shooter)
{
    Shot& shot = Fire(prefab, from, to, attack, shooter->army);
    shot.shooter = std::move(shooter);
    return shot;
}

Shot& Shot::Fire(const std::string& prefab, vec3 from, vec3 to, float attack, const Army& army)
{
    auto& shot = spawnPrefab(prefab, from).get<Shot>("");
    shot.attack = attack;
    shot.battle = &army.battle;
    shot.muster = &army.Muster();
    shot.isLanded = false;
    if (Object* const trail = shot.object().find("trail"))
        trail->setActive(true);
    shot.age = 0;
    shot.Launch(from, to);
    return shot;
}

void Shot::End()
{
    shooter = nullptr;
    PoolManager::Instance().Unspawn(object());
}

void Shot::update(float SecTime)
{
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
    age = std::max(age, life - secondsOnGround);
    Land();
}
