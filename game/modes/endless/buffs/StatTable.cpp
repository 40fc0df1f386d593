/*
 * Turns owned buffs and ended events into changes of a fighter's starting numbers. Each row of a
 * table names the kinds it is for, one stat, an operation and where the value comes from;
 * applyBuffs picks the rows that fit, worthOf finds the value and change does the sum. Bless
 * handles the few rows for everybody, Apply those of one kind and then the events. Nothing is
 * remembered between calls, so calling either twice for the same numbers would add everything
 * twice.
 */
#include "game/modes/endless/buffs/StatTable.h"

#include "game/data/dormant/EventMessage.h"
#include "game/data/endless/buffValues.h"
#include "game/modes/endless/buffs/BuffManager.h"

namespace {

// Whom a row is for.
enum Kinds
{
    // One bit for each army type, so that a row can name several kinds at once. Apply builds the
    // same bit from a fighter's type, and a new type needs its own here.
    warriors = 1 << int(ArmyType::eArmySword_1),
    archers = 1 << int(ArmyType::eArmyShooter_2),
    mages = 1 << int(ArmyType::eArmyMaster_3),
    miners = 1 << int(ArmyType::eArmyMill_4),
    bombers = 1 << int(ArmyType::eArmyMill_5),
    fighters = warriors | archers | mages | bombers,
    everybody = fighters | miners,
};

enum class Stat
{
    attack,
    hp,
    moveSpeed,
    // For mages the seconds between two casts.
    attackSpeed,
    range,
    critical,
    arrows,
    spellRadius,
    banking,
    lifetime,
    blastRadius,
};
using enum Stat;

enum class Operation
{
    add,
    subtract,
    // By that share of what it is.
    grow,
};
using enum Operation;

// What a buff is worth to a row.
enum class Worth
{
    // A fraction for each stack: three stacks of 0.1 are worth 0.3.
    share,
    // Whole points for each stack: three stacks of 10 are worth 30, where oneAmount would stay at
    // 10.
    amount,
    // The first of its values in battle, once or for each miner.
    value,
    valuePerMiner,
    // The amount of one stack, however many there are.
    oneAmount,
    stacks,
    // 1, with which something grows to twice its size.
    whole,
};
using enum Worth;

struct BuffRow
{
    Kinds kinds;
    Buff buff;
    Stat stat;
    Operation operation;
    Worth worth;
};

// Kept apart from the rows below because Bless applies them at another moment. None of them may
// use valuePerMiner, as Bless passes a miner count of 0.
constexpr BuffRow blessings[] = {
    {everybody, Buff::suDuZhuFu, moveSpeed, grow, share},
    {everybody, Buff::liLiangZhu, attack, add, amount},
    {everybody, Buff::shengMingZhuFu, hp, add, amount},
};

// The order counts: what doubles, doubles what stands above it.
constexpr BuffRow buffRows[] = {
    {warriors, Buff::liqiang, attack, add, amount},
    {warriors, Buff::qiangti, hp, add, amount},
    {warriors, Buff::zhimingyiji, critical, add, amount},
    {warriors, Buff::juxiang, hp, grow, whole},
    {warriors, Buff::yongshishengming, hp, add, valuePerMiner},
    {warriors, Buff::yongshigongji, attack, add, valuePerMiner},
    {warriors, Buff::xuesedaofeng, attack, grow, share},

    {archers, Buff::yingyan, range, add, share},
    {archers, Buff::xunjiezhigong, attackSpeed, grow, share},
    {archers, Buff::feiliejian, arrows, add, stacks},
    {archers, Buff::qianghuasheji, attack, add, amount},
    {archers, Buff::jianrensheshou, hp, add, amount},
    {archers, Buff::lueji, attack, grow, whole},
    {archers, Buff::gongjianshengming, hp, add, valuePerMiner},
    {archers, Buff::gongjiangongji, attack, add, valuePerMiner},

    {mages, Buff::zhengfuzhe, attack, add, amount},
    {mages, Buff::mofashengming, hp, add, oneAmount},
    {mages, Buff::shiFazhe, attackSpeed, subtract, share},
    {mages, Buff::fashigongji, attack, add, valuePerMiner},
    {mages, Buff::fashishengming, hp, add, valuePerMiner},
    {mages, Buff::jiaotu, spellRadius, grow, share},

    {miners, Buff::naili, hp, add, amount},
    {miners, Buff::shuliancaiji, banking, add, share},

    {bombers, Buff::dabaozha, range, grow, share},
    {bombers, Buff::dengbujile, moveSpeed, grow, share},
    {bombers, Buff::chixubaozha, lifetime, add, value},
};

struct EventRow
{
    int event;
    // Which outcomes of the event the row answers to; one event can have different rows for
    // different outcomes.
    Endings endings;
    Kinds kinds;
    Stat stat;
    Operation operation;
    // Used as it stands, since events have no stacks. With grow it is a fraction: 0.1 adds a tenth
    // and -0.3 takes away three tenths.
    float value;
};

// Order matters here as well, since a growing row works on what the rows before it have left.
constexpr EventRow eventRows[] = {
    {1, Endings::firstBadly, everybody, hp, subtract, 20},
    {2, Endings::firstWell, archers, hp, subtract, 30},
    {2, Endings::firstBadly, archers, attack, add, 20},
    {3, Endings::firstWell, archers, attackSpeed, grow, 0.1f},
    {3, Endings::firstBadly, archers, attackSpeed, grow, -0.3f},
    {3, Endings::second, archers, attack, add, 20},
    {4, Endings::first, archers, hp, subtract, 20},
    {5, Endings::first, miners, attackSpeed, grow, -0.05f},
    {6, Endings::first, miners, hp, add, 10},
    {6, Endings::second, fighters, attack, add, 10},
    {7, Endings::first, warriors, critical, add, 1},
    {7, Endings::second, warriors, hp, subtract, 30},
    {8, Endings::firstWell, warriors, critical, add, 1},
    {8, Endings::firstBadly, warriors, attack, subtract, 30},
    {9, Endings::first, warriors, attack, add, 30},
    {10, Endings::first, warriors, critical, subtract, 2},
    {10, Endings::second, warriors, attack, add, 20},
    {11, Endings::first, mages, attack, add, 10},
    {11, Endings::second, bombers, blastRadius, add, 0.1f},
    {12, Endings::any, mages, attack, subtract, 5},
    {13, Endings::first, bombers, lifetime, add, 0.1f},
    {13, Endings::second, mages, attackSpeed, subtract, 0.1f},
    {17, Endings::firstWell, everybody, hp, add, 20},
    {17, Endings::firstBadly, everybody, hp, subtract, 20},
    {17, Endings::secondWell, everybody, attack, add, 10},
    {17, Endings::secondBadly, everybody, attack, subtract, 10},
    {18, Endings::first, everybody, hp, subtract, 10},
    {18, Endings::second, everybody, hp, add, 10},
};

float worthOf(const BuffDate& buff, Worth worth, int minerCount)
{
    const auto count = float(buff.buffCount);
    switch (worth) {
    case share:
        return count * buff.buffNum;
    case amount:
        return count * float(buff.buffIntNum);
    case value:
        return buffValues(buff)[0];
    case valuePerMiner:
        // Makes up for the miners who came before this fighter: a value of 5 with 4 miners is 20,
        // and without miners nothing.
        return buffValues(buff)[0] * float(minerCount);
    case oneAmount:
        return float(buff.buffIntNum);
    case stacks:
        return count;
    case whole:
        break;
    }
    // With grow, a value of 1 adds the number to itself.
    return 1;
}

void change(Fighter::Strength& strength, Stat stat, Operation operation, float value)
{
    // A template, so that stats of different number types share one rule. A stat held as an
    // integer loses its fraction here; it is not rounded.
    const auto apply = [&]<class Number>(Number& number) {
        // Growth is measured on the current number, not on the one the fighter began with: 0.2 on
        // 50 gains 10.
        const float gain = operation == add ? value : operation == subtract ? -value : float(number) * value;
        // Nothing falls below 0: 20 health less 30 leaves 0, not -10.
        number = Number(std::max(float(number) + gain, 0.0f));
    };
    switch (stat) {
    case attack:
        return apply(strength.attack);
    case hp:
        return apply(strength.hp);
    case moveSpeed:
        return apply(strength.moveSpeed);
    // For mages less is better, which is why their rows subtract: a wait of 2 with two stacks of
    // 0.1 becomes 1.8.
    case attackSpeed:
        return apply(strength.attackSpeed);
    case range:
        return apply(strength.attackRang);
    case critical:
        return apply(strength.attackStrike);
    case arrows:
        return apply(strength.zizpiqijian);
    case spellRadius:
        return apply(strength.jinengFanwei);
    case banking:
        return apply(strength.bankingShare);
    case lifetime:
        return apply(strength.exist_time);
    case blastRadius:
        return apply(strength.blastRadius);
    }
}

void applyBuffs(std::span<const BuffRow> rows, int kinds, Fighter::Strength& strength, int minerCount)
{
    // Rows work on the same numbers one after another. A warrior with 100 health gets 20 from
    // qiangti, is doubled to 240 by juxiang, and then gains 10 for each of 2 miners, which makes
    // 260. With the miners' row above the doubling it would be 280.
    for (const BuffRow& row : rows)
        if (const BuffDate* const buff = BuffManager::Instance().Owned(row.buff); buff && row.kinds & kinds)
            change(strength, row.stat, row.operation, worthOf(*buff, row.worth, minerCount));
}

} // namespace

void StatTable::Bless(Fighter::Strength& strength)
{
    applyBuffs(blessings, everybody, strength, 0);
}

void StatTable::Apply(ArmyType type, Fighter::Strength& strength, int minerCount)
{
    const int kind = 1 << int(type);
    applyBuffs(buffRows, kind, strength, minerCount);
    // Events follow the buffs, so their flat amounts are never doubled by one: an attack of 50
    // after the buffs and 30 from an event make 80.
    for (const EventRow& row : eventRows)
        if (row.kinds & kind && EventMessage::Instance().HasEnded(row.event, row.endings))
            change(strength, row.stat, row.operation, row.value);
    // Nobody shoots farther than he sees.
    strength.rayDistans = std::max(strength.rayDistans, strength.attackRang + 1);
}
