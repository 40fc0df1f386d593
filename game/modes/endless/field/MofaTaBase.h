#pragma once

#include "engine/core/Handle.h"
#include "engine/core/Math.h"

class Army;
class Fighter;

namespace engine {
class Object;
}

// A magic tower, which guards the monsters' end of the field and can't be hurt. Its orb takes half their
// health from everybody near the place where it comes down.
class MofaTaBase
{
public:
    // How far it reaches.
    static constexpr float mRaydis = 8;
    MofaTaBase(const Army& foe, engine::vec3 pos);

    void Run(float SecTime);
    // Its orb is gone without a bang.
    void Rest();

private:
    const Fighter* Nearest() const;
    void MofaQiuMove(float SecTime);
    void Burst();

    const Army& foe;
    const engine::vec3 pos;
    engine::vec3 startPos;
    // Seconds with a target since the last orb.
    float mTime = 0;

    // One is down long before the next leaves.
    engine::Handle<engine::Object> orb;
    engine::vec3 endPos{0};
};
