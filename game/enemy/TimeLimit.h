#pragma once

class ModeLogicBase;

// A level that has to be won in time. When it is over, a missile falls on the player's headquarters.
class TimeLimit
{
public:
    // The seconds left, which the screen shows, and how many there are after a relive. None is no limit.
    TimeLimit(ModeLogicBase& battle, float& left, float afterRelive)
        : battle(battle), left(left), afterRelive(afterRelive)
    {
    }

    void Run(float SecTime);
    void ReliveGame();

private:
    void LimtTimeOver();
    void Strike();

    ModeLogicBase& battle;
    float& left;
    const float afterRelive;
};
