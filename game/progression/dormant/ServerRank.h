#pragma once

#include <string>
#include <vector>

#include "game/app/saving/Record.h"

// Rankings as a host would send them. None does yet.

struct RankInfo
{
    // The score.
    std::string num;
    std::string device_id;
    std::string nickname;

    template <class Visit> void Members(Visit visit)
    {
        visit("num", num);
        visit("device_id", device_id);
        visit("nickname", nickname);
    }
};

struct ServerRank
{
    std::vector<RankInfo> contribution;
    std::vector<RankInfo> fighting;

    template <class Visit> void Members(Visit visit)
    {
        visit("contribution", contribution);
        visit("fighting", fighting);
    }
};

// The player's own places.
struct SelfRank
{
    std::string myFightingDayRanking;
    std::string myContributionTotalRanking;
    std::string myFightingTotalRanking;
    std::string myContributionDayRanking;
};
