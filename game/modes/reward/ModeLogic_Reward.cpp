/*
 * Runs one round on the range. Clock callbacks lead from the warm-up, in the first rounds by way
 * of the tip, to the countdown; the end of the time or the last allowed miss leads through End to
 * Over. Update drives carts and monsters, Tick drops a monster that has come too near, and Fell
 * decides by its place whether it was a kill or a miss. The phase is what they share: once it is
 * Over, nothing is counted, sent or shot any more.
 */
#include "game/modes/reward/ModeLogic_Reward.h"

#include "game/app/host/SDKManager.h"
#include "game/app/saving/StoredInt.h"
#include "game/army/buildings/GuardTowerBase.h"
#include "game/army/stage/BattleView.h"
#include "game/battle/ModeLogicManager.h"
#include "game/battle/field/Battlefield.h"
#include "game/data/PlayerDate.h"
#include "game/data/levels/LevelIncreNumManager.h"

namespace {

// That is 0.6 seconds, as 1.2 of the 1.8 have passed before the battle starts.
constexpr float warmUpSeconds = 1.8f - ModeLogic_Reward::startsAfter;
constexpr float tipSeconds = 4.2f;
constexpr int roundsWithTip = 2;

// A monster that comes this far drops, and one that lies behind the line has broken through.
constexpr float dropsAt = 8;
// Must stay above dropsAt: a monster that is dropped at 7.9 has to count as a miss, not as a kill.
constexpr float line = 9;
constexpr float afterLastMiss = 1;
constexpr float untilResult = 3;

// Rounds that were played today.
StoredInt RewardGameNum("RewardGameNum");

// Everything is drawn back to where the carts stand.
const Side& playerSide()
{
    static const Side side = [] {
        Side near = Side::player;
        near.headquarters = -2;
        near.guard = 14;
        near.spawn = 8;
        near.lastPrey = 17;
        return near;
    }();
    return side;
}

const Side& enemySide()
{
    static const Side side = [] {
        Side bold = Side::enemy;
        bold.lastPrey = 0;
        return bold;
    }();
    return side;
}

} // namespace

ModeLogic_Reward::ModeLogic_Reward(BattleView& view)
    : ModeLogicBase(view, BattleLevel::WithoutRow(), playerSide(), enemySide())
{
}

ModeLogic_Reward* ModeLogic_Reward::Current()
{
    return dynamic_cast<ModeLogic_Reward*>(ModeLogicManager::Instance().mCurMode());
}

void ModeLogic_Reward::StartGame()
{
    LevelIncreNumManager::Instance().IntiMonsterInfo();
    SDKManager::ServiceLevelEvent("Start_Reward", std::to_string(level.number));
    // Here it means that the round is running: Update does little more than move the armies
    // without it.
    IsEnd = true;
    HideHeadquarters();
    ArmyManager_reward.StartGame(terms.FenceHp());
    MonsterManager.StartGame();

    // The countdown starts after 0.6 seconds, or after 4.8 with the tip. The targets stand still
    // until that same moment.
    float countsFrom = warmUpSeconds;
    if (PlayerDate::mGameModeAwardCount < roundsWithTip) {
        countsFrom += tipSeconds;
        clock.After(warmUpSeconds, [this] { phase = Phase::Tip; });
        MonsterManager.SendTargets(countsFrom);
    }
    // The round may be over before this is due, and must not be started again.
    clock.After(countsFrom, [this] {
        if (phase != Phase::Over)
            phase = Phase::Countdown;
    });
}

// It only gives the monsters something to run at, and is never seen or hurt.
void ModeLogic_Reward::HideHeadquarters()
{
    Battlefield::CreateEnemyCrystal(player, terms);
    player.headquarters->GetObj().get("mode").setActive(false);
    player.headquarters->Shield(std::numeric_limits<float>::infinity());
}

void ModeLogic_Reward::Update(float SecTime)
{
    RunArmies(SecTime);
    if (!IsEnd)
        return;
    ArmyManager_reward.Update(SecTime);
    recruits.Run(SecTime);
    if (phase == Phase::Countdown)
        CountDown(SecTime);
    // Looks at the phase afresh, because CountDown may just have ended the round.
    if (phase != Phase::Over)
        MonsterManager.Update(SecTime);
}

void ModeLogic_Reward::CountDown(float SecTime)
{
    // Nothing else ages the combo, so a row begun during the tip lasts into the countdown, and one
    // that stands at the end stays as it is until the result.
    combo.Run(SecTime);
    // Stops at exactly 0, which the comparison below relies on.
    mCurGameTiem = std::max(mCurGameTiem - SecTime, 0.0f);
    if (mCurGameTiem == 0)
        End(0);
}

// True says no more than that the round is still on: carts that drive or draw their bows ignore
// the tap.
bool ModeLogic_Reward::Shoot()
{
    if (phase == Phase::Over)
        return false;
    ArmyManager_reward.OnClickGameAward();
    return true;
}

void ModeLogic_Reward::Tick(Fighter& fighter, float)
{
    // Only takes the life. The miss is counted in Fell, as for any monster that lies behind the
    // line.
    if (!fighter.army.side.isPlayer && fighter.GetPos().z < dropsAt)
        fighter.Hp = 0;
}

void ModeLogic_Reward::Fell(Fighter& fighter)
{
    // Also keeps the monsters that End clears away out of the combo.
    if (fighter.army.side.isPlayer || phase == Phase::Over)
        return;
    // The place alone decides: a monster that is shot at 8.5 is a miss, too.
    if (fighter.GetPos().z > line)
        combo.Kill();
    else if (++rewardTypeNum == maxRewardTypeNum)
        End(afterLastMiss);
}

void ModeLogic_Reward::End(float delay)
{
    // Set at once and not after the delay, so that neither another miss nor the countdown can end
    // the round a second time.
    phase = Phase::Over;
    // After the last miss the field is cleared 1 second later and the result comes after 4. When
    // the time has run out, it is 0 and 3.
    clock.After(delay, [this] {
        for (const auto& monster : enemy.fighters)
            monster->Hp = 0;
    });
    clock.After(delay + untilResult, [this] {
        // Neither those who broke through nor those who fell at the end were shot.
        monterDeadNum = combo.Kills();
        Conclude(/*isSucceed=*/true);
    });
}

void ModeLogic_Reward::Settle(int seconds) const
{
    RewardGameNum = RewardGameNum + 1;
    PlayerDate::CountModeAwardGame();
    PlayerDate::EventValue_EndGame(seconds);
    PlayerDate::ChangePlayGameCount(true);
    // Whole seconds left and the longest row, such as 12_57.
    SDKManager::ServiceLevelEvent("End_Reward",
                                  std::to_string(int(mCurGameTiem)) + "_" + std::to_string(combo.Best()));
}
