/*
 * Guards taps by the host's state and builds endless repetition from single scheduled calls.
 */
#include "game/merge/common/pageHelpers.h"

#include "game/merge/BoardHost.h"
#include "game/ui/InputArea.h"

void onTap(const BoardHost& host, Object& button, std::function<void()> tapped)
{
    // The state is asked at the moment of the tap; a refused tap is dropped, not kept for later.
    InputArea::AttachGUIOnClick(button, [&host, tapped = std::move(tapped)] {
        if (!host.IsLocked() && host.IsIdle())
            tapped();
    });
}

void repeat(const Tracked& owner, std::function<float()> seconds, std::function<void()> work)
{
    const auto again = [&owner, seconds, work] {
        // The next round is planned before the work, so the owner is still there to be named even
        // if the work ends its life. The delay is asked for anew each round.
        repeat(owner, seconds, work);
        work();
    };
    Scheduler::get().after(seconds(), again, &owner);
}
