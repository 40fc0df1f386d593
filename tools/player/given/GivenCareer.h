#pragma once

// An ordinary player's way through the levels, with cards that he is given. What a battle's end does to the
// difficulty of the next one is part of the balance.
class GivenCareer
{
public:
    // Stands before that level, having won all before it.
    static void Begin(int level);

    // Before each battle: has the cards that such a player has by then.
    static void Prepare();
    // Wins the level without playing it.
    static void Win();
};
