/*
 * Sends monsters on a timer. Once the level's interval is up, Update sends a batch from the
 * level's row or, after several of those, a mixed one, unless the field is too full. The timer and
 * the batch counts are static and go on from round to round, while the place in the row starts
 * anew with each object. StartGame has to come before Update, which reads the level that it looks
 * up.
 */
#include "game/modes/reward/Reward_Monster.h"

#include "game/battle/ModeLogicBase.h"
#include "game/data/levels/LevelMessage.h"
#include "game/modes/reward/RewardTerms.h"

namespace {

constexpr int mostMonsters = 50;
constexpr int batchSize = 3;

constexpr int targets = 5;
constexpr int targetsDepth = 40;
constexpr float betweenTargets = 0.2f;

} // namespace

Reward_Monster::Rhythm Reward_Monster::rhythm;

void Reward_Monster::StartGame()
{
    rewardlevel = &LevelMessage::Instance().GetRewardLevelInfo(battle.level.number);
    battle.enemy.armyStateType = ArmyStateType::eAttack;
}

void Reward_Monster::SendTargets(float seconds)
{
    // They appear 0.2 seconds apart, the last after 0.8, at z 30 to 34.
    for (int i = 0; i < targets; ++i)
        battle.clock.After(betweenTargets * float(i), [this, i] {
            Fighter& target = Send(ArmyType::eArmySword_1, RewardTerms::EntryAt(targetsDepth + i));
            target.RunAway();
            target.HoldPost(target.GetPos());
        });
    // Sets everybody on the field going, batches from the row included. The time must be longer
    // than the 0.8 seconds until the last target is there, or that one would keep holding its
    // post.
    battle.clock.After(seconds, [this] {
        for (const auto& monster : battle.enemy.fighters)
            monster->NewOrders();
        battle.enemy.All(PlayStateType::charge);
    });
}

void Reward_Monster::Update(float SecTime)
{
    // At most one batch goes out per tick, and time beyond the interval is dropped, not carried
    // over.
    if ((rhythm.addTime += SecTime) < rewardlevel->creatMonsterTime)
        return;
    // Starts over even if the field turns out to be full, so the next try is a whole interval
    // away.
    rhythm.addTime = 0;
    if (battle.enemy.AttackNum() > mostMonsters)
        return;
    if (rhythm.zhaDanRen < rhythm.RandomZhaDanren)
        SendRowsBatch();
    else
        SendMixedBatch();
}

void Reward_Monster::SendRowsBatch()
{
    const std::string& letters = rewardlevel->rewardMonsterList;
    // One letter serves the whole batch, and after the last letter the row begins again. It must
    // not be empty, as its length divides the index.
    const auto kind = ArmyType(monsterOf(letters[rewardLevelIndex++ % letters.size()]));
    for (int i = 0; i < batchSize; ++i)
        Send(kind, battle.Terms().MonstersEntry());
    ++rhythm.zhaDanRen;
}

void Reward_Monster::SendMixedBatch()
{
    Random& random = Random::game();
    // One to five monsters, each with its own kind from 0 to 2 and its own place from z 33 to 39.
    for (int left = random.range(1, 6); left > 0; --left) {
        const auto kind = ArmyType(random.range(0, 3));
        Send(kind, RewardTerms::EntryAt(random.range(43, 50)));
    }
    rhythm.zhaDanRen = 0;
    // The next mixed batch comes after 5, 6 or 7 from the row.
    rhythm.RandomZhaDanren = random.range(5, 8);
}

Fighter& Reward_Monster::Send(ArmyType type, vec3 place)
{
    // By their places in a formation they would fan out, past the outer carts' bolts.
    const vec3 post(0, 0, place.z);
    return battle.monterMaker.Make(type, battle.Terms().Monster(type), place, post);
}
