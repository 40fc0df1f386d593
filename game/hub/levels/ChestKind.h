#pragma once

#include "game/app/host/SdkType.h"

// What tells the ordinary chest from the deluxe one.
struct ChestKind
{
    static constexpr int count = 2;
    static const ChestKind& Of(int id);

    const char* sprite;
    // The key of its name.
    const char* title;
    SdkType video;
    const char* videoEvent;
    // Times the coins of an ordinary chest.
    int worth;
};

inline const ChestKind& ChestKind::Of(int id)
{
    static constexpr ChestKind kinds[count] = {
        {"awardbox1_normal", "chest-ordinary", SdkType::Compound_BoxProp0, "OrdinaryChests_Time", 1},
        {"awardbox2_normal", "chest-deluxe", SdkType::Compound_BoxProp1, "DeluxeTreasure_Time", 3},
    };
    return kinds[id];
}
