#pragma once

#include <array>

#include "game/army/Army.h"
#include "game/army/stage/BattleClock.h"
#include "game/army/stage/BattleRules.h"
#include "game/data/levels/BattleLevel.h"

class BattleView;

// A battle as those who fight in it see it: two armies, a clock, a view and the rules. How it begins and ends
// is none of their business; see ModeLogicBase.
class Battle : public engine::Tracked
{
public:
    // The sides outlive it.
    Battle(BattleView& view, BattleLevel level, const Side& playerSide, const Side& enemySide)
        : view(view), level(std::move(level)), player(*this, playerSide), enemy(*this, enemySide)
    {
    }
    virtual ~Battle() = default;

    virtual BattleRules& Rules() = 0;
    // The last hit on it has just been dealt.
    virtual void HeadquartersFell(Army& army) = 0;
    // Under a heavy blow.
    virtual void ShakeGround() const = 0;

    // Blows hurt.
    bool IsFighting() const { return IsEnd && !isLevelClear; }
    // The player's rage: for a while his troops are stronger and quicker.
    bool isBuff() const { return clock.now < rageUntil; }

    BattleView& view;
    const BattleLevel level;
    BattleClock clock;
    Army player;
    Army enemy;

    // Seconds that the player has left to win, and those with which he goes on after a relive. Without a
    // limit both are 0.
    float limitTime = level.TimeLimit();
    float StartLimit = std::max(limitTime - lostByRelive, 0.0f);

    // True while the battle is undecided: nobody joins or is hurt afterwards.
    bool IsEnd = false;
    // Between two levels of one battle: nobody is hurt or recruited, and nothing is decided.
    bool isLevelClear = false;
    // The time is up: the player's troops fall without a sound.
    bool Is_LimtTime = false;
    // It is paused.
    bool isFrozen = false;

    // --- for the result
    int monterDeadNum = 0;
    // Damage to the enemy, and the same by the player's kinds.
    int harmEnd = 0;
    std::array<float, 4> playHurt{};

protected:
    float rageUntil = 0;

private:
    static constexpr float lostByRelive = 3;
};
