#pragma once

class Fighter;
class ModeLogicBase;

// The steps of those who march. Few are heard, or an army would be a storm.
class BattleSounds
{
public:
    explicit BattleSounds(const ModeLogicBase& battle) : battle(battle) {}

    // Each tick.
    void Run(float SecTime);

private:
    static void PlayStep(const Fighter& fighter);

    const ModeLogicBase& battle;
    float sinceStep = 0;
};
