#pragma once

#include "engine/core/Math.h"

struct Side;

// What a blow does to somebody's feet.
enum class Blow
{
    // Straight back towards his own side.
    Push,
    // Off his feet, and the same but far.
    Throw,
    Blast,
};

// How the blows that a fighter has taken move him.
class Stagger
{
public:
    explicit Stagger(const Side& side) : side(side) {}

    // A sword drives him back by so many metres, whatever he is doing. They add up.
    void Shove(float metres) { shove += metres; }
    void Knock(engine::vec3 away, Blow kind);
    // He was flung off his feet, not only pushed.
    bool IsJituiAndJifei() const { return blow != Blow::Push; }

    // --- his way in this tick; he slows down as the clip goes on, from 0 to 1
    engine::vec3 Shoved(float SecTime);
    engine::vec3 Knocked(float part, float SecTime) const;
    // After a blast that has killed him.
    engine::vec3 Flung(float part, float SecTime) const;

private:
    const Side& side;
    // Metres that are still to go.
    float shove = 0;
    Blow blow = Blow::Push;
    // Of length 1, or nothing.
    engine::vec3 BreakV3{0};
};
