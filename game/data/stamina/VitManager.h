#pragma once

#include <cstdint>

#include "game/app/Hook.h"
#include "game/app/core/Single.h"
#include "game/app/saving/StoredInt.h"
#include "game/app/saving/StoredTime.h"
#include "game/data/stamina/VitValues.h"

// Stamina: every normal battle costs some, and time gives it back, whether the game runs or not. It
// needs no network.
class VitManager : public Single<VitManager>, public VitValues
{
public:
    int CurrentPlayerVit() const { return currentVit; }
    // Stores it, within the limits.
    void SetCurrentVit(int vitNum);
    static inline Hook<void()> Changed;

    // The start of the game.
    void IntiCurrentVit();
    // Every tick.
    void OnlineReduceVit();
    // The game goes to the background or ends, or it is back: the next step begins anew.
    void OnlineIntiVit();
    // Has the player's phone tell him when it is full again.
    void PushWhenFull() const;

private:
    // Gives as many whole steps as have passed, also on a computer that has slept.
    void Grow(int stepSeconds, int points);

    StoredInt currentVit{"currentVit"};
    // 1 while a point grows.
    StoredInt reckonTime{"reckonTime"};
    // When the next step began, whether the game ran since then or not.
    StoredTime growsSince{"OutLineVitTime"};
};
