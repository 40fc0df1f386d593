#pragma once

#include <map>
#include <string>
#include <vector>

#include "game/app/core/Single.h"

namespace engine {
class Object;
class Template;
} // namespace engine

// The time from one spawn of a pooled object to its return. Calls that belong to this user of the object name
// its lease as their owner, and so never reach the next one.
struct Lease : engine::Tracked
{
};

// Keeps copies of templates for those who need many, briefly: troops, arrows, numbers. A copy gets the
// message "OnSpawn" after it is handed out and "OnUnSpawn" before it is returned.
class PoolManager : public Single<PoolManager>
{
public:
    engine::Object& Spawn(const engine::Template& prefab);
    // The same below a parent of the caller's choice.
    engine::Object& panrtSpawn(const engine::Template& prefab, engine::Object& parent);

    // Ignores objects that are no copies or that were returned already.
    void Unspawn(engine::Object& object);
    void UnspawnAll();
    // Forgets all pools; their copies stay in the scene.
    void Clear() { m_pools.clear(); }

    static bool IsCopy(const engine::Object& object);
    // Of a copy that is handed out.
    static const Lease& LeaseOf(const engine::Object& object);

private:
    using Copies = std::vector<engine::Handle<engine::Object>>;

    engine::Object& HandOut(Copies& copies, const engine::Template& prefab, engine::Object& parent);

    struct Pool
    {
        engine::Handle<engine::Object> parentPos;
        Copies copies;
        Copies elsewhere;
    };
    // By the template's name.
    std::map<std::string, Pool> m_pools;
};
