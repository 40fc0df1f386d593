/*
 * Checks what it takes to enter the endless mode from the hub: tickets, videos that bring more of
 * them, and a video for a head start. Each test begins with StartAtNight, which returns to the hub
 * in endless mode with three tickets in hand. The tests then compare the tickets and the day's
 * count before and after a run begins, since a cancelled question or a broken-off video must cost
 * nothing.
 */
#include "game/app/ModeChoice.h"
#include "game/battle/ModeLogicManager.h"
#include "game/data/PlayerDate.h"
#include "game/data/endless/EndlessTickets.h"
#include "tests/game/hub/HubTest.h"

static const std::string bar = "Root_Bottom/Buttom/";

class EndlessEntryTest : public HubTest
{
protected:
    // Level and mode are changed while the hub is left, so that it comes back already in endless
    // mode.
    void StartAtNight()
    {
        Start();
        Leave();
        PlayerDate::mPlayLevel = PlayerDate::EndlessLimitLevelMin + 2;
        ModeChoice::CurModeType = ModeType::endlessType;
        ComeBack(BattleOutcome::GivenUp, 1);
    }
    void TearDown() override
    {
        battles.ExitGame();
        HubTest::TearDown();
    }

    ModeLogicManager& battles = ModeLogicManager::Instance();
};

TEST_F(EndlessEntryTest, FiveVideosADayBringTickets)
{
    StartAtNight();
    // Uses up a ticket without entering a battle, so the hub stays open for the next tap.
    const auto spendTicket = [] {
        Settings::get().set("isPauseEndless", 1);
        EndlessTickets::BeginRun();
    };
    for (int left = 5; left > 0; --left) {
        spendTicket();
        Tap("Root_Top/Top/Root_endless/img_endless");
        EXPECT_TRUE(Text("Root_NoEnoughTicket/Root_scale/Number").ends_with(std::to_string(left)));
        Watch("Root_NoEnoughTicket/Root_scale/Btn_adRecv");
        Run(2);
        // One ticket was spent and one video watched, so the count is back at 3 in each round.
        EXPECT_EQ(EndlessTickets::Owned(), 3);
    }
    spendTicket();
    Tap("Root_Top/Top/Root_endless/img_endless");
    // After five videos the same tap no longer brings up the offer.
    EXPECT_FALSE(Shown("Root_NoEnoughTicket"));
}

TEST_F(EndlessEntryTest, OnlyARunThatStartsCostsATicketAndCountsForTheDay)
{
    StartAtNight();
    PlayerDate::UpdateEndLessTime();
    // Uses up the day's runs first, so that the next one has to be paid with a ticket.
    while (PlayerDate::mPlayEndLessCount < PlayerDate::mMaxPlayEndLessCount)
        PlayerDate::ChangePlayEndLessCount();
    const int played = PlayerDate::mPlayEndLessCount;
    Tap(bar + "Btn_Endless");
    hand.tap("GUI_HintPanel:Root_EndLess/Btn_Cancel");
    Run(1);
    EXPECT_EQ(EndlessTickets::Owned(), 3);
    EXPECT_EQ(PlayerDate::mPlayEndLessCount, played);
    Tap(bar + "Btn_Endless");
    hand.tap("GUI_HintPanel:Root_EndLess/Btn_Sure");
    EXPECT_FALSE(GUI_CompoundPanel::Get()->IsCanOnClick()) << "the ticket is still leaving";
    Run(1);
    EXPECT_EQ(EndlessTickets::Owned(), 2);
    EXPECT_EQ(PlayerDate::mPlayEndLessCount, played + 1);
    EXPECT_FALSE(GUI_CompoundPanel::Get()->IsOpen());
}

TEST_F(EndlessEntryTest, OnlyAWholeVideoGivesTheHeadStart)
{
    StartAtNight();
    EXPECT_FALSE(Shown(bar + "Btn_Attack")) << "it does nothing at night";
    Tap(bar + "Btn_level");
    EXPECT_EQ(Get(bar + "Btn_level").scale(), vec3(0.85f));
    using enum LocalHost::Ending;
    // Succeed has to come last because it starts the battle and closes the hub. The two endings
    // before it leave the offer open and the three tickets untouched.
    for (const auto ending : {Close, Fail, Succeed}) {
        Watch("Root_levelOne/Root_scale/Btn_adRecv", ending);
        Run(1);
        EXPECT_EQ(battles.Is_level, ending == Succeed);
        EXPECT_EQ(EndlessTickets::Owned(), ending == Succeed ? 2 : 3);
        EXPECT_EQ(GUI_CompoundPanel::Get()->IsOpen(), ending != Succeed);
    }
}
