#pragma once

#include "game/army/Fighter.h"

// A fighter of the player.
class PlayBase : public Fighter
{
public:
    using Fighter::Fighter;

private:
    void OnRemoved() override;
};
