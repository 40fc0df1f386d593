#pragma once

#include <functional>
#include <string>

#include "engine/core/Handle.h"
#include "game/app/saving/StoredInt.h"

// Seconds of play that run down, also during battles. Each of them is stored, so a new start goes on where
// the last run ended.
class Countdown : public engine::Tracked
{
public:
    // The call comes after every second, the last one included.
    Countdown(std::string key, int length, std::function<void()> second);

    // No second is counted while this answers yes.
    std::function<bool()> isHeld;

    void Start();
    // Goes on with what is stored, if anything is.
    void Resume();

    int Left() const { return left; }
    bool IsRunning() const { return Left() > 0; }

private:
    void Step();

    const int length;
    const std::function<void()> second;
    StoredInt left;
    int nextStep = 0;
};
