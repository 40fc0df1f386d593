/*
 * Holds the player's orders in a row and trains the one at its front. AddArmy asks Check, appends
 * the order and takes the gold; Run counts the time down and hands whoever is ready to
 * battle.armyMaker; cancelling gives the gold back. mMaskTimer belongs to the front of the row, so
 * whatever changes the front has to call Begin. Limits on heads and miners count those who wait
 * along with those on the field, so the row cannot be used to get past them.
 */
#include "game/battle/troops/RecruitQueue.h"

#include "game/army/stage/BattleView.h"
#include "game/battle/ModeLogicBase.h"
#include "game/battle/troops/tableStrength.h"
#include "game/data/PlayerDate.h"
#include "game/data/troops/ArmyInfo.h"

// Until then an army has its first miners, and they count as if they were there.
static constexpr float mMaxCresteMillTime = 10;
static constexpr int mostEarlyMiners = 6;

static constexpr ArmyType miner = ArmyType::eArmyMill_4;

RecruitQueue::Refusal RecruitQueue::Check(ArmyType type) const
{
    // The first reason that applies is the one reported, so a player short of gold hears of that
    // before any limit on heads or miners.
    if (battle.isLevelClear)
        return Refusal::Locked;
    if (battle.player.gold < battle.Terms().Price(type))
        return Refusal::Gold;
    std::vector<ArmyType> coming = waiting;
    coming.push_back(type);
    // Who costs no place may come to an army that is over its limit, too.
    const int heads = HeroCount(coming);
    // With a limit of 20 and 22 heads, a miner who is still free leaves the sum at 22 and passes,
    // while a fighter who costs 1 makes it 23 and is refused.
    if (heads > PlayerDate::mCurGameHeroCount && heads > HeroCount())
        return Refusal::Heroes;
    return type == miner && !HasRoomForMiner() ? Refusal::Miners : Refusal::None;
}

bool RecruitQueue::HasAllMiners() const
{
    return battle.player.CountOf(miner) + CountOf(miner) > battle.Terms().kuangBingNum();
}

bool RecruitQueue::HasRoomForMiner() const
{
    const bool isFreeCreateMill = battle.clock.now >= begunAt + mMaxCresteMillTime;
    // If InstansKuanBingNum is 4, two miners can be bought in the first ten seconds. After that
    // only HasAllMiners limits them.
    const int mMaxCreateMillCount = mostEarlyMiners - battle.InstansKuanBingNum;
    return !HasAllMiners() && (isFreeCreateMill || mCreateMillCount < mMaxCreateMillCount);
}

RecruitQueue::Refusal RecruitQueue::AddArmy(ArmyType type)
{
    const Refusal refusal = Check(type);
    if (refusal != Refusal::None)
        return refusal;
    waiting.push_back(type);
    mCreateMillCount += type == miner;
    // Only a newcomer at the front starts the timer; calling Begin for a later one would restart
    // the training of the first.
    if (waiting.size() == 1)
        Begin();
    Pay(battle.Terms().Price(type));
    return refusal;
}

void RecruitQueue::CancelRemoveArmy(ArmyType type)
{
    // The search runs from the back, so the one in training is taken only if no other of his kind
    // waits behind him.
    const auto last = std::find(waiting.rbegin(), waiting.rend(), type);
    if (last == waiting.rend())
        return;
    // This has to be known before the erase, which invalidates the iterators.
    const bool wasFirst = last == std::prev(waiting.rend());
    // base() points one past the element that the reverse iterator means, hence the step back.
    waiting.erase(std::prev(last.base()));
    mCreateMillCount -= type == miner;
    if (wasFirst)
        Begin();
    Pay(-battle.Terms().Price(type));
}

void RecruitQueue::CancelCurCreateArmy(ArmyType type)
{
    if (!waiting.empty() && waiting.front() == type)
        Begin();
}

void RecruitQueue::ReliveGame()
{
    // Each pass finds the very last order and refunds it. Drop then has nobody left to clear, but
    // starts the ten seconds and the count of early miners anew.
    while (!waiting.empty())
        CancelRemoveArmy(waiting.back());
    Drop();
}

void RecruitQueue::Drop()
{
    waiting.clear();
    begunAt = battle.clock.now;
    mCreateMillCount = 0;
    Begin();
    battle.view.UpdateTxt_HeroCount();
}

void RecruitQueue::Pay(int price)
{
    battle.player.AddGold(-price);
    battle.view.UpdateTxt_HeroCount();
}

void RecruitQueue::Begin()
{
    // Where recruits need no training the timer is 0, and the next Run delivers the first at once.
    // Run still delivers no more than one per call.
    mMaskTimer =
        waiting.empty() || !battle.Terms().TrainsRecruits() ? 0 : troopInfo(waiting.front()).MaskTime;
}

void RecruitQueue::Run(float SecTime)
{
    if (waiting.empty())
        return;
    mMaskTimer -= SecTime * float(SpeedUp());
    if (mMaskTimer > 0)
        return;
    const ArmyType ready = waiting.front();
    // He leaves the row and the next one's time begins before CreateArmy runs, so that he is not
    // counted both as waiting and as part of the army.
    waiting.erase(waiting.begin());
    Begin();
    battle.armyMaker.CreateArmy(ready);
}

// The rage makes everybody hurry.
int RecruitQueue::SpeedUp() const
{
    return battle.isBuff() ? 2 : 1;
}

int RecruitQueue::CountOf(ArmyType type) const
{
    return int(std::ranges::count(waiting, type));
}

int RecruitQueue::HeroCount(std::span<const ArmyType> coming) const
{
    int miners = battle.player.CountOf(miner);
    int count = battle.player.AttackHaveCount();
    // Miners are only gathered here, since their cost depends on their total: with 5 on the field,
    // 2 waiting and 6 free, one of them takes up places.
    for (const ArmyType type : coming)
        type == miner ? ++miners : count += troopInfo(type).CreatHaveCount;
    return count + std::max(miners - battle.Terms().FreeMiners(), 0) * troopInfo(miner).CreatHaveCount;
}

float RecruitQueue::Left(ArmyType type) const
{
    // With 3 of 12 seconds left this is 0.25.
    return waiting.empty() || waiting.front() != type ? 0 : mMaskTimer / troopInfo(type).MaskTime;
}

float RecruitQueue::SecondsLeft() const
{
    // The timer holds unhurried seconds: 8 of them pass in 4 while the rage lasts.
    return mMaskTimer / float(SpeedUp());
}
