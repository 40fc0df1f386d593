/*
 * Gathers the levels that one kind has gained and shows them once, for two seconds.
 */
#include "game/hub/PromotionBadge.h"

#include <utility>

#include "engine/gui/Image.h"
#include "engine/gui/text/Text.h"
#include "game/app/core/CoroutineHelper.h"
#include "game/data/troops/ArmyLevels.h"
#include "game/merge/CardLook.h"

static constexpr float shownSeconds = 2;

void PromotionBadge::Note(int kind, int levels)
{
    // Gains of the same kind add up, another kind starts afresh: 2 and 2 more give 4, then 1 for
    // another kind gives 1.
    gain = (kind == promoted ? gain : 0) + levels;
    promoted = kind;
}

void PromotionBadge::Show()
{
    if (gain == 0)
        return;
    CardLook::ShowShopPicture(head.get<Image>(""), {promoted, ArmyLevels::Of(promoted)});
    // Taking the gain also clears it, so the next opening shows nothing without a new Note.
    head.get<Text>("Text").setText("+" + std::to_string(std::exchange(gain, 0)));
    head.setActive(true);
    CoroutineHelper::DelayRunByTime(
        shownSeconds, [this] { head.setActive(false); }, this);
}
