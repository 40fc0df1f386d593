#pragma once

// An ordinary player's way through the levels. What a battle's end does to the difficulty of the next one is
// part of the balance.
class Career
{
public:
    // Stands before that level, having won all before it, with the cards that he has by then.
    explicit Career(int level);

    // Before each battle.
    static void Prepare();
    // After each battle.
    static void Count(bool isWon, int seconds);
    // Gives up on a level.
    static void Skip();
};
