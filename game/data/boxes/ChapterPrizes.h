#pragma once

// What lies on the way through a chapter: coins behind the fifth level, a chest behind the seventh or eighth,
// and a salary after every five.
class ChapterPrizes
{
public:
    // Counted within the chapter, from 1.
    static constexpr int coinPlace = 5;

    // Places the chest of the player's chapter, however he got there, unless it has one.
    static void Update();
    // The player is about to go on to the next level: the chest is his. Coins and salary are for winners.
    static void Passed();
    static void Won();

    static int ChestLevel();
    // An index of PlayerBoxes::mBoxProp.
    static int ChestKind();
    // The player has seen the chest leave its place.
    static bool IsChestGone();
    static void SetChestGone();

    // The coins are won, and wait until the hub can show them.
    static bool AreCoinsDue();
    // Their amount; they are no longer due.
    static int TakeCoins();

    // The salary is earned, and is offered until the player has taken or declined it.
    static bool IsSalaryDue();
    static void SetSalaryAnswered();
};
