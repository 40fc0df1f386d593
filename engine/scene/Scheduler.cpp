/*
 * Holds delayed calls and waiting routines in one list and works through it in step(). Entries
 * join at the back through add(), and cancelling only marks them as ended; the list shrinks
 * nowhere but at the end of step(), so calls may add and cancel while it runs. Both kinds go
 * through isDue() and part in run(): a call fires its function, a routine is resumed until its
 * next wait.
 */
#include "engine/scene/Scheduler.h"

#include "engine/core/Clock.h"
#include "engine/core/Log.h"
#include "engine/scene/Component.h"
#include "engine/scene/Object.h"

namespace engine {

// Sums of 1/60 s miss a round number by a hair; a call must not come a whole tick late for that.
static constexpr double tolerance = 1e-5;

struct Scheduler::Entry
{
    int id = 0;
    int64_t registeredIn = 0;
    bool ended = false;

    // An empty handle alone couldn't tell a call without an owner from one whose owner is gone.
    bool hasOwner = false;
    Handle<const Tracked> owner;

    std::function<void()> call;
    double due = 0;
    float interval = 0;
    int timesLeft = 1;
    int ticksLeft = 0;

    std::optional<Routine> routine;
    Handle<Behaviour> host;
    int hostWasOff = 0;
};

Wait seconds(float seconds)
{
    return {Clock::get().scaled() + seconds};
}

Scheduler& Scheduler::get()
{
    static Scheduler scheduler;
    return scheduler;
}

int Scheduler::add(std::shared_ptr<Entry> entry)
{
    entry->id = ++lastId;
    entry->registeredIn = Clock::get().frame();
    entries.push_back(std::move(entry));
    return lastId;
}

int Scheduler::after(float seconds, std::function<void()> call, const Tracked* owner)
{
    return every(seconds, 1, std::move(call), owner);
}

int Scheduler::every(float seconds, int times, std::function<void()> call, const Tracked* owner)
{
    auto entry = std::make_shared<Entry>();
    entry->call = std::move(call);
    entry->hasOwner = owner != nullptr;
    entry->owner = owner;
    entry->interval = seconds;
    entry->due = Clock::get().scaled() + seconds;
    entry->timesLeft = times;
    entry->ended = times <= 0;
    return add(std::move(entry));
}

int Scheduler::afterTicks(int count, std::function<void()> call, const Tracked* owner)
{
    if (count <= 0) {
        log::guarded("delayed call", call);
        // The id is used up without an entry, so cancelling it later finds nothing.
        return ++lastId;
    }

    const int id = every(0, 1, std::move(call), owner);
    // add() has just put the entry at the back. Registered in tick 10 with a count of 2, it is
    // passed over in 10, counts down to 1 in 11 and runs in 12.
    entries.back()->ticksLeft = count;
    entries.back()->due = 0;
    return id;
}

void Scheduler::cancel(int id)
{
    for (const auto& entry : entries)
        if (entry->id == id)
            entry->ended = true;
}

void Scheduler::cancelOwnedBy(const Tracked& owner)
{
    for (const auto& entry : entries)
        if (entry->hasOwner && entry->owner == &owner)
            entry->ended = true;
}

void Scheduler::cancelCalls()
{
    for (const auto& entry : entries)
        if (!entry->routine)
            entry->ended = true;
}

int Scheduler::start(Routine routine, Behaviour& host)
{
    auto entry = std::make_shared<Entry>();
    entry->routine = std::move(routine);
    entry->host = &host;
    entry->hostWasOff = host.timesSwitchedOff;
    // Registered before it runs, so routines that it starts itself stand behind it in the order.
    const int id = add(entry);
    resume(*entry);
    return id;
}

bool Scheduler::isDue(const Entry& entry) const
{
    if (entry.ticksLeft > 0)
        return false;
    const double due = entry.routine ? entry.routine->handle.promise().due : entry.due;
    return due <= Clock::get().scaled() + tolerance;
}

void Scheduler::resume(Entry& entry)
{
    auto handle = entry.routine->handle;
    handle.resume();
    if (handle.promise().failure) {
        entry.ended = true;
        log::guarded("routine", [&] { std::rethrow_exception(handle.promise().failure); });
    }
    if (handle.done())
        entry.ended = true;
}

void Scheduler::run(Entry& entry)
{
    if (entry.routine) {
        resume(entry);
        return;
    }

    // Counts from now, not from the time it was due: with an interval of 0.1, a call due at 1.0
    // that runs at 1.25 is next due at 1.35 and doesn't catch up.
    entry.due = Clock::get().scaled() + entry.interval;
    if (--entry.timesLeft <= 0)
        entry.ended = true;
    log::guarded("delayed call", entry.call);
}

void Scheduler::step()
{
    // Calls may add entries and so move the list's storage: hence the fixed count, the index and
    // the copied pointer.
    const size_t count = entries.size();
    for (size_t i = 0; i < count; ++i) {
        const std::shared_ptr<Entry> entry = entries[i];
        if (entry->ended || entry->registeredIn == Clock::get().frame())
            continue;

        const bool ownerGone = entry->hasOwner && !entry->owner;
        // The count also catches a host that was switched off and on again between two steps.
        const bool hostGone = entry->routine && (!entry->host || !entry->host->object().isActive() ||
                                                 entry->host->timesSwitchedOff != entry->hostWasOff);
        if (ownerGone || hostGone) {
            entry->ended = true;
            continue;
        }

        if (entry->ticksLeft > 0)
            --entry->ticksLeft;
        if (isDue(*entry))
            run(*entry);
    }
    std::erase_if(entries, [](const auto& entry) { return entry->ended; });
}

} // namespace engine
