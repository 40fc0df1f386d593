#pragma once

#include "engine/core/Handle.h"
#include "game/modes/endless/field/WavePlan.h"

class ModeLogic_endless;

// The enemy's commander on one endless level: he sends its waves one after the other. The next level has
// another one, and whatever this one still waited for goes with him.
class EndlessModeManager : public engine::Tracked
{
public:
    // The first wave comes after so many seconds.
    EndlessModeManager(ModeLogic_endless& battle, EndlessLevel level, float bindingTime);

    // Each tick. True when the last wave is beaten.
    bool JudgmentWaveDeath();

    const WavePlan& Plan() const { return plan; }
    // Waves that have begun.
    int CurrentLevelNum() const { return wave; }
    // Those on the field and those still to come.
    int MonstersLeft() const;

private:
    void CreateEnemy();
    void Send(ArmyType type, bool isSneaking);
    void CallForRescue();
    void DefenseType();

    ModeLogic_endless& battle;
    const EndlessLevel level;
    const WavePlan plan;
    const std::vector<ArmyType> kinds;
    int leadersLeft;
    bool mayCall;

    int wave = 0;
    // Monsters that the waves have brought so far.
    int DusecNum = 0;
};
