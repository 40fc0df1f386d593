#pragma once

// Decides which purchases become the offer of a better card for a video.
class FreeUpgradeRoll
{
public:
    // How many levels better; later in the game it tends to be more.
    static int DrawAddLevel();
    // Counts a purchase.
    bool JudgeShowADFree();

private:
    // So many purchases go by before a roll.
    int IndexCoins = 5;
    int clickSpawnCount = 0;
};
