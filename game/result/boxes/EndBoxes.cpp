/*
 * Rolls the contents of nine boxes, translates each into a Grant and pays it to the player. The
 * constructor takes a rolled list; from then on Claim moves the counter claimed forward and pays
 * the plain worth. ClaimDoubled adds the difference to the doubled worth for the boxes counted so
 * far, so it belongs after Claim. The coin sum, the report and the question whether a video is of
 * use look at the claimed boxes alone.
 */
#include "game/result/boxes/EndBoxes.h"

#include "game/app/HubDoor.h"
#include "game/app/host/Analyze.h"
#include "game/army/DoubleAttack.h"
#include "game/data/PlayerDate.h"
#include "game/data/stamina/VitManager.h"
#include "game/data/troops/ArmyLevels.h"
#include "game/data/troops/boxGift.h"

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

struct Chance
{
    // Of a hundred.
    int upTo;
    EndBoxType box;
    int fromLevel = 1;
    Group group = Group::Any;
};

// The first row whose upTo isn't below the draw wins, so the rows must rise and end at 99. Of the
// draws 0 to 99, OneGoid has 0 to 67, which is 68 in a hundred, and ThreeCorpsPromote has only 99.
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

Group groupOf(EndBoxType box)
{
    // FiveGoid has no row, so it can only be a sure content; it counts as ThreeGoid and thereby
    // keeps that one out. The None of a place not yet filled finds no row and falls to Any.
    const auto chance = std::ranges::find(chances, box == FiveGoid ? ThreeGoid : box, &Chance::box);
    return chance == std::end(chances) ? Group::Any : chance->group;
}

} // namespace

EndBoxes::List EndBoxes::Roll(int level, EndBoxType sure)
{
    // The sure content goes in before the others are drawn, so its group is taken from the start.
    List boxes{};
    if (sure != None)
        boxes[size_t(Random::game().range(0, BoxNumber))] = sure;
    const auto isAllowed = [&](const Chance& chance) {
        const bool isTaken = std::ranges::count(boxes, chance.group, groupOf) > 0;
        return level >= chance.fromLevel && (chance.group == Group::Any || !isTaken);
    };
    // A draw that isn't allowed is thrown away and repeated, which shares its chance among the
    // allowed rows. From level 1 on this comes to an end, since OneGoid and TwoGoid are allowed
    // however often they come.
    for (EndBoxType& box : boxes)
        while (box == None)
            if (const Chance& chance = draw(); isAllowed(chance))
                box = chance.box;
    return boxes;
}

EndBoxes::Grant EndBoxes::GrantOf(EndBoxType box, Worth worth)
{
    const int times = worth == Worth::Doubled ? 2 : 1;
    switch (box) {
    case OneGoid:
        return {.coins = times};
    case TwoGoid:
        return {.coins = 2 * times};
    case ThreeGoid:
        return {.coins = 3 * times};
    case FiveGoid:
        return {.coins = 5 * times};
    case Vit:
        return {.vit = times};
    case OneCorpsPromote:
        return {.levels = times};
    case ThreeCorpsPromote:
        return {.levels = 2 * times};
    case doubleAttack:
        return {.doubleAttack = worth == Worth::Doubled ? 240 : 60};
    case SuperSoldier:
        return {.buff = "SuperBuff", .buffValue = times};
    case openingTenyongshi:
        return {.buff = "SoldierBuff", .buffValue = times};
    case openingTenGongjian:
        return {.buff = "ArcherBuff", .buffValue = times};
    case openingFivefashi:
        return {.buff = "MageBuff", .buffValue = times};
    default:
        return {};
    }
}

// The promoted kind is chosen once, so all levels from these boxes go to it, even if a payment
// changes what GetMinLevelId would return.
EndBoxes::EndBoxes(const List& contents, int battleCoins)
    : EndBoxList(contents), battleCoins(battleCoins), promoted(ArmyLevels::GetMinLevelId())
{
}

int64_t EndBoxes::CoinsOf(EndBoxType box, Worth worth) const
{
    // Widened before the multiplication, so that the product can't overflow an int.
    return int64_t(GrantOf(box, worth).coins) * battleCoins;
}

int64_t EndBoxes::GetAllCoins(Worth worth) const
{
    int64_t sum = 0;
    for (int turn = 0; turn < claimed; ++turn)
        sum += CoinsOf(Content(turn), worth);
    return sum;
}

void EndBoxes::Claim(int count)
{
    // With 6 claimed, Claim(3) pays turns 6 to 8; a further call pays nothing, as last stays at 9.
    for (const int last = std::min(claimed + count, BoxNumber); claimed < last; ++claimed)
        Pay(GrantOf(Content(claimed), Worth::Plain));
}

// The buff isn't reduced, because Pay sets it instead of adding to it: SuperBuff goes from 1 to 2.
// The seconds are added, so doubleAttack leaves 240 - 60 = 180.
EndBoxes::Grant EndBoxes::RestOf(EndBoxType box)
{
    const Grant paid = GrantOf(box, Worth::Plain);
    Grant rest = GrantOf(box, Worth::Doubled);
    rest.coins -= paid.coins;
    rest.vit -= paid.vit;
    rest.levels -= paid.levels;
    rest.doubleAttack -= paid.doubleAttack;
    return rest;
}

void EndBoxes::ClaimDoubled()
{
    for (int turn = 0; turn < claimed; ++turn)
        Pay(RestOf(Content(turn)));
}

// One claimed box that still brings something is enough. Coins and buffs do so whatever the player
// has, the rest only below its limit. With nothing claimed the answer is false.
bool EndBoxes::MayDouble() const
{
    return std::any_of(EndBoxList.begin(), EndBoxList.begin() + claimed,
                       [this](EndBoxType box) { return MayPay(RestOf(box)); });
}

// Stamina, levels and double attack have their limits.
bool EndBoxes::MayPay(const Grant& grant) const
{
    return grant.coins > 0 || grant.buff ||
           (grant.vit > 0 && VitManager::Instance().CurrentPlayerVit() < VitManager::MaxVit) ||
           (grant.levels > 0 && ArmyLevels::Of(promoted) < ArmyLevels::highest) ||
           (grant.doubleAttack > 0 && DoubleAttack::SecondsLeft() < DoubleAttack::mostSeconds);
}

void EndBoxes::Pay(const Grant& grant) const
{
    if (grant.coins)
        PlayerDate::ChangeCoinCount(std::to_string(int64_t(grant.coins) * battleCoins), true);
    if (grant.vit) {
        VitManager& stamina = VitManager::Instance();
        stamina.SetCurrentVit(stamina.CurrentPlayerVit() + grant.vit);
    }
    if (grant.levels) {
        ArmyLevels::RaiseTo(promoted, ArmyLevels::Of(promoted) + grant.levels);
        HubDoor::Instance().ArmyPromoted(promoted, grant.levels);
    }
    if (grant.doubleAttack)
        DoubleAttack::Add(grant.doubleAttack);
    if (grant.buff)
        boxGift(grant.buff) = grant.buffValue;
}

void EndBoxes::ReportCoins(Worth worth, int videos) const
{
    Analyze::Instance().gainCoinEvent("coin", "stage", "stage_end", videos > 0 ? "ad" : "free",
                                      std::to_string(videos), std::to_string(GetAllCoins(worth)));
}
