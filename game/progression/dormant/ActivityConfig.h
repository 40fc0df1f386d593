#pragma once

#include <array>
#include <cmath>
#include <string>
#include <vector>

#include "game/data/PlayerDate.h"

enum class ActivityAwardType
{
    eCoin,
    eVit,
};

// The shape of an event of four pages. No such event is held yet.
struct ActivityConfig
{
    struct Item
    {
        ActivityAwardType Type = ActivityAwardType::eCoin;
        std::string AwardCoun;
        int TargetCoun = 0;
    };
    struct Page
    {
        bool mIsOpen = true;
        // In seconds.
        int mCloeTime = 3 * 24 * 60 * 60;
        int mFinishTime = 7 * 24 * 60 * 60;
        // Up to three groups of up to three items.
        std::vector<std::vector<Item>> targets;
    };
    // Of all players, from the best one on.
    struct Band
    {
        float MinPercent;
        float MaxPercent;
    };

    std::array<Page, 4> pages;
    // The first page's third group rewards by the player's place.
    std::array<Band, 3> bands{{{0, 0.2f}, {0.21f, 0.5f}, {0.51f, 0.8f}}};
    float mPage0SelfPercent = 0;
    std::array<std::string, 3> mOtherItemUrl;

    // Coins, which grow with the days on which the player came.
    static float ActiceGoid() { return 1600 * std::pow(float(PlayerDate::DayNum), 1.8f); }
};
