#pragma once

#include <array>
#include <span>

enum class EndBoxType
{
    OneGoid,
    TwoGoid,
    ThreeGoid,
    Vit,
    SuperSoldier,
    OneCorpsPromote,
    ThreeCorpsPromote,
    openingTenGongjian,
    openingTenyongshi,
    openingFivefashi,
    doubleAttack,
};

// The boxes that a battle leaves behind: what is in them, and what the player gets from those he has opened.
class EndBoxes
{
public:
    static constexpr int BoxNumber = 9;
    static std::array<EndBoxType, BoxNumber> Roll(int level);

    struct Grant
    {
        // Times what the battle has paid.
        int coins = 0;
        int vit = 0;
        // For one kind of troops.
        int levels = 0;
        // Seconds.
        int doubleAttack = 0;
        // What the next battle begins with.
        const char* buff = nullptr;
        int buffValue = 0;
    };
    // With the video that doubles it or without.
    static Grant GrantOf(EndBoxType box, bool isVideo);

    // Coins are what the battle has paid; the levels go to that kind of the board.
    static void Claim(std::span<const EndBoxType> opened, bool isVideo, int coins, int PromoteId);
};
