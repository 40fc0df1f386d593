#pragma once

struct Diary;

// A player who begins with an empty store and earns all that he has, by taps and drags on the real screens.
struct Career
{
    // He is content when he has won this level, and gives up after so many tries on one.
    int last = 30;
    int tries = 10;

    bool watchesVideos = false;
    // After the tutorial he neither buys nor merges.
    bool shunsBoard = false;
    // At some tick of every visit of the hub, and of every third battle.
    bool isKilled = false;
    bool isTold = false;

    // One sitting after the other. Throws when one meets a fault.
    void Play(Diary& diary) const;
    bool IsOver(const Diary& diary) const;
};
