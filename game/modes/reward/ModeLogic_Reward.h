#pragma once

#include "game/battle/ModeLogicBase.h"
#include "game/modes/reward/Combo.h"
#include "game/modes/reward/RewardTerms.h"
#include "game/modes/reward/Reward_Army.h"
#include "game/modes/reward/Reward_Monster.h"

// The crossbow range: half a minute in which five carts shoot at whatever runs at them, for as long a combo
// as can be. It ends early when three monsters have broken through, and is won either way.
class ModeLogic_Reward : public ModeLogicBase, private BattleRules
{
public:
    static constexpr float mMaxGameTime = 30;
    static constexpr int maxRewardTypeNum = 3;
    // The screen is there so long before the battle.
    static constexpr float startsAfter = 1.2f;

    explicit ModeLogic_Reward(BattleView& view);
    // Nothing if the current or last battle is of another mode.
    static ModeLogic_Reward* Current();

    const BattleTerms& Terms() const override { return terms; }
    BattleRules& Rules() override { return *this; }
    void StartGame() override;
    void Update(float SecTime) override;
    // None is ever offered.
    void ReliveGame() override {}

    // The player's tap. False once it is too late.
    bool Shoot();
    // Counts the battle in the profile. The level stays, and so does its difficulty.
    void Settle(int seconds) const;

    enum class Phase
    {
        // The carts drive up.
        WarmUp,
        // The first two times, the player is told what to do.
        Tip,
        Countdown,
        // The field is cleared for the result.
        Over,
    };
    Phase CurrentPhase() const { return phase; }
    float SecondsLeft() const { return mCurGameTiem; }
    const Combo& Kills() const { return combo; }
    int Misses() const { return rewardTypeNum; }
    int Carts() const { return ArmyManager_reward.Standing(); }

private:
    void Tick(Fighter& fighter, float SecTime) override;
    void Fell(Fighter& fighter) override;

    void HideHeadquarters();
    void CountDown(float SecTime);
    // The monsters fall so many seconds later, and then comes the result.
    void End(float delay);

    RewardTerms terms{*this};
    Reward_Army ArmyManager_reward{player};
    Reward_Monster MonsterManager{*this};
    Combo combo;
    Phase phase = Phase::WarmUp;
    float mCurGameTiem = mMaxGameTime;
    int rewardTypeNum = 0;
};
