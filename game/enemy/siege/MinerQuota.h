#pragma once

class ModeLogicBase;

// How many miners the enemy keeps. Those that fall are replaced one by one.
class MinerQuota
{
public:
    explicit MinerQuota(ModeLogicBase& battle) : battle(battle) {}

    // Anew in each cycle of attacks.
    void Draw();
    void Run();

private:
    void Hire();

    ModeLogicBase& battle;
    int absenNum = 0;
    bool isHiring = false;
};
