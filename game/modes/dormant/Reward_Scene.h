#pragma once

class ModeLogicBase;

// A fence before the carts, which the monsters have to break first. No round has it yet.
class Reward_Scene
{
public:
    static void StartGameAwardObsArmy(ModeLogicBase& battle);
};
