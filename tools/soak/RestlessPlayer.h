#pragma once

#include <functional>
#include <string>

#include "engine/core/Random.h"
#include "game/main/script/ScriptHand.h"
#include "tools/soak/Reach.h"

// Somebody who taps whatever he finds, drags, goes back, and leaves the game for a while. What he does
// depends on chance alone.
class RestlessPlayer
{
public:
    // step runs one tick of the game.
    RestlessPlayer(uint64_t seed, std::function<void()> step) : step(step), hand(std::move(step))
    {
        chance.seed(seed);
    }

    // Does one thing, and says what it was.
    std::string Act();

    const Reach& GetReach() const { return reach; }

private:
    std::string TapButton();
    std::string Drag();
    std::string PlayCards();
    std::string GoBack();
    std::string GoAway();
    std::string ChangeDevice();

    engine::vec2 AnyPoint();

    engine::Random chance;
    std::function<void()> step;
    ScriptHand hand;
    Reach reach;
};
