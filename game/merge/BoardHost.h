#pragma once

#include <functional>
#include <string>

#include "engine/core/Math.h"

// The screen that the board and the shop are pages of, with its counters, tabs and windows.
class BoardHost
{
public:
    // Not during a battle.
    virtual bool IsOpen() const = 0;
    // Neither a battle nor a video is about to begin.
    virtual bool IsIdle() const = 0;
    // The screen is sliding in or out and takes no taps.
    virtual bool IsLocked() const = 0;

    virtual void OpenChallengeTab() = 0;

    // The counter notices that the purse has changed.
    virtual void PopCoins() = 0;
    // Shows coins that were given already.
    virtual void FlyCoinsAnim(const std::string& coins, engine::vec3 from) = 0;
    // Gives them, too.
    virtual void PlayCoinFly(const std::string& coins, engine::vec3 from) = 0;
    // Shows tickets that were given already.
    virtual void FlyTickets(engine::vec3 from) = 0;

protected:
    ~BoardHost() = default;
};
