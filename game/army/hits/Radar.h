#pragma once

#include <vector>

#include "game/army/hits/Shot.h"

// Flies in an arc and comes down on its aim: arrows and bombs.
class Radar : public Shot
{
public:
    // From now on it follows a high curve at an even pace instead, and is gone at its end. Nobody shoots so
    // yet.
    void RaderStartMove(engine::vec3 pos, engine::vec3 dis);

protected:
    void Launch(engine::vec3 from, engine::vec3 to) override;
    void Fly(float SecTime) override;

private:
    void RaderMove(float SecTime);
    void PointAlong(engine::vec3 way);

    engine::vec3 velocity{0};
    // The points of the curve that are still ahead, the next one last.
    std::vector<engine::vec3> posList;
};
