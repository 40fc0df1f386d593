/*
 * Checks how troops talk: a bubble of faces over one fighter, two bubbles of words, conversations
 * in rows, coins that fly at a tap and the warning of a call for help. ChatInfoManager parses the
 * lines and hands them out in turn for each topic, GameChatManager lets the troops speak, and the
 * result is read from GUI_ChatPanel. The tests of words switch isTalkative on first.
 */
#include "game/hud/chatter/Chatter.h"
#include "engine/render/Camera.h"
#include "game/app/core/Global.h"
#include "game/app/panels/LocalizationManager.h"
#include "game/army/Fighter.h"
#include "game/data/TutorialProgress.h"
#include "game/hud/chatter/GameChatManager.h"
#include "tests/game/hud/HudTest.h"

using Topic = ChatInfoManager::Topic;

class ChatterTest : public HudTest
{
protected:
    // These values live in shared objects and would reach the next test.
    void TearDown() override
    {
        chat.isTalkative = false;
        chat.clickNum = 0;
        PlayerDate::mChatUseList = {};
        HudTest::TearDown();
    }

    // In the ranks before the headquarters.
    Fighter& Guard(ArmyType type = ArmyType::eArmySword_1)
    {
        Fighter& fighter = *Fought().armyMaker.CreateArmy(type, Entrance::InFormation);
        Run(0.3f);
        return fighter;
    }
    static const Object& Bubble(const std::string& name) { return ScriptHand::get("GUI_ChatPanel:" + name); }
    static int Rows()
    {
        // Hidden children are not counted.
        const Object& list = Bubble("ChatList/Content");
        int count = 0;
        for (size_t i = 0; i < list.childCount(); ++i)
            count += list.child(i).isActive();
        return count;
    }

    GameChatManager& chat = GameChatManager::Instance();
    ChatInfoManager& lines = ChatInfoManager::Instance();
};

TEST_F(ChatterTest, OneBubbleOfFacesFollowsItsFighter)
{
    Fight(1);
    Fighter& first = Guard();
    Fighter& second = Guard(ArmyType::eArmyShooter_2);
    screen->StartSoundChat(first);
    const Object& bubble = Bubble("SoundChat");
    EXPECT_FALSE(bubble.isActive()) << "the first request only prepares";

    screen->StartSoundChat(first);
    // The bubble is taken, so this request must not move it to the second fighter.
    screen->StartSoundChat(second);
    // Moves the view, so the bubble has to follow the fighter's place on the screen, 100 above it.
    hand.drag("540,600", "+0,30", 0.3);
    Run(3);
    ASSERT_TRUE(bubble.isActive());
    EXPECT_LT(distance(bubble.anchoredPosition(), Global::ShowPos2DUI(first.GetPos()) + vec2(0, 100)), 3);

    // His death frees the bubble within one step, and the second fighter can have it.
    first.Hp = 0;
    step();
    EXPECT_FALSE(bubble.isActive());
    screen->StartSoundChat(second);
    // 4.8 seconds lie within the bubble's time and 5.1 beyond it, counted from the second
    // fighter's own request.
    Run(4.8f);
    EXPECT_TRUE(bubble.isActive()) << "it has its own five seconds";
    Run(0.3f);
    EXPECT_FALSE(bubble.isActive());

    screen->StartSoundChat(second);
    Tap("Root_Top/Top/Btn_Pause");
    EXPECT_FALSE(bubble.isActive());
}

TEST_F(ChatterTest, LinesGoRoundAndBrokenOnesAreLeftOut)
{
    // Three lines survive: "a", "b" and "c" with a real line break between them, and "d". The
    // head, the empty line, the one without a number and the one that is too short are dropped. A
    // further field such as "more" is ignored, and an empty field does not count, so "d" is still
    // the third.
    lines.ParseChat("head\r\n0|1|a\r\n\r\n0|1|b\\nc|more\nx|1|broken\n0|1\n0||2|d", "EnSolo_Win");
    // The place moves on before a line is read, so from 0 the order is second, third, first,
    // second.
    for (const char* const text : {"b\nc", "d", "a", "b\nc"})
        EXPECT_EQ(lines.Next(Topic::Win).at(0).Chat, text);
    // A stored place outside the list, on either side, leads back to the first line.
    for (const int stored : {99, -7}) {
        PlayerDate::mChatUseList[size_t(Topic::Win)] = stored;
        EXPECT_EQ(lines.Next(Topic::Win).at(0).Chat, "a");
    }
    lines.ParseChat("head\n", "EnChat_Boss");
    EXPECT_TRUE(lines.Next(Topic::ChatBoss).empty());
}

TEST_F(ChatterTest, EveryTopicHasLinesInBothLanguages)
{
    // The test above puts its own lines into the shared manager, so the tables are loaded before
    // they are checked.
    lines.Init();
    for (const UseLanguage language : {UseLanguage::Chinese, UseLanguage::English}) {
        LocalizationManager::Instance().OnclickChinaEnglish(language);
        // Goes by number up to ChatRunAway, so a topic placed after it in the enum would not be
        // covered.
        for (int topic = 0; topic <= int(Topic::ChatRunAway); ++topic)
            for (int turn = 0; turn < 4; ++turn)
                EXPECT_FALSE(lines.Next(Topic(topic)).empty()) << topic;
    }
}

TEST_F(ChatterTest, TalkativeTroopsHaveTwoBubblesOfWordsThatKeepApart)
{
    Fight(1);
    Fighter* const troops[] = {&Guard(), &Guard(), &Guard()};
    chat.StartSoloChat(*troops[0], SoloChatType::Win);
    EXPECT_FALSE(ABUIManagerDepend::Instance().CheckIsActive("GUI_ChatPanel")) << "not in play";

    chat.isTalkative = true;
    chat.StartSoloChat(*troops[0], SoloChatType::Click);
    chat.StartSoloChat(*troops[0], SoloChatType::Click);
    Run(0.3f);
    const Object& lower = Bubble("SoloChat[0]");
    const Object& upper = Bubble("SoloChat[1]");
    EXPECT_EQ(sight::text(lower), "Sword's freshly polished.");
    EXPECT_FALSE(upper.isActive()) << "he has one already";

    chat.clickNum = 5;
    // One bubble is taken, so these two ask for the one that is left.
    chat.StartSoloChat(*troops[1], SoloChatType::Click);
    chat.StartSoloChat(*troops[2], SoloChatType::Win);
    Run(0.3f);
    EXPECT_EQ(sight::text(upper), "The enemy is that way!");
    // The distance must exceed the lower bubble's height, or the two would overlap.
    EXPECT_GT(upper.position().y, lower.position().y + lower.size().y);
}

TEST_F(ChatterTest, ConversationKeepsItsLastThreeRowsAndEnds)
{
    Fight(1);
    chat.isTalkative = true;
    chat.StartSpecialChat();
    Run(0.2f);
    EXPECT_EQ(Rows(), 1);
    // By 5.2 seconds the fourth line has pushed out the first, and by 11.7 all rows are gone.
    Run(5);
    EXPECT_EQ(Rows(), 3);
    EXPECT_EQ(sight::text(Bubble("ChatList")).find("bravest"), std::string::npos) << "the first of four";
    Run(6.5f);
    EXPECT_EQ(Rows(), 0);

    chat.StartChat(ChatType::eAttack);
    Run(0.2f);
    screen->CloseChat();
    // Long enough for further lines to appear if closing had only hidden the rows.
    Run(4);
    EXPECT_EQ(Rows(), 0);
}

TEST_F(ChatterTest, TapsOnAFighterLetCoinsFlyThatNobodyGets)
{
    Fight(1);
    const Fighter& fighter = Guard(ArmyType::eArmyMaster_3);
    Run(2);
    const vec2 point = *Camera::main()->canvasPoint(fighter.GetPos() + vec3(0, 0.6f, 0));
    // Taps beside the fighter come first, to show that they count for nothing.
    for (int i = 0; i < 100; ++i)
        hand.tap("100,500");
    EXPECT_EQ(chat.clickNum, 0);
    for (int i = 0; i < 200; ++i)
        hand.tap(std::to_string(int(point.x)) + "," + std::to_string(int(point.y)));
    // About one tap in ten counts. The number is not fixed, hence the wide range from 5 to 35.
    EXPECT_NEAR(chat.clickNum, 20, 15);

    const std::string shown = Text("Root_Top/Top/Coin/CoinCount");
    const std::string coins = PlayerDate::mCoinCount;
    screen->Part<Chatter>().Playclick(fighter);
    EXPECT_TRUE(ABUIManagerDepend::Instance().CheckIsActive("GUI_Coins"));
    Run(1.5f);
    EXPECT_EQ(Text("Root_Top/Top/Coin/CoinCount"), shown);
    EXPECT_EQ(PlayerDate::mCoinCount, coins);
}

TEST_F(ChatterTest, WarningOfACallForHelpWaitsForTheTutorial)
{
    Fight(1);
    Run(3);
    TutorialProgress::Reach(TutorialStep::Victory);
    // No mere question: each call lets half a second pass first.
    const auto warns = [] {
        Run(0.5f);
        return sight::text(ScriptHand::get("GUI_HintPanel:")).find("Warning") != std::string::npos;
    };
    screen->EnemyConvenes();
    EXPECT_FALSE(warns());
    TutorialProgress::Reach(TutorialStep::Merge);
    // The enemy is not called again, so this is the earlier warning, held back until the Merge
    // step.
    EXPECT_TRUE(warns());
}
