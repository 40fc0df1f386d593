/*
 * Turns a ring of four mode cards by drags, taps and direct calls, and reads back which card is in
 * front and which mode is set. SetUp builds the ring from markup with a player past the endless
 * limit; Chosen then judges a card by its exact scale and its glow. The player level, the mode and
 * the settings are static or shared, so they reach beyond a single ring.
 */
#include "engine/platform/Input.h"
#include "game/app/ModeChoice.h"
#include "game/data/PlayerDate.h"
#include "game/ui/carousel/ModeCarousel.h"
#include "game/ui/carousel/ModeSwitch.h"
#include "tests/game/ui/UiTest.h"

class CarouselTest : public UiTest
{
protected:
    void SetUp() override
    {
        UiTest::SetUp();
        PlayerDate::mPlayLevel = 2001;
        PlayerDate::EndlessLimitLevelMin = 2000;
        ModeSwitch::Switched = Tell("scene");

        // The scale curve peaks at 1.1 halfway along, which is the size that Chosen looks for.
        std::string cards;
        for (const char* name : {"Btn_Normal", "Btn_Endless", "QiDai1", "QiDai2"})
            cards += "<Button name='" + std::string(name) +
                     "' box='370 50 340 460'> <Object name='eff_xuanzhong'/> </Button>";
        Show("<Object name='Ring' box='0 660 1080 560'>"
             "<mode-carousel places='0,-600,1200 1,600,1200' scales='0,0 0.5,1.1 1,0'/>" +
             cards + "</Object>");
        Run(0.1f);
    }
    void TearDown() override
    {
        // The level is static and would otherwise carry over into later tests.
        PlayerDate::mPlayLevel = 1;
        UiTest::TearDown();
    }

    static Object& Card(const std::string& name)
    {
        return World::get().root().get("Canvas/UI/probe(Clone)/Ring/" + name);
    }
    // The card that the mode window takes for the chosen one.
    static std::string Chosen()
    {
        // A card between two places misses the exact scale, so a turning ring gives an empty name.
        for (const char* name : {"Btn_Normal", "Btn_Endless", "QiDai1", "QiDai2"})
            if (Card(name).scale() == vec3(1.1f, 1.1f, 1) && Card(name).get("eff_xuanzhong").isActive())
                return name;
        return "";
    }
    static ModeType Mode() { return ModeChoice::CurModeType; }

    static void Drag(float distance)
    {
        Input::get().pressPointer({540, 900});
        step();
        // Five equal moves with a step after each: -60 visits 528, 516, 504, 492 and 480.
        for (int i = 1; i <= 5; ++i) {
            Input::get().movePointer({540 + distance * float(i) / 5, 900});
            step();
        }
        Input::get().releasePointer();
        Run(0.3f);
    }
    static void TapAt(float x)
    {
        Input::get().pressPointer({x, 900});
        Input::get().releasePointer();
        // Shorter than a turn, so a second tap lands while the ring still moves.
        Run(0.1f);
    }
};

TEST_F(CarouselTest, EvenAShortDragGoesOnToTheNextCard)
{
    EXPECT_EQ(Chosen(), "Btn_Normal");
    // All the way round, and back again.
    for (const char* next : {"Btn_Endless", "QiDai1", "QiDai2", "Btn_Normal", "Btn_Endless"}) {
        Drag(-60);
        EXPECT_EQ(Chosen(), next);
    }
    for (const char* next : {"Btn_Normal", "QiDai2", "QiDai1"}) {
        Drag(60);
        EXPECT_EQ(Chosen(), next);
    }
    // A long one goes on as far as the finger.
    Drag(-500);
    // From QiDai1 this is two cards on, past QiDai2.
    EXPECT_EQ(Chosen(), "Btn_Normal");
}

TEST_F(CarouselTest, ATapBringsASideCardAndIsIgnoredWhileTheRingTurns)
{
    TapAt(900);
    TapAt(180);
    EXPECT_EQ(Mode(), ModeType::endlessType);
    Run(0.2f);
    EXPECT_EQ(Chosen(), "Btn_Endless");
    TapAt(540);
    Run(0.2f);
    EXPECT_EQ(Chosen(), "Btn_Endless");
    EXPECT_EQ(story, "scene ");
}

TEST_F(CarouselTest, TheModeFollowsTheCardOnceThePlayerIsFarEnough)
{
    PlayerDate::mPlayLevel = 2000;
    Drag(-60);
    EXPECT_EQ(Chosen(), "Btn_Endless");
    EXPECT_EQ(Mode(), ModeType::nomalType);

    PlayerDate::mPlayLevel = 2001;
    // The card is already in front, so it has to leave and return for the mode to be set anew.
    Drag(60);
    Drag(-60);
    EXPECT_EQ(Mode(), ModeType::endlessType);
    // A placeholder changes nothing.
    Drag(-60);
    EXPECT_EQ(Mode(), ModeType::endlessType);
    Drag(60);
    Drag(60);
    EXPECT_EQ(Mode(), ModeType::nomalType);
}

TEST_F(CarouselTest, OpensAtTheSavedMode)
{
    ModeCarousel& ring = Card("").get<ModeCarousel>("");
    // 4 keeps whichever card is in front: Btn_Endless after 2, Btn_Normal after 1.
    for (const auto& [saved, card] :
         {std::pair{2, "Btn_Endless"}, {4, "Btn_Endless"}, {1, "Btn_Normal"}, {4, "Btn_Normal"}}) {
        Settings::get().set("NowGameMode", saved);
        ring.OpenEndless();
        EXPECT_EQ(Chosen(), card) << saved;
    }
}

TEST_F(CarouselTest, CanBeTurnedWithoutAFinger)
{
    ModeCarousel& ring = Card("").get<ModeCarousel>("");
    ring.OnBtnLeftClick();
    ring.OnBtnLeftClick();
    Run(0.3f);
    // Two calls but one card: the second comes during the turn and is ignored. Two turns would
    // have ended at QiDai1.
    EXPECT_EQ(Chosen(), "QiDai2");
    ring.OnBtnRightClick();
    Run(0.3f);
    EXPECT_EQ(Chosen(), "Btn_Normal");

    Object::create("lock_Endless", &Card("Btn_Endless"));
    ring.ShowOnceTimeEff();
    // Btn_Normal is in front here, so this glow cannot come from being the chosen card.
    EXPECT_TRUE(Card("Btn_Endless/eff_xuanzhong").isActive());
    EXPECT_EQ(Settings::get().getInt("FirstEndlessMode"), 2);
}

TEST_F(CarouselTest, CanBeStoppedBetweenTwoCards)
{
    ModeCarousel& ring = Card("Btn_Normal").parent()->get<ModeCarousel>("");
    ring.OnBtnRightClick();
    Run(0.05f);
    ring.DisableLerpTween();
    const vec3 stopped = Card("Btn_Normal").position();
    Run(0.5f);
    EXPECT_EQ(Card("Btn_Normal").position(), stopped);
    EXPECT_EQ(Chosen(), "");
}
