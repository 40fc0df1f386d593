/*
 * Checks which reward boxes a battle can roll, and what they pay when claimed. The roll tests
 * repeat EndBoxes::Roll() many times on a level and look at the kinds that appear. The claim test
 * builds fixed lists and follows the payments through coins, stamina, army levels and settings,
 * which are shared and therefore put in a known state first.
 */
#include "game/result/boxes/EndBoxes.h"

#include "game/data/PlayerDate.h"
#include "game/data/stamina/VitManager.h"
#include "game/data/troops/ArmyLevels.h"
#include "tests/Common.h"

using enum EndBoxType;

// Counts the boxes of all wanted kinds together, so a whole group can be held to one limit.
static int countOf(std::span<const EndBoxType> boxes, std::initializer_list<EndBoxType> wanted)
{
    return int(std::ranges::count_if(
        boxes, [&](EndBoxType box) { return std::ranges::find(wanted, box) != wanted.end(); }));
}

TEST(EndBoxesTest, RareBoxesComeOnceABattle)
{
    Random::game().seed(7);
    std::set<EndBoxType> seen;
    for (int i = 0; i < 10000; ++i) {
        const auto boxes = EndBoxes::Roll(20);
        seen.insert(boxes.begin(), boxes.end());
        // One among the three, not one of each.
        EXPECT_LE(countOf(boxes, {openingTenGongjian, openingTenyongshi, openingFivefashi}), 1);
        EXPECT_LE(countOf(boxes, {OneCorpsPromote, ThreeCorpsPromote}), 1);
        EXPECT_LE(countOf(boxes, {doubleAttack}), 1);
        EXPECT_LE(countOf(boxes, {SuperSoldier}), 1);
        EXPECT_LE(countOf(boxes, {ThreeGoid}), 1);
    }
    EXPECT_EQ(seen.size(), 11u);
}

TEST(EndBoxesTest, EarlyLevelsHaveFewerKinds)
{
    // The first level on which each kind may appear.
    const std::map<EndBoxType, int> from{{OneGoid, 1},           {TwoGoid, 1},
                                         {ThreeGoid, 1},         {Vit, 2},
                                         {openingTenyongshi, 2}, {openingTenGongjian, 4},
                                         {openingFivefashi, 6},  {doubleAttack, 6},
                                         {SuperSoldier, 6},      {OneCorpsPromote, 7},
                                         {ThreeCorpsPromote, 7}};
    Random::game().seed(7);
    for (int level = 1; level <= 7; ++level) {
        std::set<EndBoxType> seen;
        for (int i = 0; i < 2000; ++i) {
            const auto boxes = EndBoxes::Roll(level);
            seen.insert(boxes.begin(), boxes.end());
        }
        // Checks both directions. Level 5, for example, must show openingTenGongjian, which starts
        // at 4, and must not show openingFivefashi, which starts at 6.
        for (const auto& [box, first] : from)
            EXPECT_EQ(seen.contains(box), level >= first) << "level " << level << ", box " << int(box);
    }
}

TEST(EndBoxesTest, ASureBoxTakesThePlaceOfItsGroup)
{
    for (int i = 0; i < 200; ++i) {
        const auto boxes = EndBoxes::Roll(20, FiveGoid);
        EXPECT_EQ(countOf(boxes, {FiveGoid}), 1);
        // Neither the group's usual box nor an empty one may turn up beside the sure one.
        EXPECT_EQ(countOf(boxes, {ThreeGoid, None}), 0);
    }
}

TEST(EndBoxesTest, KeysPayInTheirOrderAndTheVideoOnlyTheDifference)
{
    Settings& settings = Settings::get();
    VitManager& stamina = VitManager::Instance();
    stamina.SetCurrentVit(10);
    ArmyLevels::itemMaxLevelAry = {1, 2, 1, 2};
    PlayerDate::mCoinCount = "0";

    EndBoxes boxes({TwoGoid, ThreeCorpsPromote, Vit, OneGoid, openingFivefashi, doubleAttack, ThreeGoid},
                   300);
    // Pays the first three of the list: TwoGoid brings 2 x 300 = 600, and openingFivefashi in
    // fifth place has not paid yet.
    boxes.Claim(3);
    EXPECT_EQ(PlayerDate::mCoinCount, "600");
    EXPECT_EQ(settings.getInt("MageBuff"), 0);
    // Goes on where the last claim stopped and adds 1 x 300. ThreeGoid stays unclaimed and is
    // missing from the 900.
    boxes.Claim(3);
    EXPECT_EQ(PlayerDate::mCoinCount, "900");
    EXPECT_EQ(boxes.GetAllCoins(), 900);
    EXPECT_EQ(stamina.CurrentPlayerVit(), 11);
    EXPECT_EQ(ArmyLevels::itemMaxLevelAry, (std::array{1, 2, 3, 2}));
    EXPECT_EQ(settings.getInt("MageBuff"), 1);
    EXPECT_EQ(settings.getInt("SetDoubleTime"), 60);

    // Pays the claimed boxes once more: 900 + 900 coins and one more stamina. The double time
    // gains 180 on top of its 60.
    boxes.ClaimDoubled();
    EXPECT_EQ(PlayerDate::mCoinCount, "1800");
    EXPECT_EQ(stamina.CurrentPlayerVit(), 12);
    EXPECT_EQ(ArmyLevels::itemMaxLevelAry, (std::array{1, 2, 5, 2})) << "although it no longer lags behind";
    EXPECT_EQ(settings.getInt("MageBuff"), 2);
    EXPECT_EQ(settings.getInt("SetDoubleTime"), 240);

    // Nothing grows beyond its limit.
    settings.set("SetDoubleTime", 330);
    stamina.SetCurrentVit(VitManager::MaxVit - 1);
    // There is room for only one of the two stamina boxes, and 330 + 60 is cut to 360.
    EndBoxes({Vit, Vit, doubleAttack}, 300).Claim(3);
    EXPECT_EQ(stamina.CurrentPlayerVit(), VitManager::MaxVit);
    EXPECT_EQ(settings.getInt("SetDoubleTime"), 360);

    // So a video for more of it would be in vain.
    ArmyLevels::itemMaxLevelAry.fill(ArmyLevels::highest);
    // Stamina, levels and double time are full by now, so only the fourth box can make doubling
    // worthwhile. With None there are just three boxes to claim.
    for (const EndBoxType more : {None, OneGoid, openingFivefashi}) {
        EndBoxes won({Vit, OneCorpsPromote, doubleAttack, more}, 300);
        won.Claim(more == None ? 3 : 4);
        EXPECT_EQ(won.MayDouble(), more != None);
    }

    // These values outlive the test, so later ones get plain ones back.
    ArmyLevels::itemMaxLevelAry = {1, 1, 1, 1};
    PlayerDate::mCoinCount = "800";
    settings.clear();
}
