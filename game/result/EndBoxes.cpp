/*
 * Draws the nine boxes left by a battle and pays out those that were opened. Roll picks from a
 * weighted table, bound by the player's level and by the groups that come only once. GrantOf turns
 * one box into amounts, and Claim adds these up over the opened boxes before it writes them to the
 * profile, so each store is changed in one go; only the buffs are set box by box.
 */
#include "game/result/EndBoxes.h"

#include "game/army/DoubleAttack.h"
#include "game/data/PlayerDate.h"
#include "game/data/stamina/VitManager.h"
#include "game/data/troops/ArmyLevels.h"

namespace {

using enum EndBoxType;

constexpr int warriors = PlayerDate::mGameCreteLockList[1];
constexpr int archers = PlayerDate::mGameCreteLockList[2];
constexpr int mages = PlayerDate::mGameCreteLockList[3];

// Boxes of one group come once a battle.
enum class Group
{
    Any,
    Coins,
    Levels,
    Attack,
    Soldiers,
    Opening,
};

// An entry covers the rolls after the upTo of the one before it, up to and including its own.
struct Chance
{
    // Of a hundred.
    int upTo;
    EndBoxType box;
    int fromLevel = 1;
    Group group = Group::Any;
};

// Keep upTo rising and the last one at 99, or a roll finds no entry. OneGoid has the 68 rolls from
// 0 to 67, TwoGoid the 3 from 68 to 70, and ThreeCorpsPromote just the 99.
constexpr Chance chances[] = {
    {67, OneGoid},
    {70, TwoGoid},
    {75, Vit, 2},
    {77, ThreeGoid, 1, Group::Coins},
    {80, OneCorpsPromote, mages + 2, Group::Levels},
    {83, doubleAttack, mages + 1, Group::Attack},
    {86, SuperSoldier, mages + 1, Group::Soldiers},
    {90, openingTenyongshi, warriors + 1, Group::Opening},
    {94, openingTenGongjian, archers + 1, Group::Opening},
    {98, openingFivefashi, mages + 1, Group::Opening},
    {99, ThreeCorpsPromote, mages + 2, Group::Levels},
};

const Chance& draw()
{
    const int r = Random::game().range(0, 100);
    return *std::ranges::find_if(chances, [r](const Chance& chance) { return r <= chance.upTo; });
}

} // namespace

std::array<EndBoxType, EndBoxes::BoxNumber> EndBoxes::Roll(int level)
{
    std::array<EndBoxType, BoxNumber> boxes;
    std::array<bool, size_t(Group::Opening) + 1> rolled{};
    for (EndBoxType& box : boxes) {
        const Chance* chance = &draw();
        // Draws again while the box is too early for the level or its group has been used. OneGoid
        // and TwoGoid are open from level 1 and can repeat, so the loop ends sooner or later; a
        // level below 1 would fit no entry.
        while (level < chance->fromLevel || rolled[size_t(chance->group)])
            chance = &draw();
        box = chance->box;
        // Any stays false here, which is what lets its boxes repeat.
        rolled[size_t(chance->group)] = chance->group != Group::Any;
    }
    return boxes;
}

EndBoxes::Grant EndBoxes::GrantOf(EndBoxType box, bool isVideo)
{
    const int times = isVideo ? 2 : 1;
    switch (box) {
    case OneGoid:
        return {.coins = times};
    case TwoGoid:
        return {.coins = 2 * times};
    case ThreeGoid:
        return {.coins = 3 * times};
    case Vit:
        return {.vit = times};
    case OneCorpsPromote:
        return {.levels = times};
    case ThreeCorpsPromote:
        return {.levels = 2 * times};
    case doubleAttack:
        return {.doubleAttack = isVideo ? 240 : 60};
    case SuperSoldier:
        return {.buff = "SuperBuff", .buffValue = times};
    case openingTenyongshi:
        return {.buff = "SoldierBuff", .buffValue = times};
    case openingTenGongjian:
        return {.buff = "ArcherBuff", .buffValue = times};
    case openingFivefashi:
        return {.buff = "MageBuff", .buffValue = times};
    }
    return {};
}

void EndBoxes::Claim(std::span<const EndBoxType> opened, bool isVideo, int coins, int PromoteId)
{
    Settings& settings = Settings::get();
    Grant sum;
    for (const EndBoxType box : opened) {
        const Grant grant = GrantOf(box, isVideo);
        sum.coins += grant.coins;
        sum.vit += grant.vit;
        sum.levels += grant.levels;
        sum.doubleAttack += grant.doubleAttack;
        // Set, not added. Within one roll nothing is lost, as the buff boxes belong to groups that
        // come only once.
        if (grant.buff)
            settings.set(grant.buff, grant.buffValue);
    }

    // The grants are factors. OneGoid and ThreeGoid with a video make 2 + 6 = 8, so a battle that
    // paid 120 gives 960. The product is taken in 64 bits so that it can't overflow an int.
    PlayerDate::ChangeCoinCount(std::to_string(int64_t(sum.coins) * coins), true);
    VitManager& stamina = VitManager::Instance();
    if (sum.vit)
        stamina.SetCurrentVit(std::min(stamina.CurrentPlayerVit() + sum.vit, VitManager::MaxVit));
    // PromoteId is used only if a box held levels; then it must be a valid index of the table. The
    // reference writes straight into that table, and Save follows.
    if (sum.levels) {
        int& level = ArmyLevels::itemMaxLevelAry[size_t(PromoteId)];
        level = std::min(level + sum.levels, ArmyLevels::highest);
        ArmyLevels::Save();
    }
    DoubleAttack::Add(sum.doubleAttack);
}
