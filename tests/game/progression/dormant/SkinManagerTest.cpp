/*
 * Checks the drops and the composing of skin chips on the SkinManager singleton. One test plays
 * many drops for each mode and level and compares kinds and average, the other composes one skin
 * until it is refused and looks at the card pictures. Both load the configuration with
 * InfoSkinConfig() first.
 */
#include "game/progression/dormant/SkinManager.h"

#include <set>

#include "game/data/PlayerDate.h"
#include "tests/game/GameTest.h"

using SkinManagerTest = GameTest;

TEST_F(SkinManagerTest, ChipsDropByModeAndLevel)
{
    Start();
    SkinManager& skins = SkinManager::Instance();
    skins.InfoSkinConfig();
    constexpr int battles = 300;
    const struct
    {
        ModeType mode;
        int level;
        std::set<int> chips;
        double perBattle;
    } cases[] = {
        {ModeType::nomalType, 6, {3}, 2},
        {ModeType::nomalType, 35, {8}, 2},
        {ModeType::nomalType, 36, {0, 1, 2, 3, 4, 5, 6, 7, 8}, 2},
        {ModeType::endlessType, 20, {3, 4, 5}, 0.5},
    };
    for (const auto& [mode, level, chips, perBattle] : cases) {
        (mode == ModeType::nomalType ? PlayerDate::mPlayLevel : PlayerDate::mEndLessPlayLevel) = level;
        // Adding the negative count empties the store, so each case counts from zero.
        for (int id = 0; id < 9; ++id)
            skins.AddNewSkinChip(id, -skins.ChipCount(id));
        for (int i = 0; i < battles; ++i)
            skins.SkinDrops(mode);

        std::set<int> dropped;
        int sum = 0;
        for (int id = 0; id < 9; ++id) {
            sum += skins.ChipCount(id);
            if (skins.ChipCount(id) > 0)
                dropped.insert(id);
        }
        EXPECT_EQ(dropped, chips) << level;
        // For 2 chips a battle, 300 battles may give 525 to 675.
        EXPECT_NEAR(double(sum) / battles, perBattle, 0.25) << level;
    }
    PlayerDate::mEndLessPlayLevel = 1;
}

TEST_F(SkinManagerTest, ASkinIsComposedToItsHighestLevelAndGivesItsCardAnotherPicture)
{
    Start();
    SkinManager& skins = SkinManager::Instance();
    skins.InfoSkinConfig();
    constexpr int emberArcher = 7;
    skins.Choose(emberArcher);
    EXPECT_EQ(skins.GetSkinIcon(2), "itemBg2_1");

    skins.AddNewSkinChip(emberArcher, 990);
    for (int i = 0; i < 7; ++i)
        EXPECT_EQ(skins.CombineSkinChip(emberArcher), i < SkinManager::highestLevel);
    // Counts on 10 chips held before the 990. All successful steps together cost 150, and the
    // refused ones nothing.
    EXPECT_EQ(skins.ChipCount(emberArcher), 1000 - 150);
    skins.Choose(emberArcher);
    EXPECT_EQ(skins.GetSkinIcon(2), "itemBg2_3");
    EXPECT_EQ(skins.GetSkinIcon(0), "itemBg0_1");
}
