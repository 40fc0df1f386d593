#pragma once

#include "engine/core/Handle.h"

class Army;
class ModeLogicBase;

// How a decided battle ends: the camera flies to the headquarters, which explodes, the winners cheer in slow
// motion, and the result comes. A battle that was won without a headquarters only has the cheers.
class Fall : public engine::Tracked
{
public:
    enum class Cause
    {
        Blows,
        // The camera is there already, and the headquarters explodes at once.
        Time,
    };
    Fall(ModeLogicBase& battle, Army& loser, Cause cause);

private:
    float FlyThere() const;
    void Explode();
    void Collapse();
    void Cheer();
    void Finish();

    ModeLogicBase& battle;
    Army& loser;
    const bool Is_lime;
};
