#pragma once

#include <string>

#include "game/data/troops/BoardCard.h"

// What a card is worth: in battle, on the market and as a source of coins.
class CardStats
{
public:
    struct RoleInfo
    {
        std::string attack;
        std::string attackSpeed;
        std::string hp;
    };
    static RoleInfo GetRoleInfoByType(BoardCard card);
    // Attack and health together, weighed by the kind.
    static int GetItemPower(BoardCard card);
    // Of all unlocked kinds at their army levels: the player's battle value.
    static int GetAllItemPower();

    // In the shop; the recycle bin gives most of it back.
    static std::string Price(BoardCard card);
    static std::string Refund(BoardCard card);
    // Of a card from the buy button, and of that button's next level.
    static std::string GetSpawnCoins();
    static std::string SpawnLevelPrice();

    // One payment.
    static std::string Income(BoardCard card);
};
