#pragma once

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

    // Each tick.
    void Run();

private:
    void Recruit();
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
