#pragma once

#include <functional>

namespace engine {
class Tracked;
}

// Calls that run later. Seconds are scaled time, so they stand still while a video plays. A call that names
// an owner (an object, a panel, the battle) ends with it; every call returns an id by which it can be
// stopped.
class CoroutineHelper
{
public:
    using Action = std::function<void()>;

    static int DelayRunByTime(float time, Action cb, const engine::Tracked* owner = nullptr);
    // Runs in the tick with that number from now; 0 runs at once.
    static int DelayRunByFrame(int frameCount, Action cb, const engine::Tracked* owner = nullptr);
    // Runs so many times, each that long after the one before.
    static int NewDelayRunByTime(float time, int count, Action cb, const engine::Tracked* owner = nullptr);

    static void StopEvent(int index);
    // Ends the calls of one owner, for example those of a battle that is over.
    static void Stop(const engine::Tracked& owner);
    // Ends every pending call of the whole game.
    static void Stop();

    // For callers that count in their own update: runs act once add_time has reached time.
    static void Timer(float& add_time, float time, const Action& act);
    // The same with one sum that all its callers share.
    static void TimeOver(float time, const Action& act);
};
