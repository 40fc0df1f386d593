/*
 * Hands out copies of templates and takes them back by switching them off, so that the next spawn
 * can reuse them. Each copy carries a Pooled component, whose lease exists from HandOut to Unspawn
 * and tells whether the copy is in use. The pools hold only handles, so a copy may be destroyed by
 * others at any time.
 */
#include "game/app/core/PoolManager.h"

#include "engine/assets/Assets.h"

// What makes a copy a pooled one.
class Pooled : public Component
{
public:
    // Empty while the copy is returned. Destroying it ends the scheduled calls that name it as
    // their owner.
    std::unique_ptr<Lease> lease;
};

Object& PoolManager::Spawn(const Template& prefab)
{
    Pool& pool = m_pools[prefab.name];
    if (!pool.parentPos)
        pool.parentPos = &Object::create(prefab.name);
    return HandOut(pool.copies, prefab, *pool.parentPos);
}

Object& PoolManager::panrtSpawn(const Template& prefab, Object& parent)
{
    return HandOut(m_pools[prefab.name].elsewhere, prefab, parent);
}

Object& PoolManager::HandOut(Copies& copies, const Template& prefab, Object& parent)
{
    std::erase_if(copies, [](const auto& copy) { return !copy; });
    // A copy under another parent isn't reused, even when it is switched off: panrtSpawn promises
    // the caller's parent, and all its parents share one list.
    const auto isFree = [&](const auto& copy) { return !copy->isActiveSelf() && copy->parent() == &parent; };
    const auto newestFree = std::find_if(copies.rbegin(), copies.rend(), isFree);

    Object* object = newestFree != copies.rend() ? newestFree->get() : nullptr;
    if (!object) {
        object = &prefab.instantiate(&parent);
        object->add<Pooled>();
        copies.push_back(object);
    }
    // The lease is made before the message, so that whoever handles "OnSpawn" can already ask
    // LeaseOf for it.
    object->component<Pooled>()->lease = std::make_unique<Lease>();
    object->setActive(true);
    object->send("OnSpawn");
    return *object;
}

void PoolManager::Unspawn(Object& object)
{
    auto* pooled = object.component<Pooled>();
    if (!pooled || !pooled->lease)
        return;
    // Sent while the copy is still active and its lease still valid; only then do the lease and
    // its calls end.
    object.send("OnUnSpawn");
    pooled->lease.reset();
    object.setActive(false);
}

void PoolManager::UnspawnAll()
{
    // Returning one may return or hand out others.
    Copies all;
    for (const auto& [name, pool] : m_pools) {
        all.insert(all.end(), pool.copies.begin(), pool.copies.end());
        all.insert(all.end(), pool.elsewhere.begin(), pool.elsewhere.end());
    }
    // A copy may be destroyed or returned while others are being returned: the empty handle is
    // skipped here, and Unspawn ignores one without a lease.
    for (const auto& copy : all)
        if (copy)
            Unspawn(*copy);
}

bool PoolManager::IsCopy(const Object& object)
{
    return object.component<Pooled>() != nullptr;
}

const Lease& PoolManager::LeaseOf(const Object& object)
{
    const auto* pooled = object.component<Pooled>();
    if (!pooled || !pooled->lease)
        throw std::runtime_error(object.path() + " is not handed out");
    return *pooled->lease;
}
