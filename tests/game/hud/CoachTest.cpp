/*
 * Checks the hints that teach a new player and the camera that follows his attack. The battles are
 * arranged more than played: GrowTo fills the army, MeetAt places a fight at a chosen depth and
 * RunTo moves on to a time of the battle. Each Fight begins a new battle, while presses of the
 * create buttons are remembered across them.
 */
#include "engine/render/Camera.h"
#include "game/army/Fighter.h"
#include "game/battle/camera/CameraAnimatior.h"
#include "tests/game/hud/HudTest.h"

class CoachTest : public HudTest
{
protected:
    // Only adds: a larger army stays as it is. The loop relies on each new troop raising
    // HeroCount.
    void GrowTo(int heroes)
    {
        while (Fought().recruits.HeroCount() < heroes)
            Fought().armyMaker.CreateArmy(ArmyType::eArmySword_1);
        Run(0.1f);
    }
    void Drag() { hand.drag("540,600", "+0,200", 0.3); }
    // A fight that nobody wins, between the first troop and a monster.
    void MeetAt(float z)
    {
        // An enemy is made only when there is none, since the first fighter of each army is used
        // below.
        if (Fought().enemy.fighters.empty())
            Fought().monterMaker.MoterCreateArmy(ArmyType::eArmySword_1);
        for (const Army* army : {&Fought().player, &Fought().enemy}) {
            Fighter& fighter = *army->fighters.front();
            // Keeps both alive while the camera is watched.
            fighter.Shield(1000);
            fighter.GetObj().setWorldPosition({army->side.forward * -0.5f, 0, z});
        }
    }
    static float CameraZ() { return CameraAnimatior::Instance()->object().position().z; }

    const std::string attackHint = "CreateList/GameState/Tutorial_Attack";
    const std::string dragHint = "CreateList/Tutorial/DragCamera";
};

TEST_F(CoachTest, ALargeArmyIsToldToAttackOnTheFirstLevels)
{
    // Levels on either side of those with the hint, where even 50 heroes bring none.
    for (const int level : {1, 6}) {
        Fight(level);
        GrowTo(50);
        EXPECT_FALSE(Shown(attackHint)) << level;
    }
    Fight(2);
    RunTo(3);
    // 39 are too few and 45 are enough.
    GrowTo(39);
    EXPECT_FALSE(Shown(attackHint));
    GrowTo(45);
    EXPECT_TRUE(Shown(attackHint));
    Run(6);
    EXPECT_FALSE(Shown(attackHint));
    Pause();
    Continue();
    RunTo(20.6f);
    EXPECT_TRUE(Shown(attackHint)) << "every 20 seconds, also after a pause";
    GrowTo(50);
    // The same six seconds that ended the hint before do not end it with 50 heroes.
    Run(6);
    EXPECT_TRUE(Shown(attackHint)) << "a full army is told over and over";
    Tap(attack);
    Run(0.3f);
    EXPECT_FALSE(Shown(attackHint));
}

TEST_F(CoachTest, WhoAttacksLearnsToDragUnlessHeKnowsHow)
{
    for (const bool knows : {false, true}) {
        Fight(2);
        Tap(attack);
        if (knows)
            Drag();
        // At 6 seconds the hint depends on the drag. By 12 it is gone in any case.
        RunTo(6);
        EXPECT_EQ(Shown(dragHint), !knows);
        RunTo(12);
        EXPECT_FALSE(Shown(dragHint));
    }
}

TEST_F(CoachTest, CameraFollowsTheAttackToAFightThatHomeDoesNotShow)
{
    // Each case does something between the order to attack and the fight, and says whether the
    // camera should then advance. A real drag stops it, while a tap, a short recall or a pause
    // does not. The first and the eighth level have no such camera.
    const struct
    {
        const char* what;
        int level;
        std::function<void()> meanwhile;
        bool advances;
    } cases[] = {
        {"attack", 2, [] {}, true},
        {"a tap that is no drag", 2, [this] { hand.tap("540,900"); }, true},
        {"called back for a moment", 2, [this] { Tap(guard), Tap(attack); }, true},
        {"drag", 2, [this] { Drag(), Run(3); }, false},
        {"pause", 2, [this] { Pause(), Continue(); }, true},
        {"first level", 1, [] {}, false},
        {"later level", 8, [] {}, false},
    };
    for (const auto& [what, level, meanwhile, advances] : cases) {
        Fight(level);
        GrowTo(6);
        RunTo(3.6f);
        Tap(attack);
        meanwhile();
        // Measured after the interlude, because a drag moves the camera itself.
        const float before = CameraZ();
        // Home still shows a fight at 40, so the camera stays. At 57 it has to move by more than
        // 20.
        MeetAt(40);
        Run(1);
        EXPECT_NEAR(CameraZ(), before, 0.1f) << what;
        MeetAt(57);
        Run(2);
        EXPECT_EQ(CameraZ() > before + 20, advances) << what;
        // Without an advance there is no way home to check.
        if (!advances)
            continue;
        const vec2 fight = *Camera::main()->canvasPoint(Fought().player.fighters.front()->GetPos());
        EXPECT_TRUE(fight.y > 400 && fight.y < 1400) << fight.y;
        Tap(guard);
        Run(2);
        EXPECT_NEAR(CameraZ(), CameraAnimatior::home, 0.6f) << "it comes home with the army";
    }
}

TEST_F(CoachTest, NobodyIsToldToAttackWhereThereIsNoHeadquarters)
{
    Fight(5);
    // Checked first, as the rest would prove nothing if this level had a headquarters.
    ASSERT_FALSE(Fought().enemy.HasHome());
    RunTo(3);
    GrowTo(50);
    EXPECT_FALSE(Shown(attackHint));
}

TEST_F(CoachTest, SecondLevelPointsAtMinersThenAtWarriors)
{
    // Joins the names, so that pointing at both at once would show as "minerwarrior".
    const auto pointsAt = [this] {
        return std::string(Shown(miner + "/Tutorial_Create") ? "miner" : "") +
               (Shown(warrior + "/Tutorial_Create") ? "warrior" : "");
    };
    Fight(2);
    // Stops just before the pointer is due, so one still waiting would turn up in the next battle.
    RunTo(3.5f);
    Fight(3);
    RunTo(4.5f);
    EXPECT_EQ(pointsAt(), "") << "nothing is left over from the last battle";

    Fight(2);
    RunTo(3.9f);
    EXPECT_EQ(pointsAt(), "");
    RunTo(4.1f);
    // Three presses of the miner button are asked for, then the pointer goes on to the warrior.
    for (int i = 0; i < 3; ++i) {
        EXPECT_EQ(pointsAt(), "miner");
        Tap(miner);
    }
    Tap(warrior);

    Fight(2);
    RunTo(4.1f);
    // One press in the last battle and two here make three warriors.
    for (int i = 0; i < 2; ++i) {
        EXPECT_EQ(pointsAt(), "warrior") << "the presses of all battles count";
        Tap(warrior);
    }
    EXPECT_EQ(pointsAt(), "");
    // Later in the battle the pointer comes back, until one more warrior is ordered.
    RunTo(20.5f);
    EXPECT_EQ(pointsAt(), "warrior") << "too few of them";
    Tap(warrior);
    EXPECT_EQ(pointsAt(), "");
}
