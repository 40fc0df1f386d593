#pragma once

class ModeLogicBase;

// A level that has to be won in time. When it is over, a missile falls on the player's headquarters.
class TimeLimit
{
public:
    explicit TimeLimit(ModeLogicBase& battle) : battle(battle) {}

    void Run(float SecTime);
    void ReliveGame();

private:
    void LimtTimeOver();
    void Strike();

    ModeLogicBase& battle;
};
