#pragma once

#include "game/army/hits/Shot.h"

// Flies in an arc and comes down on its aim: arrows and bombs.
class Radar : public Shot
{
protected:
    void Launch(engine::vec3 from, engine::vec3 to) override;
    void Fly(float SecTime) override;

private:
    engine::vec3 velocity{0};
};
