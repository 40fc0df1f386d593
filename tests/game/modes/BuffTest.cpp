/*
 * Plays real battles to check that each buff and each story changes what it promises. A Measure
 * sets up a scene in the current battle and returns one number; an Effect says how that number
 * should change. Expect takes the measure twice, in two fresh runs with the same seed, first
 * without the buff and then with it. Most cases are rows of two tables, and the remaining tests
 * play scenes that a single number can't describe. Buffs are normally given before the battle is
 * entered, and fighters belong to that battle, so none may be used after the next Enter.
 */
#include "tests/game/modes/EndlessTest.h"

#include "game/army/buildings/GuardTowerBase.h"
#include "game/army/buildings/ResistBase.h"
#include "game/army/hits/Shot.h"
#include "game/army/kinds/FighterType.h"
#include "game/modes/endless/buffs/BuffCatalogue.h"

namespace {

constexpr ArmyType warrior = ArmyType::eArmySword_1;
constexpr ArmyType archer = ArmyType::eArmyShooter_2;
constexpr ArmyType mage = ArmyType::eArmyMaster_3;
constexpr ArmyType miner = ArmyType::eArmyMill_4;
constexpr ArmyType bomber = ArmyType::eArmyMill_5;

// Its troops are of level 7, with these attacks, and its first wave leaves them alone for 25 seconds.
constexpr int quietLevel = 22;
// Indexed by the number of the type: 270 for warriors, 385 for archers, 220 for mages. Miners and
// bombers have no entry, so harder must not be called for them.
constexpr double attacks[] = {270, 385, 220};

// Something that is seen in a battle.
using Measure = std::function<double()>;

// What it is with a buff, by what it is without.
struct Effect
{
    double factor = 1;
    double gain = 0;
    double tolerance = 0.01;
};
// For a fixed gain, whatever the number was before; the factor stays at 1.
Effect plus(double gain, double tolerance = 0.01)
{
    return {1, gain, tolerance};
}
Effect times(double factor, double tolerance = 0.01)
{
    return {factor, 0, tolerance};
}
// Its blows are those of somebody with that much more attack.
Effect harder(ArmyType type, double attack)
{
    // A ratio is used because a blow need not equal the attack. 40 more for a warrior give 1 + 40
    // / 270, so every blow should be about 1.148 times as strong.
    return times(1 + attack / attacks[int(type)]);
}

} // namespace

class BuffTest : public EndlessTest
{
protected:
    // In a run that has nothing but what it is given.
    double Seen(
        const Measure& measure, const std::function<void()>& give = [] {})
    {
        // The order matters: the old run is cleared, then the buffs are given, so that the battle
        // begins with them. The seed comes after both, so that chance in giving doesn't shift the
        // battle's own draws.
        buffs.EveryWeekly();
        give();
        Random::game().seed(7);
        Enter(quietLevel);
        return measure();
    }
    void Expect(const Measure& measure, const std::function<void()>& give, Effect effect)
    {
        const double without = Seen(measure);
        const double expected = without * effect.factor + effect.gain;
        // Were the change within the tolerance, a buff that does nothing would pass. A measure
        // that returns 0 where a factor is expected stops here too, as 0 times anything is still
        // 0.
        ASSERT_GT(std::abs(expected - without), effect.tolerance) << "This case could not fail";
        EXPECT_NEAR(Seen(measure, give), expected, effect.tolerance) << "Without it: " << without;
    }

    static Fighter& Troop(ArmyType type)
    {
        // Bombers have a maker of their own and a fixed place; the others line up in the
        // formation.
        if (type == bomber)
            return *battle().armyMaker.CreateZhaDanRen(vec3(0, 0, 21));
        return *battle().armyMaker.CreateArmy(type, Entrance::InFormation);
    }
    // A monster before the troops who stays there and bears anything. A miner doesn't hit back.
    static Fighter& Dummy(ArmyType type = miner, vec3 place = {0, 0, 23})
    {
        Fighter& dummy = *battle().monterMaker.Create(type, place);
        // High enough to outlast the blows, yet low enough for a float: near 100000 its steps are
        // about 0.008, which still fits the usual tolerance of 0.01.
        dummy.Hp = dummy.MaxHp = 1e5f;
        dummy.strength.moveSpeed = 0;
        dummy.HoldPost(place);
        return dummy;
    }
    static double Loss(Fighter& victim, Fighter* attacker)
    {
        const float before = victim.Hp;
        // Every test blow is worth 100, so the result shows what protection or extra damage makes
        // of it. A dodged one gives 0.
        victim.Blood(100, attacker);
        return before - victim.Hp;
    }
    void Kill(Fighter& fighter)
    {
        // The army lets go of the dead, so a reference alone could dangle while this waits.
        // Waiting until he has left the list gives the effects of a death time to happen.
        const auto kept = fighter.shared_from_this();
        fighter.Hp = 0;
        Until([&] { return std::ranges::count(kept->army.fighters, kept) == 0; });
    }
    static int CountAfter(float seconds, ArmyType type)
    {
        Run(seconds);
        return battle().player.CountOf(type);
    }

    // --- measures
    static Measure Stat(ArmyType type, auto Fighter::Strength::*stat)
    {
        // The pointer to the member is copied into the measure, so both battles read the same
        // stat, each from a new troop.
        return [=] { return double(Troop(type).strength.*stat); };
    }
    static Measure Health(ArmyType type)
    {
        return [=] { return Troop(type).Hp; };
    }
    // The first one that he deals of his own accord.
    Measure Blow(ArmyType type)
    {
        return [=, this] {
            Troop(type);
            return FirstBlow();
        };
    }
    double FirstBlow()
    {
        const Fighter& dummy = Dummy();
        // If nothing lands within 10 seconds the result is 0, and Expect then fails rather than
        // comparing two empty battles.
        Until([&] { return dummy.Hp < dummy.MaxHp; }, 10);
        return dummy.MaxHp - dummy.Hp;
    }
    // Seconds from one of his hits to the next.
    Measure Interval(ArmyType type)
    {
        return [=, this] {
            constexpr int hits = 4;
            // A spell goes on burning for a while.
            const float rest = type == mage ? 2.5f : 0.1f;
            Troop(type);
            Fighter& dummy = Dummy();
            float first = 0;
            // Five hits bound four gaps. With hits at 1, 2, 3, 4 and 5 seconds and a rest of 0.1,
            // the clock ends at 5.1 and (5.1 - 0.1 - 1) / 4 gives 1.
            for (int hit = 0; hit <= hits; ++hit) {
                // Refilled after the rest, so that what a spell burns meanwhile isn't taken for
                // the next hit.
                dummy.Hp = dummy.MaxHp;
                for (int tick = 0; tick < 600 && dummy.Hp == dummy.MaxHp; ++tick)
                    step();
                first = hit == 0 ? battle().clock.now : first;
                Run(rest);
            }
            return (battle().clock.now - rest - first) / hits;
        };
    }
    // The way that he makes in half a second, towards a monster far off.
    static Measure Pace(ArmyType type)
    {
        return [=] {
            const Fighter& troop = Troop(type);
            // The monster has the same x, so the way leads straight ahead. It is far enough off
            // that he is still walking when the measurement ends.
            Dummy(miner, {troop.GetPos().x, 0, 60});
            battle().ChangeArmyState(battle().player, ArmyStateType::eAttack);
            // He gets 1.5 seconds to set off before his way is measured.
            Run(1.5f);
            const vec3 from = troop.GetPos();
            Run(0.5f);
            return distance(from, troop.GetPos());
        };
    }
    // With two miners there before him, and one who comes after him.
    static Measure AmongMiners(ArmyType type, std::function<double(const Fighter&)> read)
    {
        return [=] {
            Troop(miner);
            Troop(miner);
            const Fighter& troop = Troop(type);
            // He arrives last and still has to count: the health rows expect 3 * 30, one share for
            // each of the three miners.
            Troop(miner);
            return read(troop);
        };
    }
    // Of a hundred arrows.
    static Measure Chance(std::function<bool(const Fighter&)> hasWorked)
    {
        return [=] {
            // At a chance of 6% this many arrows have a standard deviation of about 0.4, well
            // inside the tolerance of 1.5.
            constexpr int arrows = 3000;
            Fighter& shooter = Troop(archer);
            Fighter& dummy = Dummy(mage);
            int count = 0;
            for (int i = 0; i < arrows; ++i) {
                // Everything an arrow may have changed is put back, or one affliction would be
                // counted again for the arrows after it.
                dummy.Hp = dummy.MaxHp;
                dummy.strength = dummy.Base();
                // The speed can only be multiplied, so it is undone by the inverse: at 0.95 of the
                // base this applies 1 / 0.95.
                dummy.GetPlayType().Hasten(dummy.Base().moveSpeed / dummy.GetPlayType().MoveSpeed());
                dummy.stateType = PlayStateType::charge;
                // The arrow is a direct blow with the archer as its author. No time passes between
                // two of them, so nothing wears off or heals in between.
                dummy.Blood(1, &shooter);
                count += hasWorked(dummy);
            }
            return 100.0 * count / arrows;
        };
    }
    static Measure Affliction(PlayStateType state)
    {
        return Chance([=](const Fighter& dummy) { return dummy.stateType == state; });
    }
    // Of a hundred recruits.
    static Measure Giants(ArmyType type)
    {
        return [=] {
            constexpr int recruits = 400;
            const float usual = battle().Terms().Recruit(type).strength.hp;
            int count = 0;
            for (int i = 0; i < recruits; ++i) {
                const Fighter& troop = Troop(type);
                // A giant has to show both signs, half as much health again and a larger body. The
                // usual health comes from the current terms, so other bonuses don't disturb the
                // comparison.
                count += troop.Hp == 1.5f * usual && troop.GetObj().scale().x > 1.7f;
                // Sent away at once, so that hundreds of recruits don't fill the battle.
                battle().player.Dismiss();
            }
            return 100.0 * count / recruits;
        };
    }
    Measure Lifetime()
    {
        return [this] {
            // Kept alive by this pointer, because his age is read after he has died and may have
            // left the army.
            const auto kept = Troop(bomber).shared_from_this();
            for (int tick = 0; tick < 1200 && kept->IsAlive(); ++tick)
                step();
            return kept->Age();
        };
    }
    // Once the next level has begun, with no card taken for it.
    Measure OnNextLevel(
        Measure measure, std::function<void()> before = [] {})
    {
        return [=, this] {
            // Runs while the first level is still on, for damage that the next level is meant to
            // repair. The measure itself begins after the choice has been confirmed.
            before();
            battle().SkipLevel();
            AwaitChoice();
            battle().OnClickChooseSureBtn();
            return measure();
        };
    }
    static double Gold() { return battle().player.gold; }
};

TEST_F(BuffTest, EveryBuffActsInABattle)
{
    const auto health = [](const Fighter& troop) { return troop.Hp; };
    const auto blow = [this](const Fighter&) { return FirstBlow(); };
    const auto headquarters = [] { return battle().player.headquarters->Hp; };

    const Measure monstersHealth = [] { return battle().monterMaker.MoterCreateArmy(warrior)->Hp; };
    // Of a hundred blows.
    const Measure criticalBlows = [] {
        // The chance is measured on real blows. No blow at all would make the result 0 / 0, which
        // fails every comparison in Expect.
        constexpr int blows = 150;
        Fighter& troop = Troop(warrior);
        // Very fast blows, so that 150 of them fit into 1400 steps.
        troop.strength.attackSpeed = 8;
        Fighter& dummy = Dummy();
        const vec3 place = dummy.GetPos();
        int dealt = 0, critical = 0;
        for (int tick = 0; tick < 1400 && dealt < blows; ++tick) {
            // He is put back and healed before every step, so that the blows can't drive him out
            // of reach and the loss seen after a step belongs to that step alone.
            dummy.GetObj().setWorldPosition(place);
            dummy.Hp = dummy.MaxHp;
            step();
            dealt += dummy.Hp < dummy.MaxHp;
            // The limit is 1.4 * 1.5 * 270 = 567 points, which an ordinary blow doesn't reach.
            critical += dummy.MaxHp - dummy.Hp > 1.4 * 1.5 * attacks[0];
        }
        return 100.0 * critical / dealt;
    };
    const Measure throwsFrom = [] {
        const Fighter& thrower = Troop(bomber);
        const Fighter& dummy = Dummy(miner, {0, 0, 31});
        // Stops at the first damage, so the distance returned is the one from which the bomber has
        // thrown.
        for (int tick = 0; tick < 280 && dummy.Hp == dummy.MaxHp; ++tick)
            step();
        return thrower.DistanceTo(dummy);
    };
    const Measure drained = [] {
        Fighter& troop = Troop(warrior);
        // He starts almost empty, so that the healing isn't cut off at his maximum. Two stacks
        // return 20 of the 200 points he deals.
        troop.Hp = 100;
        Dummy().Blood(200, &troop);
        return troop.Hp;
    };
    const Measure fallsSurvived = [this] {
        // Starts at -1 so that the fall which ends the battle isn't counted: losing at once gives
        // 0, rising once and then losing gives 1. The loop runs as long as IsEnd holds, and the
        // limit of 3 stops it if every fall is survived.
        int falls = -1;
        for (; falls < 3 && battle().IsEnd; ++falls) {
            battle().player.headquarters->Blood(1e9f, nullptr);
            // A survived fall brings a choice of cards, which has to be answered before the next
            // blow.
            if (battle().IsEnd)
                TakeFirstCard();
        }
        return falls;
    };
    const Measure helpers = [] {
        Run(8.1f);
        return battle().player.AttackNum();
    };
    const Measure arrowsAtOnce = [this] {
        Troop(archer);
        Dummy();
        const auto flying = [] {
            // Shots that are not in flight may still be in the scene, so only the active ones
            // count. The count is taken at the first moment when any flies, while the volley is
            // together.
            return std::ranges::count_if(World::get().root().componentsBelow<Shot>(),
                                         [](Shot* shot) { return shot->object().isActive(); });
        };
        Until([&] { return flying() > 0; }, 5);
        return double(flying());
    };
    const Measure reach = [this] {
        const Fighter& shooter = Troop(archer);
        const Fighter& dummy = Dummy(miner, {0, 0, 29.5f});
        // The distance is read when the first arrow lands. The monster stands at 29.5, so the
        // archer has to come as near as his range demands.
        Until([&] { return dummy.Hp < dummy.MaxHp; }, 10);
        return shooter.DistanceTo(dummy);
    };
    const Measure frenzy = [] {
        Fighter& troop = Troop(warrior);
        // The buff works by chance, and so many blows are enough to exhaust it. The table expects
        // 1.15^4, about 1.75, so the increase has to stop after four steps.
        for (int blow = 0; blow < 2000; ++blow)
            battle().Rules().Struck(troop);
        return troop.strength.attackSpeed;
    };
    const Measure paceLater = [] {
        const Fighter& troop = *battle().armyMaker.CreateArmy(warrior);
        battle().ChangeArmyState(battle().player, ArmyStateType::eAttack);
        Run(6);
        // Divided by his own base speed, so the result is a pure factor: 1.08^4, about 1.36, after
        // six seconds of attack.
        return troop.GetPlayType().MoveSpeed() / troop.Base().moveSpeed;
    };
    const Measure hitsInFourSeconds = [] {
        Fighter& troop = Troop(warrior);
        // Six rounds, 0.7 seconds apart. A round counts as soon as one of its two blows hurts, and
        // the second is struck only if the first did nothing, so a lucky dodge isn't taken for
        // protection.
        double loss = 0;
        // He may dodge one.
        for (int i = 0; i < 6; ++i, Run(0.7f))
            loss += Loss(troop, nullptr) > 0 || Loss(troop, nullptr) > 0 ? 100 : 0;
        return loss / 100;
    };
    const auto healedByEndOf = [this](std::function<Fighter&()> other) -> Measure {
        // The other fighter is passed as a function because he has to be created in the battle
        // being measured. The troop lacks 1000 points, which leaves room for the healing.
        return [=, this] {
            Fighter& troop = Troop(warrior);
            troop.Hp = troop.MaxHp - 1000;
            Kill(other());
            return troop.Hp;
        };
    };
    const auto lossOf = [](ArmyType type) -> Measure { return [=] { return Loss(Troop(type), nullptr); }; };
    const Measure price = [] {
        battle().player.gold = 90;
        // A refusal counts as 100, more than the purse holds, so it can't be mistaken for a low
        // price.
        return battle().recruits.AddArmy(warrior) == RecruitQueue::Refusal::None ? 90 - Gold() : 100;
    };
    const Measure bombers = [] {
        for (int i = 0; i < 7; ++i)
            Troop(mage);
        Dummy(miner, {0, 0, 70});
        // Nobody may come during the first 7.5 seconds, or the result is -1. The five expected
        // ones have to arrive between then and the tenth second.
        const int early = CountAfter(7.5f, bomber);
        return early > 0 ? -1 : CountAfter(2.5f, bomber);
    };
    const Measure avenger = [this] {
        const Fighter& troop = Troop(mage);
        // The bomber's death is what raises the attack, so it is read after he has gone.
        Kill(Troop(bomber));
        return troop.strength.attack;
    };
    const Measure safeMages = [] {
        const std::array mages{&Troop(mage), &Troop(mage), &Troop(mage)};
        Troop(bomber);
        const auto safe = [&] {
            return std::ranges::count_if(mages, [](Fighter* m) { return Loss(*m, nullptr) == 0; });
        };
        const auto atOnce = safe();
        Run(3.1f);
        // Tells two facts in one number. One mage protected at first and none later gives 1; if he
        // were still protected after 3.1 seconds it would be 1 - 10 = -9.
        return double(atOnce - 10 * safe());
    };
    const auto spellOn = [](ArmyType type, float healthLeft) -> Measure {
        return [=] {
            Fighter& dummy = Dummy(type);
            // Some buffs look at the health that is left, so the monster can start with a part of
            // it: half for zhisidaji, all of it for baonv.
            dummy.Hp *= healthLeft;
            return Loss(dummy, &Troop(mage));
        };
    };
    const Measure burnt = [this] {
        Troop(mage);
        // The two stand 1.7 apart: the usual spell reaches one of them, the widened one both, so
        // the count goes from 1 to 2.
        const std::array dummies{&Dummy(miner, {0, 0, 24}), &Dummy(miner, {0, 0, 25.7f})};
        const auto isHurt = [](const Fighter* dummy) { return dummy->Hp < dummy->MaxHp; };
        Until([&] { return std::ranges::any_of(dummies, isHurt); }, 10);
        return double(std::ranges::count_if(dummies, isHurt));
    };
    const Measure load = [this] {
        battle().player.needsBuilder = false;
        battle().player.gold = 0;
        Troop(miner);
        // The headquarters brings in less.
        int gain = 0;
        // The purse is emptied at each look, so small incomes can't add up to more than 100. Once
        // a full load has come, the first half of the condition keeps it from being overwritten.
        Until([&] { return gain > 100 || (gain = std::exchange(battle().player.gold, 0)) > 100; }, 24);
        return gain;
    };
    const Measure minersAtWork = [] {
        battle().player.needsBuilder = false;
        // Adds miners until the queue refuses, or 20 are there. Only those who have got a field
        // are counted, since a miner may be present and find no place to dig.
        for (int i = 0; i < 20 && battle().recruits.Check(miner) == RecruitQueue::Refusal::None; ++i)
            Troop(miner);
        Run(0.3f);
        return double(
            std::ranges::count_if(battle().player.fighters, [](const auto& m) { return bool(m->field); }));
    };
    const Measure headsOfMiners = [] {
        for (int i = 0; i < 3; ++i)
            Troop(miner);
        // Three miners normally take three places; two stacks make two of them free, which leaves
        // 1.
        return battle().recruits.HeroCount();
    };
    const Measure minersTroubles = [] {
        Fighter& troop = Troop(miner);
        Fighter& monster = Dummy(archer, {0, 0, 22});
        monster.Sneak();
        troop.GetObj().setWorldPosition({0, 0, 20});
        Run(0.8f);
        // One point if the monster has chosen the miner as its foe, one if a blow hurts him. The
        // buff has to remove both, from 2 to 0.
        return bool(monster.foe) + (Loss(troop, nullptr) > 0);
    };

    struct Case
    {
        Buff buff;
        int stacks;
        Measure measure;
        Effect effect;
    };
    // One row for each buff, in the order of the enumeration. The effect belongs to all the stacks
    // together: three stacks of qiangti give 300 health. Rows that depend on chance or on movement
    // have wider tolerances of their own.
    const Case cases[] = {
        {Buff::hunLuan, 2, monstersHealth, times(1106.0 / 1159)},
        {Buff::duoqi, 2, Blow(warrior), harder(warrior, 40)},
        {Buff::suDuZhuFu, 3, Stat(warrior, &Fighter::Strength::moveSpeed), times(1.6)},
        {Buff::liLiangZhu, 2, Blow(mage), harder(mage, 30)},
        {Buff::shiXue, 2, drained, plus(20)},
        {Buff::shengMingZhuFu, 2, Health(miner), plus(200)},
        {Buff::fuHuo, 1, fallsSurvived, plus(1)},
        {Buff::yuanJun, 1, OnNextLevel(helpers), plus(5)},
        {Buff::jingXiKuaidi, 1, [] { return double(battle().Settle().coins); }, times(1.2, 1)},
        {Buff::baoZhaoShengZhang, 1, Blow(archer), harder(archer, 5 * 22.5)},
        {Buff::jiYinBianYi, 1, Giants(archer), plus(10, 4)},
        {Buff::jiangufangyu, 2, [] { return battle().player.fences[0]->Hp; }, times(1.2)},
        {Buff::jianguhexin, 3, headquarters, times(1.3)},
        {Buff::shengmingyuquan, 2,
         OnNextLevel(headquarters, [] { battle().player.headquarters->Blood(1000, nullptr); }), plus(300)},

        {Buff::xuanyun, 1, Affliction(PlayStateType::vertigo), plus(6, 1.5)},
        {Buff::huanman, 2, Chance([](const Fighter& m) {
             // The slowed speed is 0.95 of the base, however many stacks there are; the stacks
             // raise the chance, here to 7%.
             return std::abs(m.GetPlayType().MoveSpeed() / m.Base().moveSpeed - 0.95) < 1e-4;
         }),
         plus(7, 1.5)},
        {Buff::zuzhou, 3, Chance([](const Fighter& m) { return m.strength.attack == m.Base().attack - 30; }),
         plus(8, 1.5)},
        {Buff::kongjujianglin, 4, Affliction(PlayStateType::runAway), plus(9, 1.5)},
        {Buff::wishe, 1, Chance([](const Fighter& m) { return !m.IsAlive(); }), plus(4, 1.5)},
        {Buff::jinsheng, 5, Affliction(PlayStateType::silent), plus(10, 1.5)},

        {Buff::kuaiRenYibu, 2, Blow(archer), harder(archer, 4 * 22.5)},
        {Buff::yingyan, 4, reach, plus(2, 0.3)},
        {Buff::xunjiezhigong, 2, Interval(archer), times(1 / 1.18, 0.03)},
        {Buff::feiliejian, 4, arrowsAtOnce, plus(4)},
        {Buff::qianghuasheji, 2, Blow(archer), harder(archer, 30)},
        {Buff::jianrensheshou, 2, Health(archer), plus(200)},

        {Buff::xuesedaofeng, 5, Blow(warrior), times(1.15)},
        {Buff::fengkuang, 2, frenzy, times(std::pow(1.15, 4))},
        {Buff::xunjiebufa, 4, paceLater, times(std::pow(1.08, 4))},
        {Buff::tuBian, 4, Giants(warrior), plus(21, 5)},
        {Buff::bati, 1, hitsInFourSeconds, plus(-3)},
        {Buff::yousiwusheng, 2, healedByEndOf([]() -> Fighter& {
             // Placed far away, so that the warrior is neither hurt nor busy when the monster
             // dies.
             return Dummy(miner, {0, 0, 70});
         }),
         plus(40)},

        {Buff::liqiang, 2, Blow(warrior), harder(warrior, 30)},
        {Buff::qiangti, 3, Health(warrior), plus(300)},
        {Buff::daoqiangburu, 5, lossOf(warrior), times(0.85)},
        {Buff::zhimingyiji, 5, criticalBlows, plus(25, 9)},
        {Buff::kuxiu, 3, price, plus(-15)},
        {Buff::jianyibudao, 2, healedByEndOf([]() -> Fighter& { return Troop(warrior); }), plus(1159 * 0.06)},

        {Buff::baozhakaishi, 5, bombers, plus(5)},
        {Buff::chixubaozha, 2, Lifetime(), plus(2, 0.05)},
        {Buff::dabaozha, 5, throwsFrom, times(1.5, 0.3)},
        {Buff::fuchou, 2, avenger, plus(15)},
        {Buff::zibao, 3, safeMages, plus(1)},
        {Buff::dengbujile, 2, Pace(bomber), times(1.2, 0.05)},

        {Buff::zhengfuzhe, 2, Blow(mage), harder(mage, 30)},
        {Buff::baonv, 3, spellOn(archer, 1), times(1.3)},
        {Buff::mofashengming, 1, Health(mage), plus(300)},
        {Buff::zhisidaji, 2, spellOn(warrior, 0.5f), times(1.2)},
        {Buff::shiFazhe, 3, Interval(mage), plus(-0.3, 0.04)},
        {Buff::jiaotu, 5, burnt, plus(1)},

        {Buff::yongshishengming, 2, AmongMiners(warrior, health), plus(3 * 30)},
        {Buff::yongshigongji, 2, AmongMiners(warrior, blow), harder(warrior, 3 * 6)},
        {Buff::gongjianshengming, 2, AmongMiners(archer, health), plus(3 * 30)},
        {Buff::gongjiangongji, 2, AmongMiners(archer, blow), harder(archer, 3 * 6)},
        {Buff::fashishengming, 2, AmongMiners(mage, health), plus(3 * 30)},
        {Buff::fashigongji, 2, AmongMiners(mage, blow), harder(mage, 2 * 6 + 220 * 0.04)},

        {Buff::shuliancaiji, 5, load, times(1.5, 1)},
        {Buff::naili, 2, Health(miner), plus(200)},
        {Buff::douguolai, 5, minersAtWork, plus(5)},
        {Buff::wusi, 2, headsOfMiners, plus(-2)},
        {Buff::kuangyeshengzhang, 4, OnNextLevel(Gold), times(1.2, 1)},

        {Buff::chouli, 1, minersTroubles, plus(-2)},
        {Buff::lueji, 1, Blow(archer), times(2)},
        {Buff::juxiang, 1, Health(warrior), times(2)},
        {Buff::mofahudun, 1, lossOf(mage), times(0.5)},
    };
    // The table, the loaded data and the number of slots have to agree, and below each row must
    // stand at its buff's own number. A buff added without a row therefore fails here.
    ASSERT_EQ(std::size(cases), buffSlots);
    ASSERT_EQ(ArmyManager::Instance().buffDateList.size(), buffSlots);
    for (size_t slot = 0; slot < buffSlots; ++slot) {
        const Case& c = cases[slot];
        SCOPED_TRACE(BuffCatalogue::Find(IdOf(c.buff))->Name());
        ASSERT_EQ(size_t(c.buff), slot);
        Expect(
            c.measure, [&] { Give(c.buff, c.stacks); }, c.effect);
    }
}

TEST_F(BuffTest, EveryStoryLeavesItsMarkAndTellsOfIt)
{
    using Strength = Fighter::Strength;
    using enum Endings;
    struct Case
    {
        int event;
        Endings ending;
        Measure measure;
        Effect effect;
    };
    // Most rows read the stat or the blow that the story changes. The first of story 10 gives a
    // buff inside its measure, so that both battles have it and the loss of 2 starts from a raised
    // value.
    const Case cases[] = {
        {1, firstWell, Blow(warrior), harder(warrior, 20)},
        {1, firstBadly, Health(bomber), plus(-20)},
        {2, firstWell, Health(archer), plus(-30)},
        {2, firstBadly, Blow(archer), harder(archer, 20)},
        {3, firstWell, Stat(archer, &Strength::attackSpeed), times(1.1)},
        {3, firstBadly, Stat(archer, &Strength::attackSpeed), times(0.7)},
        {3, secondWell, Blow(archer), harder(archer, 20)},
        {4, firstBadly, Health(archer), plus(-20)},
        {5, firstBadly, Stat(miner, &Strength::attackSpeed), times(0.95)},
        {5, secondBadly, OnNextLevel(Gold), plus(300)},
        {6, firstBadly, Health(miner), plus(10)},
        {6, secondBadly, Blow(mage), harder(mage, 10)},
        {7, firstBadly, Stat(warrior, &Strength::attackStrike), plus(1)},
        {7, secondBadly, Health(warrior), plus(-30)},
        {8, firstWell, Stat(warrior, &Strength::attackStrike), plus(1)},
        {8, firstBadly, Blow(warrior), harder(warrior, -30)},
        {9, firstBadly, Blow(warrior), harder(warrior, 30)},
        {10, firstBadly, [this] { return Give(Buff::zhimingyiji), Troop(warrior).strength.attackStrike; },
         plus(-2)},
        {10, secondBadly, Blow(warrior), harder(warrior, 20)},
        {11, firstBadly, Blow(mage), harder(mage, 10)},
        {11, secondBadly, Stat(bomber, &Strength::blastRadius), plus(0.1)},
        {12, secondBadly, Blow(mage), harder(mage, -5)},
        {13, firstBadly, Lifetime(), plus(0.1, 0.03)},
        {13, secondBadly, Stat(mage, &Strength::attackSpeed), plus(-0.1)},
        {14, firstBadly, Blow(mage), harder(mage, 40)},
        {15, firstBadly, Blow(archer), harder(archer, 45)},
        {16, secondBadly, Blow(warrior), harder(warrior, 20)},
        {17, firstWell, Health(miner), plus(20)},
        {17, firstBadly, Health(mage), plus(-20)},
        {17, secondWell, Stat(miner, &Strength::attack), plus(10)},
        {17, secondBadly, Blow(archer), harder(archer, -10)},
        {18, firstBadly, Health(warrior), plus(-10)},
        {18, secondBadly, Health(archer), plus(10)},
    };
    for (const Case& c : cases) {
        SCOPED_TRACE("Story " + std::to_string(c.event) + ", ending " + std::to_string(int(c.ending)));
        // A copy, so the flags set for one ending don't reach the shared list and the next case.
        EventDate story = ArmyManager::Instance().EventDateList.at(size_t(c.event - 1));
        // The four endings are two flags: Is_win tells the first choice from the second,
        // Is_succeed the good outcome from the bad. secondBadly leaves both false.
        story.Is_win = c.ending == firstWell || c.ending == firstBadly;
        story.Is_succeed = c.ending == firstWell || c.ending == secondWell;
        // Without odds a choice has just one outcome, stored as not succeeded, so a row that
        // expects a good ending there would be wrong.
        EXPECT_TRUE(story.Is_odds || !story.Is_succeed);
        for (const char* part : {"story", "choice-first", "choice-second", "first", "second"})
            EXPECT_NE(story.Text(part), "") << part;
        EXPECT_EQ(story.Text("first-failed").empty(), !story.Is_odds);

        // The story goes through its stored form, as after a restart, so the effect also shows
        // that saving keeps what is needed. Expect writes it after the run was cleared, and the
        // next baseline relies on its being cleared again.
        const std::string stored = Json{{"EventList", Json::array({story.Stored()})}}.dump();
        Expect(
            c.measure, [&] { Settings::get().set("setEventKey", stored); }, c.effect);
    }
}

TEST_F(BuffTest, TheAfflictedShowItAndRecover)
{
    struct Case
    {
        PlayStateType state;
        const char* mark;
        // Along z, from a foe who is right before him.
        float way;
    };
    for (const Case& c :
         {Case{PlayStateType::vertigo, "xuanyun_game", 0}, Case{PlayStateType::runAway, "kongju_game", 1},
          Case{PlayStateType::silent, "chenmo_game", -1}}) {
        SCOPED_TRACE(c.mark);
        Enter(quietLevel);
        Fighter& victim = Troop(miner);
        victim.strength.moveSpeed = 0;
        // The miner stands still 5.5 before the shaman, so any movement along z is the shaman's
        // own.
        victim.GetObj().setWorldPosition({0, 0, 35});
        Fighter& shaman = *battle().monterMaker.Create(mage, {0, 0, 40.5f});
        shaman.Sneak();
        // Gives the shaman a moment to settle before he is afflicted and his place is noted.
        Run(0.15f);
        shaman.GetPlayType().Afflict(c.state, 2);
        const float z = shaman.GetPos().z;
        // The affliction lasts 2 seconds, so at 1.9 its mark still has to show.
        Run(1.9f);
        EXPECT_TRUE(shaman.GetObj().get(c.mark).isActive());
        // Only the direction matters, so the way is cut to between -1 and 1: stunned he stays,
        // frightened he moves away from the miner, silenced he goes on towards him.
        EXPECT_NEAR(std::clamp(shaman.GetPos().z - z, -1.0f, 1.0f), c.way, 0.2);
        EXPECT_EQ(victim.Hp, victim.MaxHp);
        // He has to take up his attack again by himself. The first wound proves it, and the mark
        // has to be gone by then.
        EXPECT_TRUE(Until([&] { return victim.Hp < victim.MaxHp; }, 10));
        EXPECT_FALSE(shaman.GetObj().get(c.mark).isActive());
    }
}

TEST_F(BuffTest, MinersWhoAreThereHaveTheirBuffsAsWell)
{
    Enter(quietLevel);
    RecruitQueue& recruits = battle().recruits;
    Fighter& first = Troop(miner);
    // Fills the places with warriors, so that the next recruit is refused.
    while (recruits.HeroCount() < PlayerDate::mCurGameHeroCount)
        Troop(warrior);
    // Enough gold is there, so the refusal can only come from the number of heroes.
    battle().player.gold = 1000;
    EXPECT_EQ(recruits.Check(miner), RecruitQueue::Refusal::Heroes);
    EXPECT_GT(Loss(first, nullptr), 0);

    // Given in the middle of the battle, unlike in the tables: the miner who was hurt a moment ago
    // must be protected at once.
    Give(Buff::chouli);
    Give(Buff::wusi, 3);
    EXPECT_EQ(Loss(first, nullptr), 0);
    // One is there, so that two more cost no place; the warriors have taken the first one's.
    EXPECT_EQ(recruits.HeroCount(), PlayerDate::mCurGameHeroCount - 1);
    // Reinforcements ask for no place.
    for (int i = 0; i < 2; ++i)
        Troop(warrior);
    // Three stacks free three miners, the first and these two, so both are accepted although the
    // warriors have taken every place. The next one would be the fourth and is refused.
    for (int i = 0; i < 2; ++i)
        EXPECT_EQ(recruits.AddArmy(miner), RecruitQueue::Refusal::None) << i;
    EXPECT_EQ(recruits.Check(miner), RecruitQueue::Refusal::Heroes);
}

TEST_F(BuffTest, ABossIsOnlySlowedAndCursedAndNeverHeals)
{
    for (const Buff buff : {Buff::xuanyun, Buff::kongjujianglin, Buff::wishe, Buff::huanman, Buff::zuzhou})
        Give(buff, 5);
    Enter(quietLevel);
    Fighter& shooter = Troop(archer);
    Fighter& boss = *battle().monterMaker.InstansBoss(ArmyType::eArmyBoss_xingxing_6, {0, 0, 64});
    // At five stacks each of these buffs would almost surely have worked many times in 2000
    // arrows, so one that could affect a boss would show.
    for (int i = 0; i < 2000; ++i)
        boss.Blood(1, &shooter);
    // Exactly one point is lost per arrow. Healing would leave more, and a deadly arrow would
    // leave nothing.
    EXPECT_EQ(boss.Hp, boss.MaxHp - 2000);
    EXPECT_EQ(boss.stateType, PlayStateType::charge);
    EXPECT_LT(boss.GetPlayType().MoveSpeed(), boss.Base().moveSpeed);
    // The curses add up, but his attack stops at 1.
    EXPECT_EQ(boss.strength.attack, 1);
}

TEST_F(BuffTest, ASummonedBomberTakesHitsAndHurtsByHisAttack)
{
    Enter(quietLevel);
    Fighter& dummy = Dummy(miner, {0, 0, 40});
    // Kept by a shared pointer, because he dies during the test and his attack is read afterwards.
    const auto summoned = battle().armyMaker.CreateZhaDanRen(vec3(0, 0, 38.5f))->shared_from_this();
    EXPECT_EQ(Loss(*summoned, nullptr), 100);
    // A summoned bomber takes none of the places for heroes.
    EXPECT_EQ(battle().recruits.HeroCount(), 0);
    ASSERT_TRUE(Until([&] { return dummy.Hp < dummy.MaxHp; }, 4));
    // His first hit, while he is still alive, is worth 0.3 of his attack. The larger damage comes
    // at his end.
    EXPECT_NEAR(dummy.MaxHp - dummy.Hp, 0.3 * summoned->strength.attack, 0.1);

    ASSERT_TRUE(Until([&] { return !summoned->IsAlive(); }, 5));
    float before = dummy.Hp;
    // Each look that still finds him in the army notes the monster's health. When the list is
    // empty the note isn't renewed, so it holds the value from just before he vanished, and the
    // difference is what his end has done.
    Until([&] { return battle().player.fighters.empty() || (before = dummy.Hp, false); });
    EXPECT_GE(before - dummy.Hp, summoned->strength.attack - 0.1);
}
