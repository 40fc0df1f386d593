#pragma once

#include <optional>
#include <string>
#include <vector>

// What the command line asks for.
struct Options
{
    static const char* const usage;
    // Nothing when the words make no sense.
    static std::optional<Options> Read(const std::vector<std::string>& words);

    // With neither, he plays levels with cards that he is given.
    bool isCareer = false;
    bool isEndless = false;

    int firstLevel = 1;
    int lastLevel = 30;
    // After so many on one level he gives it up.
    int tries = 3;

    int firstSeed = 1;
    int seeds = 1;
    int jobs = 1;

    // He does nothing in battle, but each level still finds a player who has won all others.
    bool isIdle = false;
    bool watchesVideos = false;
    // After the tutorial he lays no two cards together, and doesn't let the board do it.
    bool neverMerges = false;
    // He raises the buy button as soon as the shop allows it, and so needs no merging to raise his armies.
    bool rushesBuyLevel = false;
    // At some tick of every visit of the hub, and of every third battle.
    bool isKilled = false;

    bool listsBattles = false;
    bool isTold = false;
};
