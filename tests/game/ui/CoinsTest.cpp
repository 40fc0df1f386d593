/*
 * Sends bursts of icons across the canvas and counts them in the air and on landing. Icons reads
 * the panel's children, where landed icons stay as inactive objects for reuse, while arrived
 * counts single icons and story whole flights.
 */
#include "engine/gui/Canvas.h"
#include "game/ui/flights/GUI_Coins.h"
#include "tests/game/ui/UiTest.h"

class CoinsTest : public UiTest
{
protected:
    // The icons that are in the air, or all that there are.
    static int Icons(bool onlyFlying = true)
    {
        const Object& panel = World::get().root().get("Canvas/UI/GUI_Coins(Clone)");
        int count = 0;
        for (size_t i = 0; i < panel.childCount(); ++i)
            count += !onlyFlying || panel.child(i).isActiveSelf();
        return count;
    }

    void Fly(const std::string& amount)
    {
        const FlyCourse course{.startPos = Canvas::get().toWorld({540, 1200}),
                               .endPos = Canvas::get().toWorld({690, 76}),
                               .minDis = 0.15f,
                               .maxDis = 0.35f,
                               .disRatio = 10,
                               .minTime1 = 0.25f};
        GUI_Coins::Open().StartFlyCoins(amount, course, Tell("landed"), [this] { ++arrived; });
    }

    int arrived = 0;
};

TEST_F(CoinsTest, LargerAmountsFlyMoreIconsAndEveryFlightLandsOnce)
{
    struct Case
    {
        const char* amount;
        int icons;
    };
    // Pairs such as 99 and 100, or 99999 and 100000, sit on both sides of a limit; beyond the last
    // one the number stays at 50.
    for (const auto& [amount, icons] : {Case{"99", 15}, Case{"100", 25}, Case{"1000", 32}, Case{"99999", 42},
                                        Case{"100000", 50}, Case{"1000000000000", 50}}) {
        story.clear();
        arrived = 0;
        Fly(amount);
        Run(0.1f);
        EXPECT_EQ(Icons(), icons) << amount;
        EXPECT_EQ(arrived, 0);
        Run(2);
        EXPECT_EQ(arrived, icons) << amount;
        EXPECT_EQ(story, "landed ");
        EXPECT_EQ(Icons(), 0);
    }
}

TEST_F(CoinsTest, IconsFlyAgainInsteadOfNewOnes)
{
    Fly("100000");
    Run(2);
    const int icons = Icons(false);
    Fly("99");
    Run(2);
    Fly("1000");
    Run(0.1f);
    EXPECT_EQ(Icons(false), icons);

    // A second burst at the same time needs its own.
    Fly("99");
    // 18 of the 50 are idle while 32 fly, yet the new burst adds 15 of its own.
    EXPECT_EQ(Icons(false), icons + 15);
    Run(2);
    EXPECT_EQ(story, "landed landed landed landed ");
}

TEST_F(CoinsTest, ALandingMayStartTheNextFlight)
{
    const FlyCourse still;
    // The second flight starts from within the first one's callback; still is captured by
    // reference and outlives both.
    GUI_Coins::Open().StartFlyVit(still, [&] { GUI_Coins::Open().StartFlyTicket(still, Tell("ticket")); });
    Run(3);
    EXPECT_EQ(story, "ticket ");
}

TEST_F(CoinsTest, NothingFliesWhileTheGameStandsStill)
{
    Fly("99");
    // At scale 0 no game time passes, so three seconds of running bring no landing.
    Clock::get().setScale(0);
    Run(3);
    EXPECT_EQ(Icons(), 15);
    EXPECT_EQ(story, "");
}
