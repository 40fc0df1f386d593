#pragma once

#include "game/army/BattleTarget.h"

namespace engine {
class Object;
}

// A crossbow cart. It drives up to its place, and from there shoots straight down the field when it is told.
class Brossbow : public BattleTarget
{
public:
    Brossbow(Army& army, engine::vec3 start, engine::vec3 endPos, float hp);

    void Update(float SecTime);
    // Nothing while it drives or draws its bow, and it doesn't remember that it was asked.
    void LaunchArrows();
    // Towards the first monster who has come near. Its bolts still fly straight, so nobody asks for it yet.
    void TurnToMonster();
    bool Is_move() const { return mPos != mEndPos; }

    engine::vec3 GetPos() const override { return mPos; }
    void Blood(float num, Fighter* attacker) override;

private:
    enum class Bolt
    {
        Gone,
        Loaded,
    };

    void AnimtorFir();
    // The one that lies on it.
    void ShowBoltSoon(Bolt bolt);
    void Dead();

    engine::Handle<engine::Object> mObj;
    engine::vec3 mPos;
    const engine::vec3 mEndPos;
    const float m_move;
    bool isFiring = false;
    // Seconds until the sparks of a hit are gone.
    float sparksFor = 0;
};
