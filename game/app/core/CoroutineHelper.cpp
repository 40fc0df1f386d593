/*
 * Passes delayed and repeated calls on to the engine's one Scheduler, whose ids and owners are
 * what the Stop methods cancel by. Timer and TimeOver stay outside it: they add up the clock's
 * delta whenever they are called, so no Stop reaches them.
 */
#include "game/app/core/CoroutineHelper.h"

#include "engine/scene/Scheduler.h"

int CoroutineHelper::DelayRunByTime(float time, Action cb, const Tracked* owner)
{
    return Scheduler::get().after(time, std::move(cb), owner);
}

int CoroutineHelper::DelayRunByFrame(int frameCount, Action cb, const Tracked* owner)
{
    return Scheduler::get().afterTicks(frameCount, std::move(cb), owner);
}

int CoroutineHelper::NewDelayRunByTime(float time, int count, Action cb, const Tracked* owner)
{
    return Scheduler::get().every(time, count, std::move(cb), owner);
}

void CoroutineHelper::StopEvent(int index)
{
    Scheduler::get().cancel(index);
}

void CoroutineHelper::Stop(const Tracked& owner)
{
    Scheduler::get().cancelOwnedBy(owner);
}

void CoroutineHelper::Stop()
{
    Scheduler::get().cancelCalls();
}

void CoroutineHelper::Timer(float& add_time, float time, const Action& act)
{
    // The test comes before the addition, so act runs on the call after the one that filled the
    // sum.
    if (add_time >= time) {
        act();
        add_time = 0;
    }
    add_time += Clock::get().delta();
}

void CoroutineHelper::TimeOver(float time, const Action& act)
{
    static float overtime = 0;
    overtime += Clock::get().delta();
    if (overtime < time)
        return;
    // Emptied before act runs, so an act that calls TimeOver itself starts from zero.
    overtime = 0;
    act();
}
