#pragma once

#include "engine/core/Handle.h"
#include "game/data/troops/BoardCard.h"

// Now and then a card drops onto the board for nothing; more rarely the better the army is.
class AutoSpawnFree : public engine::Tracked
{
public:
    AutoSpawnFree();

    static float FreeTime();
    // A twin for one of the board's lowest cards.
    static BoardCard NewCard();

private:
    static int LowerLevel(int kind);
};
