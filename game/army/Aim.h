#pragma once

#include "engine/core/Handle.h"

// Whom a fighter is after, or which field a miner works. Targets know how many there are, so that an army
// spreads over them.
template <class Target> class Aim
{
public:
    Aim() = default;
    Aim(const Aim&) = delete;
    ~Aim() { take(nullptr); }

    Aim& operator=(Target* next)
    {
        take(next);
        return *this;
    }

    // Nothing once the target is gone.
    Target* get() const { return target.get(); }
    Target* operator->() const { return get(); }
    explicit operator bool() const { return get(); }

private:
    void take(Target* next)
    {
        if (target)
            --target->pursuers;
        target = next;
        if (target)
            ++target->pursuers;
    }

    engine::Handle<Target> target;
};
