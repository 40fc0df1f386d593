#pragma once

#include "game/army/body/PlayDeath.h"

class Fighter;

// How a fighter dies: the way in which he falls, what is heard of it, and the end of his body.
class Downfall
{
public:
    explicit Downfall(Fighter& fighter) : fighter(fighter) {}

    // --- the last of these decides
    void HitBy(const Fighter& attacker);
    void Blasted() { GetPlayDeath = PlayDeath::DeadBeak; }

    // Each tick until his clip is over.
    void Run();
    bool IsThroughTheAir() const { return GetPlayDeath == PlayDeath::DeadUp; }
    // The body lies there for a while, falls apart and returns to its pool, all of it without its fighter.
    void Dissolve() const;

private:
    void TurnPale() const;
    void Announce() const;

    Fighter& fighter;
    PlayDeath GetPlayDeath = PlayDeath::DeadPuTong;
    bool hasFallen = false;
};
