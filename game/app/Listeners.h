#pragma once

#include <functional>
#include <vector>

#include "engine/core/Handle.h"

// Everybody who wants to hear that something has happened, in the order in which they came.
template <class... Args> class Listeners
{
public:
    // With an owner it listens only for as long as that lives.
    void Add(std::function<void(Args...)> listener, const engine::Tracked* owner = nullptr)
    {
        std::erase_if(all, [](const Entry& entry) { return entry.IsGone(); });
        all.push_back({std::move(listener), owner, owner != nullptr});
    }

    void Tell(Args... args) const
    {
        for (const Entry& entry : all)
            if (!entry.IsGone())
                entry.listener(args...);
    }

private:
    struct Entry
    {
        std::function<void(Args...)> listener;
        engine::Handle<const engine::Tracked> owner;
        bool isOwned;

        bool IsGone() const { return isOwned && !owner; }
    };

    std::vector<Entry> all;
};
