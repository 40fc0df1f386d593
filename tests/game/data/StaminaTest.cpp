/*
 * Checks how stamina grows with time, when the player is reminded, and how a label counts up. Time
 * reaches VitManager in three ways: OnlineReduceVit each second of play, OnlineIntiVit around an
 * absence, and IntiCurrentVit at a start. They share the settings currentVit and OutLineVitTime,
 * so a point counted by one must not be counted again by another. Under the game's own rules a
 * minute brings one point, up to 50.
 */
#include "tests/Common.h"

#include "engine/Engine.h"
#include "engine/gui/text/Text.h"
#include "engine/net/Network.h"
#include "game/app/host/LocalHost.h"
#include "game/data/endless/EndlessTickets.h"
#include "game/data/stamina/VitManager.h"
#include "game/data/stamina/VitRollUp.h"
#include "game/main/Game.h"
#include "tests/OwnRun.h"

namespace {

constexpr int64_t start = 1772452800000;

VitManager& playerWith(int stamina)
{
    Clock::get().script(start, 0);
    Settings::get().set("currentVit", stamina);
    // Without this, the time left by an earlier player in the same run would count as an absence.
    // It has to go before IntiCurrentVit.
    Settings::get().remove("OutLineVitTime");
    VitManager::Instance().IntiCurrentVit();
    return VitManager::Instance();
}

// The game runs for some seconds.
void play(int seconds)
{
    // One call for each second, as in a running game. Clock::pass in the tests is time that goes
    // by without these calls.
    for (int i = 0; i < seconds; ++i) {
        Clock::get().advance(1);
        VitManager::Instance().OnlineReduceVit();
    }
}

} // namespace

TEST(Stamina, GrowsWhileAway)
{
    struct
    {
        int before;
        double secondsAway;
        // Ten minutes and 59 seconds bring 10 points, and the rest is dropped. The other rows stop
        // at 50, keep 20 when the clock is set back an hour, and survive a huge absence.
        int after;
    } const cases[] = {{20, 659, 30}, {20, 1800, 50},  {45, 600, 50},
                       {50, 600, 50}, {20, -3600, 20}, {20, 1e9, 50}};
    // The growth must be the same with and without a connection.
    for (const bool isOnline : {true, false})
        ownRun([&] {
            Network::script(isOnline);
            for (const auto& c : cases) {
                VitManager& stamina = playerWith(c.before);
                Clock::get().pass(c.secondsAway);
                stamina.OnlineIntiVit();
                EXPECT_EQ(stamina.CurrentPlayerVit(), c.after) << c.secondsAway;
                EXPECT_EQ(Settings::get().getInt("currentVit"), c.after);
                // The absence is used up, so asking again at the same moment adds nothing.
                stamina.OnlineIntiVit();
                EXPECT_EQ(stamina.CurrentPlayerVit(), c.after);
            }
        });
}

TEST(Stamina, GrowsWhilePlaying)
{
    ownRun([] {
        VitManager& stamina = playerWith(3);
        play(59);
        EXPECT_EQ(stamina.CurrentPlayerVit(), 3);
        play(2);
        EXPECT_EQ(stamina.CurrentPlayerVit(), 4);
        // Setting the clock back an hour must not delay the next point by that hour. It comes
        // after the usual minute.
        Clock::get().pass(-3600);
        play(61);
        EXPECT_EQ(stamina.CurrentPlayerVit(), 5);
        stamina.SetCurrentVit(49);
        // Ten minutes would bring ten points, but 49 stops at 50.
        play(600);
        EXPECT_EQ(stamina.CurrentPlayerVit(), 50);
        // A full player spends, and the next point takes its whole time.
        stamina.SetCurrentVit(45);
        play(59);
        EXPECT_EQ(stamina.CurrentPlayerVit(), 45);
    });
}

TEST(Stamina, GrowsInFullWhileTheComputerSleeps)
{
    ownRun([] {
        VitManager& stamina = playerWith(5);
        play(10);
        Clock::get().pass(30 * 60);
        // A single call after the sleep makes up for all thirty minutes, 5 to 35.
        play(1);
        EXPECT_EQ(stamina.CurrentPlayerVit(), 35);
    });
}

TEST(Stamina, EachAbsenceCountsInWholeSteps)
{
    ownRun([] {
        VitManager& stamina = playerWith(20);
        play(50);
        stamina.OnlineIntiVit();
        // The 50 seconds played and the 659 away are not added together. That would make 11 whole
        // minutes, but only 10 points come.
        Clock::get().pass(659);
        stamina.OnlineIntiVit();
        EXPECT_EQ(stamina.CurrentPlayerVit(), 30);
        play(59);
        EXPECT_EQ(stamina.CurrentPlayerVit(), 30);
        play(2);
        EXPECT_EQ(stamina.CurrentPlayerVit(), 31);

        // A minimised game is closed, and begins again later.
        stamina.OnlineIntiVit();
        // Two absences of five minutes bring 5 points each, 31 to 41, although the second ends
        // with a new start instead of a return.
        Clock::get().pass(300);
        stamina.OnlineIntiVit();
        Clock::get().pass(300);
        stamina.IntiCurrentVit();
        EXPECT_EQ(stamina.CurrentPlayerVit(), 41);
    });
}

TEST(Stamina, GrowsAfterAnEndWithoutWarning)
{
    ownRun([] {
        VitManager& stamina = playerWith(20);
        // No OnlineIntiVit marks the end here, so playing itself must keep the stored time up to
        // date: 1 point for the 70 seconds and 10 for the ten minutes.
        play(70);
        Clock::get().pass(600);
        stamina.IntiCurrentVit();
        EXPECT_EQ(stamina.CurrentPlayerVit(), 31);

        // The time during which there was enough brings nothing.
        stamina.SetCurrentVit(49);
        play(3600);
        stamina.SetCurrentVit(45);
        stamina.IntiCurrentVit();
        EXPECT_EQ(stamina.CurrentPlayerVit(), 45);
    });
}

TEST(Stamina, NewPlayersBeginWithAll)
{
    ownRun([] {
        // Nothing is stored yet, and a new player gets the full 50.
        VitManager::Instance().IntiCurrentVit();
        EXPECT_EQ(VitManager::Instance().CurrentPlayerVit(), 50);
    });
}

TEST(Stamina, ThePhoneRemindsWithAnotherTextEachTime)
{
    ownRun([] {
        Game::Start({.assets = "assets/", .isTaught = true});
        VitManager& stamina = playerWith(20);
        std::set<std::string> texts;
        for (int i = 0; i < 4; ++i) {
            stamina.PushWhenFull();
            const LocalHost::Event& push = LocalHost::Instance().Events().back();
            EXPECT_EQ(push.name, "AddPush");
            // 30 points are missing, so the reminder is due in 30 minutes. The host gets seconds,
            // while start is in milliseconds.
            EXPECT_EQ(push.values.at(1), std::to_string(start / 1000 + 30 * 60));
            texts.insert(push.values.at(0));
        }
        // Four reminders use three texts, so one of them has come back.
        EXPECT_EQ(texts.size(), 3);

        const size_t before = LocalHost::Instance().Events().size();
        // With no run begun the tickets are full, and there is nothing to remind of. BeginRun uses
        // one, which is back after an hour.
        EndlessTickets::PushWhenFull();
        EXPECT_EQ(LocalHost::Instance().Events().size(), before);
        EndlessTickets::BeginRun();
        EndlessTickets::PushWhenFull();
        EXPECT_EQ(LocalHost::Instance().Events().back().values.at(1), std::to_string(start / 1000 + 60 * 60));

        // It has come true, which holds until the next day.
        playerWith(50);
        playerWith(20).PushWhenFull();
        EXPECT_EQ(LocalHost::Instance().Events().size(), before + 1);
        Clock::get().pass(24 * 60 * 60);
        stamina.IntiCurrentVit();
        EXPECT_EQ(Settings::get().getInt("IsCompletePush"), 0);
    });
}

TEST(Stamina, ALabelCountsUp)
{
    ownRun([] {
        Game::Start({.assets = "assets/", .isTaught = true});
        for (int tick = 0; tick < 60; ++tick)
            step();

        Text& label = Object::create("label").add<Text>();
        RollUpVit(label, 10, 25);
        // atoi stops at the slash, which leaves the number counted so far. The label has already
        // moved on from 10 before the first step.
        const int first = std::atoi(label.text().c_str());
        EXPECT_TRUE(first == 14 || first == 15) << label.text();
        for (int tick = 0; tick < 30; ++tick)
            step();
        EXPECT_EQ(label.text(), "25/50");

        RollUpVit(label, 10, 25);
        // The label goes away in the middle of its count. Nothing is compared afterwards: the
        // steps must simply run on without touching it.
        label.object().destroy();
        for (int tick = 0; tick < 30; ++tick)
            step();
    });
}
