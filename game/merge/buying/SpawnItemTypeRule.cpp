/*
 * Draws the kind of the next bought card and steers purchases towards the weaker armies.
 * GetControlledItemType first renews the favoured pair if it has pulled far enough ahead, then
 * draws from that pair four times in five and otherwise from the unlocked kinds. Every draw goes
 * through Count, whose run length decides when a repeat is replaced.
 */
#include "game/merge/buying/SpawnItemTypeRule.h"

#include "game/app/core/Utils.h"
#include "game/data/troops/ArmyLevels.h"

static constexpr float favouredChance = 0.8f;
static constexpr int longestRun = 2;
// The favoured kinds are chosen anew once they are so many levels ahead.
static constexpr float renewalLead = 2;

static constexpr int archer = 2;

static float averageLevel(const std::array<int, 2>& kinds)
{
    return float(ArmyLevels::Of(kinds[0]) + ArmyLevels::Of(kinds[1])) / 2;
}

int SpawnItemTypeRule::GetControlledItemType()
{
    if (IsUpdateAlternativeItemAry())
        SelectAlternativeItemAry();

    if (Utils::GetRandomFloat(0, 1) < favouredChance) {
        const size_t choice = size_t(Utils::GetRandomInt(0, 1));
        Count(nowAlternativeItemAry[choice]);
        // A third card of the same kind in a row is replaced by the other favoured kind. Counting
        // that one as well overwrites the result and sets the run back to 1.
        if (lastSpawnItemTime > longestRun)
            Count(nowAlternativeItemAry[1 - choice]);
    } else {
        // This takes the unlocked kinds to be the numbers from 0 up: with three unlocked it draws
        // 0, 1 or 2.
        Count(Utils::GetRandomInt(0, ArmyLevels::UnlockedKinds() - 1));
    }
    return lastSpawnItemType;
}

void SpawnItemTypeRule::Count(int kind)
{
    lastSpawnItemTime = kind == lastSpawnItemType ? lastSpawnItemTime + 1 : 1;
    lastSpawnItemType = kind;
}

void SpawnItemTypeRule::SelectAlternativeItemAry()
{
    std::array<int, 4> kinds{0, 1, 2, 3};
    // False sorts before true, so unlocked kinds come first, then lower levels, and the smaller
    // number settles a tie.
    std::ranges::sort(kinds, {}, [](int kind) {
        return std::tuple(!ArmyLevels::IsUnlocked(kind), ArmyLevels::Of(kind), kind);
    });
    nowAlternativeItemAry = {kinds[0], kinds[1]};
    otherItemAry = {kinds[2], kinds[3]};
}

bool SpawnItemTypeRule::IsUpdateAlternativeItemAry() const
{
    // While neither of the other kinds is unlocked, there is nothing to change to.
    if (std::ranges::none_of(otherItemAry, ArmyLevels::IsUnlocked))
        return false;
    // Until all kinds are unlocked, the archer's level stands in for the others' average. With all
    // unlocked, a pair at 6 and 5 (5.5) against 4 and 3 (3.5) leads by 2, which is enough to
    // renew.
    const float others =
        ArmyLevels::JudgeAllUnlock() ? averageLevel(otherItemAry) : float(ArmyLevels::Of(archer));
    return averageLevel(nowAlternativeItemAry) - others >= renewalLead;
}
