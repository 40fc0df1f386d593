#pragma once

#include "engine/core/Handle.h"

class Army;
class ModeLogicBase;

// How a decided battle ends: the camera flies to the headquarters, which explodes, the winners cheer in slow
// motion, and the result comes. A battle that was won without a headquarters only has the cheers.
class Fall : public engine::Tracked
{
public:
    // Is_lime: time has run out, and the headquarters explodes at once.
    Fall(ModeLogicBase& battle, Army& loser, bool Is_lime);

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
