#pragma once

#include "engine/core/Handle.h"

namespace engine {
class Object;
}

// The health bar over a building: there for a while after each hit.
class GameModeHpShow
{
public:
    // The building's child "HpShow" with the bar in it, if it has one.
    explicit GameModeHpShow(engine::Object* hpShow, bool isEnemy);

    void ShowHp(bool isShow);
    void ChangeHp(float hp, float maxHp);
    void Run(float SecTime);

private:
    engine::Handle<engine::Object> hpShow;
    float sinceChange = 0;
};
