/*
 * Blanks the page and merges changed rows into one span: 10 to 20 and 50 to 60 become 10 to 60.
 */
#include "engine/gui/text/GlyphPage.h"

namespace engine {

void GlyphPage::clear()
{
    std::fill(pixels.begin(), pixels.end(), uint8_t(0));
    markChanged(0, height);
}

void GlyphPage::markChanged(int from, int to)
{
    // An empty span is replaced, not widened, or the 0 from markCopied would pull in all rows
    // above.
    const bool isClean = changedFrom == changedTo;
    changedFrom = isClean ? from : std::min(changedFrom, from);
    changedTo = isClean ? to : std::max(changedTo, to);
}

} // namespace engine
