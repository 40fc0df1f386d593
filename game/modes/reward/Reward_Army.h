#pragma once

#include <memory>
#include <vector>

#include "game/modes/reward/Brossbow.h"

// The five carts.
class Reward_Army
{
public:
    explicit Reward_Army(Army& army) : army(army) {}

    void StartGame(float fenceHp);
    void Update(float SecTime);
    // All of them shoot.
    void OnClickGameAward();

    int Standing() const;

private:
    Army& army;
    // Wrecked ones stay in it.
    std::vector<std::unique_ptr<Brossbow>> brossBowList;
};
