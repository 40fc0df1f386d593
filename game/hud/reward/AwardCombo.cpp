/*
 * Shows a Combo in two ways. The counter follows the present row of kills and disappears at zero,
 * while the boxes light up by the best row and stay lit until Reset.
 */
#include "game/hud/reward/AwardCombo.h"

#include "engine/anim/Animator.h"
#include "engine/assets/Bundle.h"
#include "engine/gui/Image.h"
#include "engine/gui/text/Text.h"
#include "game/app/core/CoroutineHelper.h"
#include "game/app/core/GameAudio.h"
#include "game/data/coins/UIStringCounter.h"
#include "game/modes/reward/Combo.h"
#include "game/modes/reward/RewardPrize.h"
#include "game/ui/showSprite.h"

static constexpr int killsPerStage = 20;
static constexpr int lastStage = 2;

// A box lights up with one kill more.
static constexpr auto boxCombos = RewardPrize::mGameAwardBoxCount;
static constexpr int boxCount = int(boxCombos.size());
static constexpr float lightsAfter = 0.15f;

void AwardCombo::Reset()
{
    // A box may still be waiting for its lit picture, which would otherwise appear after the
    // reset.
    CoroutineHelper::Stop(*this);
    shownKills = litBoxes = 0;
    boxes.get<Image>("Progress/Value").setFill(0);
    for (int i = 0; i < boxCount; ++i)
        showSprite(Box(i), "awardbox_hide");
}

void AwardCombo::Show(const Combo& combo)
{
    const int kills = combo.Kills();
    Object& bar = counter.get("Combo/ComboProgress");
    counter.setActive(kills > 0);
    bar.get<Image>("").setFill(combo.Window());
    // Notes the new number in any case, but goes on only if it has changed and is not zero.
    // Otherwise the entry clip would start over at every call.
    if (std::exchange(shownKills, kills) == kills || kills == 0)
        return;
    // 19 kills give stage 0, 20 give 1, and 40 or more stay at 2.
    const int stage = std::min(kills / killsPerStage, lastStage);
    counter.get<Text>("Count").setText(UIStringCounter::GetBitMapStrByStage(std::to_string(kills), stage));
    showSprite(bar, "combo" + std::to_string(stage));
    counter.get<Animator>("").play("Enter");
}

void AwardCombo::Hide()
{
    counter.setActive(false);
}

void AwardCombo::ShowBoxes(const Combo& combo)
{
    const float share = float(combo.Kills()) / float(boxCombos.back());
    boxes.get<Image>("Progress/Value").setFill(std::min(share, 1.0f));
    // Lights at most one box a call, so a long row opens them one after another. The first test
    // also keeps the index within boxCombos.
    if (litBoxes < boxCount && combo.Best() > boxCombos[size_t(litBoxes)])
        Light(litBoxes++);
}

void AwardCombo::Light(int index)
{
    Box(index).get<Animator>("").play("Play");
    GameAudio::PlayAudio("soure_kaixiangzi");
    // The lit picture replaces the hidden one shortly after the clip has started.
    CoroutineHelper::DelayRunByTime(
        lightsAfter,
        [this, index] { showSprite(Box(index), "awardbox" + std::to_string(index) + "_normal"); }, this);
}

Object& AwardCombo::Box(int index) const
{
    return boxes.get("box" + std::to_string(index));
}
