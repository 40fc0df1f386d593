/*
 * Puts the seconds, combo, misses and standing carts of the current round into JSON, or gives null
 * when another mode is on.
 */
#include "game/modes/reward/rewardState.h"

#include "game/modes/reward/ModeLogic_Reward.h"

GameState::Json rewardState()
{
    const ModeLogic_Reward* const range = ModeLogic_Reward::Current();
    if (!range)
        return nullptr;
    // Cut to whole seconds: 12.9 becomes 12.
    return {{"left", int(range->SecondsLeft())},
            {"combo", range->Kills().Kills()},
            {"best", range->Kills().Best()},
            {"misses", range->Misses()},
            {"carts", range->Carts()}};
}
