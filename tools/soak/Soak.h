#pragma once

#include <array>
#include <deque>
#include <string>

#include "engine/core/Random.h"
#include "tools/UnseenScreen.h"
#include "tools/soak/RestlessPlayer.h"

// One sitting of a restless player, with luck that takes him everywhere. What doesn't hold is a logged error.
class Soak
{
public:
    explicit Soak(uint64_t seed);

    // Ends early at the first error, with his last acts.
    void Run(double seconds);
    void ReportReach() const { player.GetReach().Report(); }

private:
    void Step();
    void Watch();
    void WatchGrowth();
    void Interfere();
    void ChangeLevel();
    void Remember(std::string act);
    void Report() const;

    RestlessPlayer player;
    const UnseenScreen screen;
    engine::Random chance;
    std::deque<std::string> lastActs;
    // By ModeType.
    std::array<int, 3> battles{};
    double lastAtHome = 0;
    double settledObjects = 0;
    int wins = 0;
    bool wasWon = false;
};
