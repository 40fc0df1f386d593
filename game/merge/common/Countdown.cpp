/*
 * Runs a stored number of seconds down to zero, one scheduled step at a time. Start refills it,
 * Resume continues it, and each step plans the next.
 */
#include "game/merge/common/Countdown.h"

Countdown::Countdown(std::string key, int length, std::function<void()> second)
    : length(length), second(std::move(second)), left(std::move(key), {.most = length})
{
}

void Countdown::Start()
{
    left = length;
    Resume();
}

void Countdown::Resume()
{
    // Drops a step already planned, so that calling Start or Resume twice doesn't make time run
    // double.
    Scheduler::get().cancel(nextStep);
    if (IsRunning())
        nextStep = Scheduler::get().after(
            1, [this] { Step(); }, this);
}

void Countdown::Step()
{
    // While held, the steps and their callback go on; just the number stands still.
    if (!isHeld || !isHeld())
        left = left - 1;
    // Planned before the callback, so that a Start made inside it replaces this step.
    Resume();
    second();
}
