#pragma once

#include <optional>
#include <string>

// What a stage of an expedition brings: coins, or levels for one kind of heroes.
struct ExpeditionReward
{
    int amount = 0;
    // As the board counts them: miner, warrior, archer, mage. Nothing for coins.
    std::optional<int> heroKind;
    // For the endless mode, beside the coins.
    bool hasTicket = false;

    std::string CardSprite() const { return "itemBg" + std::to_string(heroKind.value_or(0)) + "_1"; }
    std::string LevelsText() const { return "Lv+" + std::to_string(amount); }
};
