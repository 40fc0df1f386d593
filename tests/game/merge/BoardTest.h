/*
 * Gives the board's tests a saved game of their own and short ways to act on it. Open writes a
 * Save into the settings, starts the hub, which reads them, and taps the tab. From then on the
 * tests drag and tap by path and compare the stored strings, while ExpectAtRest checks that the
 * scene agrees with them. A card is written as kind_level, and armies as the level of each kind,
 * divided by bars.
 */
#pragma once

#include <sstream>
#include <string>

#include "game/data/troops/ArmyLevels.h"
#include "game/data/troops/BoardCards.h"
#include "game/merge/NewCompositeManager.h"
#include "tests/game/hub/HubTest.h"

// The hub with a board that was laid out beforehand.
class BoardTest : public HubTest
{
protected:
    struct Save
    {
        // "2_3 - 0_1": an archer of level 3, an empty slot, a miner; the rest is empty.
        std::string cards = "";
        std::string armies = "9|9|1|1";
        int coins = 800;
        int level = 1;
        Income income = Income::Stopped;
    };

    // What is reset here is static and would otherwise reach the next test. The settings are
    // cleared last, so that nothing written while the hub closes is left over.
    void TearDown() override
    {
        HubTest::TearDown();
        PlayerDate::mEventValueMaxLevel = 0;
        PlayerDate::playjianTaLevel = 1;
        PlayerDate::mShopBuffItemVideoCountList = {};
        PlayerDate::ChangeShopFreeItemVideoState(true);
        Settings::get().clear();
    }

    static std::string Stored(const std::string& cards)
    {
        std::istringstream words(cards);
        std::string text;
        for (int slot = 0; slot < NewCompositeManager::MAX_GRID_COUNT; ++slot) {
            std::string card = "-";
            // Once the words are used up, the failed read leaves "-" in place, so the remaining
            // slots become empty ones. "2_3 - 0_1" turns into "2_3|4_0|0_1|4_0" and so on.
            words >> card;
            text += (slot ? "|" : "") + (card == "-" ? "4_0" : card);
        }
        return text;
    }

    static void Store(const Save& save)
    {
        Settings& settings = Settings::get();
        settings.set("AllItemFromBoard", Stored(save.cards));
        settings.set("itemMaxLevel", save.armies);
        settings.set("coinData", R"({"coins":")" + std::to_string(save.coins) + R"("})");
    }

    void Open(const Save& save, const std::string& tab = "Btn_guide")
    {
        // Must precede Start, since the game takes its board, armies and coins from the settings.
        Store(save);
        Start(save.income);
        // Set after the start, which could otherwise replace it, and before the tap, so that the
        // tab opens for this level.
        PlayerDate::mPlayLevel = PlayerDate::mEventValueMaxLevel = save.level;
        Tap("Root_Bottom/Buttom/" + tab);
    }

    static std::string Slot(int slot) { return "CompositeBG/CompositeBoard/Slot" + std::to_string(slot); }
    static std::string Cards() { return Settings::get().getText("AllItemFromBoard"); }
    static std::string Armies() { return Settings::get().getText("itemMaxLevel"); }
    static std::string Hint() { return sight::text(ScriptHand::get("GUI_HintPanel:")); }
    void Drag(int from, const std::string& to) { hand.drag(Path(Slot(from)), to, 0.1); }

    // Every card is at rest where it is stored.
    static void ExpectAtRest()
    {
        for (int slot = 0; slot < NewCompositeManager::MAX_GRID_COUNT; ++slot) {
            const BoardCard card = NewCompositeManager::Card(slot);
            const Object& item = Get(Slot(slot) + "/Item");
            EXPECT_FALSE(NewCompositeManager::Instance().isUsing(slot)) << slot;
            // Compared with the stored card, so both a leftover picture in an empty slot and a
            // card without a picture are found.
            ASSERT_EQ(item.isActiveSelf(), !card.IsEmpty()) << slot;
            if (card.IsEmpty())
                continue;
            EXPECT_EQ(sight::text(item.get("Img_bg/Img_lv_bg")), std::to_string(card.level)) << slot;
            // Relative to its slot: a card that is still flying, or was dropped beside its place,
            // has an offset.
            EXPECT_EQ(item.position(), vec3(0)) << slot;
            EXPECT_EQ(item.scale(), vec3(1)) << slot;
        }
    }

    static inline const std::string buy = "CompositeBG/Btn_spawn";
    // No two of them are alike.
    static inline const std::string fullBoard =
        "0_2 0_3 0_4 0_5 0_6 0_7 0_8 1_2 1_1 1_3 1_4 1_5 1_6 1_7 1_8 2_2";
};
