/*
 * Widens one range to cover all changes, 3 to 5 and 10 to 12 becoming 3 to 12; equal ends mean
 * none.
 */
#include "engine/gui/GlyphPage.h"

namespace engine {

void GlyphPage::markChanged(int from, int to)
{
    const bool isClean = changedFrom == changedTo;
    changedFrom = isClean ? from : std::min(changedFrom, from);
    changedTo = isClean ? to : std::max(changedTo, to);
}

} // namespace engine
