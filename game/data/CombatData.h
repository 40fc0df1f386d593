#pragma once

#include <array>
#include <string>

#include "game/app/core/Single.h"

// The pages that the activity popup leads to. The host names them, together with values for battles that
// this game has in its own tables.
class CombatData : public Single<CombatData>
{
public:
    // At the start of the game. Without a connection the host's last pages go on counting.
    void LevelDataInfo();

    std::array<std::string, 3> mActivityOtherItemUrl;
};
