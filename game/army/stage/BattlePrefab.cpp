/*
 * Finds battle templates by name, looking under single/prefab first and then in a loaded bundle,
 * and places pooled copies of them on the field.
 */
#include "game/army/stage/BattlePrefab.h"

#include "game/app/core/CoroutineHelper.h"
#include "game/app/core/PoolManager.h"
#include "game/app/panels/ABManagerDepend.h"

std::shared_ptr<const Template> battlePrefab(const std::string& name)
{
    ABManagerDepend& bundles = ABManagerDepend::Instance();
    auto prefab = bundles.GetResource<Template>("single/prefab/" + name, name);
    if (!prefab)
        prefab = bundles.GetResource<Template>(bundles.LoadAssetBundle("prefab/" + name, false), name);
    if (!prefab)
        throw std::runtime_error("There is no prefab " + name);
    return prefab;
}

Object& spawnPrefab(const std::string& name, vec3 place, float seconds)
{
    PoolManager& pool = PoolManager::Instance();
    Object& object = pool.Spawn(*battlePrefab(name));
    object.setWorldPosition(place);
    // Tied to the lease, so a copy that went back early isn't returned again while somebody else
    // uses it.
    if (seconds > 0)
        CoroutineHelper::DelayRunByTime(
            seconds, [&pool, &object] { pool.Unspawn(object); }, &PoolManager::LeaseOf(object));
    return object;
}
