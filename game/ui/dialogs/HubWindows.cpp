/*
 * Keeps the list of open windows, tells HubTaken and HubFreed when it passes between none and
 * some, and tells Changed last.
 */
#include "game/ui/dialogs/HubWindows.h"

#include <algorithm>

#include "engine/scene/Object.h"

void HubWindows::Opened(const Object& window)
{
    if (IsOpen(window))
        return;
    // Asked before the window is added, since afterwards the answer would be false.
    const bool isFirst = !IsAnyOpen();
    open.emplace_back(&window);
    if (isFirst)
        HubWindows::HubTaken();
    Changed.Tell();
}

void HubWindows::Closed(const Object& window)
{
    if (std::erase(open, &window) == 0)
        return;
    if (!IsAnyOpen())
        HubWindows::HubFreed();
    Changed.Tell();
}

bool HubWindows::IsOpen(const Object& window) const
{
    return std::find(open.begin(), open.end(), &window) != open.end();
}

bool HubWindows::IsAnyOpen() const
{
    // Tests the handles rather than the list's size, so an entry that has become empty does not
    // count.
    return std::any_of(open.begin(), open.end(), [](const auto& window) { return bool(window); });
}
