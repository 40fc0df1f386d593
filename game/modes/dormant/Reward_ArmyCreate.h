#pragma once

class ModeLogicBase;

// Sends the carts a hero for nothing every few seconds. No round has it yet.
class Reward_ArmyCreate
{
public:
    explicit Reward_ArmyCreate(ModeLogicBase& battle);

    void Update(float SecTime);

private:
    ModeLogicBase& battle;
    float comesIn;
};
