#pragma once

#include <span>
#include <vector>

#include "game/army/ArmyType.h"

class ModeLogicBase;

// The troops that the player has paid for and still waits for: first come, first served, one at a time.
class RecruitQueue
{
public:
    explicit RecruitQueue(ModeLogicBase& battle) : battle(battle) {}

    // Why nobody can be recruited.
    enum class Refusal
    {
        None,
        Gold,
        Heroes,
        Miners,
        // Between two levels.
        Locked,
    };
    Refusal Check(ArmyType type) const;
    // With those who wait. In the first seconds there may be no room for another one even before that.
    bool HasAllMiners() const;
    bool HasRoomForMiner() const;

    // Pays for one unless there is a reason against it.
    Refusal AddArmy(ArmyType type);
    // Takes back the last one of that kind.
    void CancelRemoveArmy(ArmyType type);
    // If the first in the row is of that kind, his time begins anew.
    void CancelCurCreateArmy(ArmyType type);
    // Takes back everybody, and is as strict with miners as at the start.
    void ReliveGame();
    // Nobody of them comes, and nothing is paid back.
    void Drop();

    void Run(float SecTime);

    int CountOf(ArmyType type) const;
    // Heads of the player's army and of those who wait to join it, or of others in their stead.
    int HeroCount() const { return HeroCount(waiting); }
    int HeroCount(std::span<const ArmyType> coming) const;
    // What is left to do for the first in the row: all of it is 1. Nothing for other kinds.
    float Left(ArmyType type) const;
    float SecondsLeft() const;

private:
    int SpeedUp() const;
    void Begin();
    void Pay(int price);

    ModeLogicBase& battle;
    std::vector<ArmyType> waiting;
    // Of the first in the row.
    float mMaskTimer = 0;
    // Miners bought while those of the beginning are still on their way.
    int mCreateMillCount = 0;
    // The battle's time at its start or its relive.
    float begunAt = 0;
};
