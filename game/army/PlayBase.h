#pragma once

#include "game/army/Fighter.h"

// A fighter of the player.
class PlayBase : public Fighter
{
public:
    using Fighter::Fighter;

    // With what the rules of the battle add.
    void SetMessage(const Strength& given) override;
};
