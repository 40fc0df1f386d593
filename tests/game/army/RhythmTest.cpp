/*
 * Steps the engine one tick at a time, sixty to a second, and compares what happens to a victim
 * with expected rates, damage, resting times and turns. Hits() is the centre of it: it refills the
 * victim, pins him to his place, steps once and records what he lost. The number of its entries
 * gives the rate of the blows, and Mean() their strength. Tests that loop over cases begin each
 * one with Clear() or Level(), so that fighters of the last case cannot disturb the next, and
 * fetch their armies and fighters again afterwards. The boss tests share VictimOfBoss(), which
 * leaves the boss as the enemy's first fighter.
 */
#include "tests/game/battle/ArenaTest.h"

#include <numeric>
#include <set>

#include "engine/anim/Animator.h"
#include "game/army/buildings/GuardTowerBase.h"
#include "game/army/kinds/FighterType.h"
#include "game/modes/endless/field/MofaTaBase.h"

// Counts and times what fighters and towers do when nobody disturbs them.
class RhythmTest : public ArenaTest
{
protected:
    static constexpr ArmyType miner = ArmyType::eArmyMill_4;

    // What he loses in each tick in which he loses anything. He is held in his place.
    static std::vector<float> Hits(Fighter& victim, float seconds)
    {
        // Taken once and restored before each step, so a blow that pushes him cannot carry him out
        // of reach of the next one.
        const vec3 place = victim.GetPos();
        std::vector<float> hits;
        for (int tick = 0; tick < int(seconds * 60); ++tick) {
            // Health is refilled before the step, so the loss found after it belongs to this tick
            // alone. Blows that land in the same tick add up to one entry.
            victim.Hp = victim.MaxHp;
            victim.GetObj().setWorldPosition(place);
            engine::step();
            if (victim.Hp < victim.MaxHp)
                hits.push_back(victim.MaxHp - victim.Hp);
        }
        return hits;
    }
    static float Mean(const std::vector<float>& hits)
    {
        // An empty list gives 0 / 1 = 0 instead of a division by zero.
        return std::accumulate(hits.begin(), hits.end(), 0.0f) / float(std::max<size_t>(hits.size(), 1));
    }
    // Somebody who outlives everything, before the boss of that level, who is at his post.
    Fighter& VictimOfBoss(int level)
    {
        const Fighter& boss = *Level(level).enemy.fighters.at(0);
        // This comes before the victim is made, who would otherwise be dismissed with the rest.
        battle().player.Dismiss();
        // The boss is set down at the end of his way, so no time is lost on his march.
        Put(battle().enemy.fighters[0].get(), boss.mEndPos().z);
        Run(0.5f);
        Fighter& victim = Dummy(Troop(mage, boss.GetPos().z - 1.5f));
        // Dummy() has set health and maximum to 1e6. Only the maximum is raised here, and the
        // first tick of Hits() fills the health up to it. What Hits() returns is dropped, as this
        // second is just for settling.
        victim.MaxHp = 1e9f;
        Hits(victim, 1);
        return victim;
    }
    // Lets a test treat both sides alike: the same call makes a troop for the player's army and a
    // monster for the other.
    Fighter& Of(const Army& army, ArmyType type, float z)
    {
        return army.side.isPlayer ? Troop(type, z) : Monster(type, z);
    }
};

TEST_F(RhythmTest, EachKindWalksReachesAndStrikesAsItsStrengthSays)
{
    constexpr float seconds = 30;
    const struct
    {
        bool isPlayers;
        ArmyType type;
        float attackSpeed;
        float reach;
        float hitsPerSecond;
        // Of an attack of 100. Most blows of a sword are heavy, and a spell burns hotter each time.
        float harm;
        float tolerance;
    } cases[] = {
        {true, sword, 1.5f, 1, 1.5f, 138, 10}, {false, sword, 1.5f, 1, 1.5f, 138, 10},
        {true, shooter, 3, 6, 3, 100, 0.1f},   {false, shooter, 1.5f, 6, 1.5f, 100, 0.1f},
        {true, mage, 3, 6, 4 / 3.0f, 125, 1},  {false, mage, 3, 6, 5 / 3.0f, 130, 1},
    };
    for (const auto& row : cases) {
        SCOPED_TRACE(testing::Message() << row.isPlayers << " " << int(row.type));
        Clear();
        Army& army = row.isPlayers ? battle().player : battle().enemy;
        Attack(army);
        Fighter& victim = Dummy(Of(army.Foe(), miner, 45));
        // The fighter starts 15 behind the victim as seen from his own side: with a forward of 1
        // he is at 30, with -1 at 60, and the victim is at 45 either way.
        Fighter& fighter = Of(army, row.type, 45 - army.side.forward * 15);
        // After the dice have counted him.
        battle().clock.Run(0.5f);
        // Replaces the whole strength, so pace, rate and damage below follow from these figures
        // and not from his level.
        fighter.strength = {.attack = 100, .moveSpeed = 4, .attackSpeed = row.attackSpeed, .attackRang = 6};

        // He sees nobody yet, and so runs nobody down.
        Run(0.6f);
        const vec3 start = fighter.GetPos();
        Run(0.5f);
        // At a moveSpeed of 4 he covers 2 in half a second.
        EXPECT_NEAR(distance(start, fighter.GetPos()), 2, 0.05f);
        ASSERT_TRUE(Until(5, [&] { return fighter.stateType == PlayStateType::attack; }));
        EXPECT_NEAR(fighter.DistanceTo(victim), row.reach, 0.1f);

        // Moves the victim well inside the reach, so small shifts of the fighter do not interrupt
        // his blows. From a reach of 6 he comes to 3.6, from 1 to 0.6.
        victim.GetObj().setWorldPosition(glm::mix(fighter.GetPos(), victim.GetPos(), 0.6f));
        // The first two seconds are thrown away, so that counting starts when the blows already
        // follow their beat.
        Hits(victim, 2);
        std::vector<float> hits = Hits(victim, seconds);
        // Losses of half the maximum, here 500,000, or more are no ordinary blows at an attack of
        // 100. A single one would ruin the mean.
        std::erase_if(hits, [&](float hit) { return hit >= victim.MaxHp / 2; });
        // For 1.5 hits a second this expects 45 entries in 30 seconds, give or take 3.
        EXPECT_NEAR(float(hits.size()) / seconds, row.hitsPerSecond, 0.1f);
        EXPECT_NEAR(Mean(hits), row.harm, row.tolerance);
    }
}

TEST_F(RhythmTest, ABomberThrowsOneBombWithEachSwing)
{
    Fighter& victim = Dummy(Monster(miner, 24));
    // An attackSpeed of 1.5 makes 15 swings in ten seconds, hence 15 hits below if each swing
    // throws exactly one bomb.
    battle().armyMaker.CreateZhaDanRen(vec3(0, 0, 21))->strength.attackSpeed = 1.5f;
    Hits(victim, 2);
    const std::vector<float> hits = Hits(victim, 10);
    EXPECT_EQ(hits.size(), 15u);
    // A bomb costs a fifth of the maximum: 200,000 of a dummy's 1e6.
    EXPECT_NEAR(Mean(hits), victim.MaxHp / 5, 1);
}

TEST_F(RhythmTest, EachSwingShowsAnEffectOfItsOwn)
{
    using Names = std::set<std::string>;
    const struct
    {
        bool isPlayers;
        Names swings;
    } cases[] = {{true, {"eff_attack1", "eff_attack2", "eff_attack4"}},
                 {false, {"eff_attack1", "eff_attack6", "eff_attack7", "eff_attack8"}}};
    for (const auto& row : cases) {
        Clear();
        Army& army = row.isPlayers ? battle().player : battle().enemy;
        Attack(army);
        Fighter& victim = Dummy(Of(army.Foe(), miner, 45));
        Fighter& fighter = Of(army, sword, 45 - army.side.forward);
        fighter.GetPlayType().OrderSpecial();
        // A set drops repeats, and comparing it whole fails on a missing effect as well as on one
        // that should not appear.
        Names seen;
        for (int tick = 0; tick < 1200; ++tick) {
            // One tick only, so the effects are looked at after each step and a brief one is not
            // missed.
            Hits(victim, 1 / 60.0f);
            const Object& body = fighter.GetObj();
            for (size_t i = 0; i < body.childCount(); ++i)
                if (body.child(i).isActive() && body.child(i).name().starts_with("eff_attack"))
                    seen.insert(body.child(i).name());
        }
        EXPECT_EQ(seen, row.swings);
    }
}

TEST_F(RhythmTest, AMagicTowerTakesHalfOfAllNearItsPreyEverySecondAndAHalf)
{
    MofaTaBase tower(battle().player, {0, 0, 50});
    // They stand 7.9, 9.8 and 10 from the tower. The second is 1.9 from the first and the third
    // 2.1, and it is the third who is to stay unhurt.
    const Fighter* const troops[] = {&Dummy(Troop(sword, 42.1f)), &Dummy(Troop(sword, 40.2f)),
                                     &Dummy(Troop(sword, 40))};
    // Runs the tower by hand without stepping the engine, so nothing else acts meanwhile. The time
    // adds up over the calls: the checks fall at 1.6, 1.8 and 3.3 seconds.
    const auto healthAfter = [&](float seconds) {
        for (int tick = 0; tick < int(seconds * 60); ++tick)
            tower.Run(float(Clock::tick));
        return vec3(troops[0]->Hp, troops[1]->Hp, troops[2]->Hp) / troops[0]->MaxHp;
    };
    EXPECT_EQ(healthAfter(1.6f), vec3(1));
    EXPECT_EQ(healthAfter(0.2f), vec3(0.5f, 0.5f, 1));
    EXPECT_EQ(healthAfter(1.5f), vec3(0, 0, 1));
}

TEST_F(RhythmTest, TowersShootEveryTwoSecondsAtWhoIsWithinTen)
{
    for (const float away : {9.5f, 10.1f}) {
        // A fresh level brings back the towers that Clear() removed. That is why only the fighters
        // are dismissed here.
        Level(2).enemy.gold = -1'000'000;
        for (Army* army : {&battle().player, &battle().enemy})
            army->Dismiss();
        Fighter& victim = Dummy(Monster(miner, 0));
        // Measured from the tower itself, so the distance is exactly 9.5 or 10.1, on either side
        // of the limit of 10.
        victim.GetObj().setWorldPosition(battle().player.towers[0]->GetPos() + vec3(0, 0, away));
        Run(1);
        EXPECT_EQ(Hits(victim, 10).size(), away < 10 ? 5u : 0u);
    }
}

TEST_F(RhythmTest, AMinerBringsFourBlowsHomeAndIsQuickerInARage)
{
    const auto loadsOf = [&](Army& army) {
        army.needsBuilder = false;
        Fighter& digger = Of(army, miner, army.side.headquarters + army.side.forward * 2);
        digger.strength = {.attack = 1000, .moveSpeed = 3, .attackSpeed = 1};
        int loads = 0;
        for (int tick = 0; tick < 60 * 60; ++tick) {
            // Gold is compared over a single step and put back afterwards, so nothing piles up to
            // be spent. A load shows as a jump of four blows of 1000 each. Smaller income stays
            // below 4000 and is not counted, and a fifth blow would break the upper limit.
            const int before = army.gold;
            engine::step();
            loads += army.gold - before >= 4000;
            EXPECT_LT(army.gold - before, 5000);
            army.gold = before;
        }
        return loads;
    };
    // Four seconds of blows, and four or five metres there and back.
    EXPECT_NEAR(loadsOf(battle().player), 8, 1);
    // Without this the first digger would go on working beside the next one.
    Clear();
    EXPECT_NEAR(loadsOf(battle().enemy), 8, 1);
    Clear();
    battle().StartBuff();
    EXPECT_NEAR(loadsOf(battle().player), 11, 1);
    const Fighter& digger = *battle().player.fighters.at(0);
    ASSERT_TRUE(Until(5, [&] { return digger.GetAnimator().isIn("Move"); }));
    // The rage doubles the speed of his clips while he walks, too.
    EXPECT_EQ(digger.GetAnimator().speed, 2);
}

TEST_F(RhythmTest, AHurtMinerRestsOnceInHisShelterAndThenMillsAbout)
{
    const struct
    {
        // least and most bound the rest in seconds; shelter and hideout are places along z.
        bool isPlayers;
        float least, most, shelter, hideout;
    } cases[] = {{true, 5, 9, 13, 11.5f}, {false, 3, 4, 74, 75}};
    for (const auto& row : cases) {
        Clear();
        Army& army = row.isPlayers ? battle().player : battle().enemy;
        army.needsBuilder = false;
        Fighter& digger = Of(army, miner, army.side.guard);
        Dummy(Of(army.Foe(), miner, army.side.alarm - army.side.forward));
        // He keeps a fifth of his health, which together with the foe near the alarm line is to
        // drive him into the shelter.
        digger.Blood(digger.MaxHp * 0.8f, nullptr);
        const auto rests = [&] { return digger.stateType == PlayStateType::sit; };

        ASSERT_TRUE(Until(10, rests));
        EXPECT_NEAR(digger.GetPos().z, row.shelter, 0.3f);
        // Until() is used both ways: he must not get up before the shortest rest is over, and must
        // be up soon after the longest. For the player that means not within 4.9 seconds, but
        // within another 4.2, so by 9.1.
        EXPECT_FALSE(Until(row.least - 0.1f, [&] { return !rests(); }));
        EXPECT_TRUE(Until(row.most - row.least + 0.2f, [&] { return !rests(); }));
        // Still hurt and with the foe still there, he is not to sit down a second time.
        EXPECT_FALSE(Until(6, rests));
        EXPECT_NEAR(digger.GetPos().z, row.hideout, 1.1f);
    }
}

TEST_F(RhythmTest, BossesKeepTheirBeatAndHurtOnEveryLevel)
{
    const struct
    {
        int level;
        // Between two blows; the ape-man's follow each other as fast as his clips go.
        float seconds;
        // Share of his blows.
        float hurt;
    } cases[] = {{10, 0.74f / 1.1f, 1}, {20, 5.9f / 1.2f, 1}, {30, 2, 1}, {170, 3, 1}, {300, 2, 0.85f}};
    for (const auto& [level, seconds, hurt] : cases) {
        SCOPED_TRACE(level);
        Fighter& victim = VictimOfBoss(level);
        const Fighter& boss = *battle().enemy.fighters.at(0);

        // A blow counts once it is well begun, and has hurt when the next one is.
        constexpr float watched = 24, begun = 0.25f;
        int blows = 0, hurting = 0;
        bool hasHurt = false;
        // Starts at 1 so that the first tick cannot look like a blow that has just passed the
        // mark.
        float part = 1;
        for (int tick = 0; tick < int(watched * 60); ++tick) {
            Put(&victim, boss.GetPos().z - 1.5f);
            // 1.1 / 60 seconds is cut down to one tick; the extra tenth guards against rounding to
            // none. The old value comes last in the condition, as Hits() has to run in each tick.
            hasHurt = !Hits(victim, 1.1f / 60).empty() || hasHurt;
            const Animator& clips = boss.GetAnimator();
            const bool strikes = clips.state().starts_with("Attack");
            // The fraction of the clip that has been played, or 0 outside an attack. A blow is
            // counted when it climbs past 0.25, so a clip that loops counts again each time round.
            const float before = std::exchange(part, strikes ? std::fmod(clips.normalisedTime(), 1.0f) : 0);
            if (before < begun && part >= begun) {
                ++blows;
                // Harm is credited when the following blow begins, and the flag is cleared for
                // that one. The last blow therefore has no follower to credit it, hence blows - 1
                // below.
                hurting += std::exchange(hasHurt, false);
            }
        }
        // At level 30, with 2 seconds between blows, 24 seconds should hold 12.
        EXPECT_NEAR(float(blows), watched / seconds, 1.5f);
        EXPECT_NEAR(float(hurting), hurt * float(blows - 1), 1);
    }
}

TEST_F(RhythmTest, TheRevenantCutsEachHalfSecondHoweverFastHeStrikes)
{
    for (const int level : {20, 80}) {
        Fighter& victim = VictimOfBoss(level);
        const Fighter& boss = *battle().enemy.fighters.at(0);
        int sinceCut = 0, quickest = 1000;
        for (int tick = 0; tick < 30 * 60; ++tick) {
            Put(&victim, boss.GetPos().z - 1.5f);
            ++sinceCut;
            // Keeps the shortest gap between two hurts, counted in ticks: hurts in ticks 40 and 70
            // give 30, which is half a second.
            if (!Hits(victim, 1.1f / 60).empty())
                quickest = std::min(quickest, std::exchange(sinceCut, 0));
        }
        EXPECT_NEAR(float(quickest), 30, 1) << level;
    }
}

TEST_F(RhythmTest, TheRevenantTurnsAwayFromWhereHisCutIsStillSeen)
{
    VictimOfBoss(50);
    Fighter& revenant = *battle().enemy.fighters.at(0);
    const Object& boss = revenant.GetObj();
    // Gives the first cut that has a copy in play, or null, which Until() takes as not yet.
    const auto flare = [] {
        for (const char* const cut : {"jianshi_boss_attack", "jianshi_boss_attack1", "jianshi_boss_attack2"})
            if (CountOf(cut) > 0)
                return &World::get().find(cut)->child(0);
        return static_cast<Object*>(nullptr);
    };
    ASSERT_TRUE(Until(20, flare));
    battle().player.Dismiss();
    // With nobody left to fight and his post 4 behind him, he has to turn round and walk back.
    Put(&revenant, revenant.mEndPos().z - 4);
    // For two rotations the absolute dot product is the cosine of half the angle between them, so
    // less than 0.5 means more than 120 degrees apart. The sign is dropped because a quaternion
    // and its negative are the same rotation.
    EXPECT_TRUE(Until(
        3, [&] { return flare() && std::abs(dot(flare()->worldRotation(), boss.worldRotation())) < 0.5f; }));
}
