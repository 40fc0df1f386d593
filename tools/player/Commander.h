#pragma once

#include "game/army/ArmyStateType.h"
#include "game/army/ArmyType.h"

class Army;
class ModeLogicBase;

// Plays a battle as a person of ordinary skill does: he recruits steadily, attacks when he looks stronger and
// calls his army back when it goes badly.
class Commander
{
public:
    enum class Temper
    {
        Bold,
        // He lets the monsters come.
        Guarded,
    };
    explicit Commander(ModeLogicBase& battle, Temper temper = Temper::Bold) : battle(battle), temper(temper)
    {
    }
    virtual ~Commander() = default;

    // Each tick.
    void Run();

protected:
    // How his wishes reach the battle: at once, unless he has to use its screen.
    virtual void Enlist(ArmyType type);
    virtual void Command(ArmyStateType state);

private:
    void Recruit();
    bool TryToEnlist(ArmyType type);
    void Order();
    // How strong an army looks.
    static float Power(const Army& army);

    ModeLogicBase& battle;
    const Temper temper;
    float nextLook = 2;
    int wish = 0;
    // So many set out for the last attack.
    int attackers = 0;
    float attackEnds = 0;
};
