#include "game/result/EndBoxes.h"

#include "game/data/PlayerDate.h"
#include "game/data/stamina/VitManager.h"
#include "game/data/troops/ArmyLevels.h"
#include "tests/Common.h"

using enum EndBoxType;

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
        for (const auto& [box, first] : from)
            EXPECT_EQ(seen.contains(box), level >= first) << "level " << level << ", box " << int(box);
    }
}

TEST(EndBoxesTest, ClaimPaysWhatWasOpened)
{
    Settings::get().set("SetDoubleTime", 330);
    VitManager::Instance().SetCurrentVit(VitManager::MaxVit - 1);
    ArmyLevels::itemMaxLevelAry = {1, 1, 1, 1};
    PlayerDate::mCoinCount = "0";

    EndBoxes::Claim(std::array{TwoGoid, OneGoid, Vit, ThreeCorpsPromote, openingFivefashi, doubleAttack},
                    true, 300, 2);
    EXPECT_EQ(PlayerDate::mCoinCount, "1800");
    EXPECT_EQ(VitManager::Instance().CurrentPlayerVit(), VitManager::MaxVit);
    EXPECT_EQ(ArmyLevels::itemMaxLevelAry, (std::array{1, 1, 5, 1}));
    EXPECT_EQ(Settings::get().getInt("MageBuff"), 2);
    EXPECT_EQ(Settings::get().getInt("SetDoubleTime"), 360);

    ArmyLevels::itemMaxLevelAry = {1, 1, 1, 1};
    Settings::get().clear();
}
