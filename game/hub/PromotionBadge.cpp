#include "game/hub/PromotionBadge.h"

#include "engine/gui/Image.h"
#include "engine/gui/Text.h"
#include "game/app/core/CoroutineHelper.h"
#include "game/data/troops/ArmyLevels.h"
#include "game/merge/CardLook.h"

static constexpr float shownSeconds = 2;

PromotionBadge::PromotionBadge(Object& head) : head(head), levelsBefore(ArmyLevels::itemMaxLevelAry) {}

void PromotionBadge::Remember()
{
    levelsBefore = ArmyLevels::itemMaxLevelAry;
}

void PromotionBadge::Show()
{
    const auto gain = [this](size_t kind) { return ArmyLevels::itemMaxLevelAry[kind] - levelsBefore[kind]; };
    size_t best = 0;
    for (size_t kind = 1; kind < levelsBefore.size(); ++kind)
        if (gain(kind) > gain(best))
            best = kind;
    if (gain(best) <= 0)
        return;

    CardLook::ShowShopPicture(head.get<Image>(""), {int(best), ArmyLevels::itemMaxLevelAry[best]});
    head.get<Text>("Text").setText("+" + std::to_string(gain(best)));
    head.setActive(true);
    CoroutineHelper::DelayRunByTime(
        shownSeconds, [this] { head.setActive(false); }, this);
}
