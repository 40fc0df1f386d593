/*
 * Throws the dice once for a battle and turns the number of troops of a kind into a tier.
 * PlayCombat counts anew at each call, so it serves for joining and leaving alike, and then brings
 * the view's counters up to date.
 */
#include "game/modes/normal/LuckyNumber.h"

#include "engine/storage/Settings.h"
#include "game/army/Army.h"
#include "game/army/Fighter.h"
#include "game/army/kinds/FighterType.h"
#include "game/army/stage/Battle.h"
#include "game/army/stage/BattleView.h"
#include "game/data/TutorialProgress.h"

namespace {

constexpr int tiers = 3;

int drawn()
{
    // The upper end is left out, so this gives 1 to 6. Until the setting exists the throw is 3.
    constexpr int forBeginners = 3;
    return Settings::get().has("DiceTutorial") ? Random::game().range(1, 7) : forBeginners;
}

} // namespace

LuckyNumber::LuckyNumber(Army& army) : Random_zizouqi(drawn()), army(army) {}

bool LuckyNumber::Counts() const
{
    return army.battle.level.number >= TutorialProgress::firstAfterLesson;
}

void LuckyNumber::PlayCombat(ArmyType kind)
{
    if (kind > ArmyType::eArmyMaster_3 || !Counts())
        return;
    const int count = army.CountOf(kind);
    const int tier = std::min(count / Random_zizouqi, tiers);
    // With a 3 on the dice, 6 troops are the second tier and 7 still are, but only exactly 6 are
    // celebrated. The check of the tier must stay first, as tier 0 would give an index of -1, and
    // the mark must be set last, when the count fits.
    const bool isNew = tier > 0 && count == tier * Random_zizouqi &&
                       !std::exchange(celebrated[size_t(kind)][size_t(tier - 1)], true);
    for (const auto& fighter : army.fighters)
        if (fighter->type == kind) {
            // Everybody of the kind is told, at tier 0 too, because the tier may have fallen.
            fighter->GetPlayType().BreezeUp(tier, Random_zizouqi);
            if (isNew)
                fighter->Flash(("jiban" + std::to_string(tier)).c_str(), 1);
        }
    army.battle.view.UpdateGameIconArmyCount(army.CountOf(ArmyType::eArmySword_1),
                                             army.CountOf(ArmyType::eArmyShooter_2),
                                             army.CountOf(ArmyType::eArmyMaster_3));
}
