/*
 * Turns the number of videos watched for a kind into a tier, and the tier into a multiplier for
 * battles. CountVideo raises two separate counts, of which Videos reads the shop's and Factor the
 * battle's.
 */
#include "game/data/troops/VideoBuffs.h"

#include "game/app/saving/StoredInt.h"
#include "game/data/PlayerDate.h"

static constexpr int archer = 2;
static constexpr int strengthPercents[] = {0, 10, 15, 20, 25, 30, 50};
static constexpr int rangePercents[] = {0, 3, 6, 10, 15, 20, 25};

// Battles keep counts of their own.
static StoredInt battleCount(int kind)
{
    // The position in this list is the kind, whatever number the key ends with; a new order would
    // give one kind another's count.
    static constexpr const char* keys[] = {"SetBianQiang3", "SetBianQiang1", "SetBianQiang2",
                                           "SetBianQiang4"};
    return StoredInt(keys[kind]);
}

int VideoBuffs::Videos(int kind)
{
    return PlayerDate::mShopBuffItemVideoCountList.at(size_t(kind));
}

void VideoBuffs::CountVideo(int kind)
{
    PlayerDate::ChangeShopBuffItemVideoCount(kind);
    battleCount(kind) = battleCount(kind) + 1;
}

int VideoBuffs::Tier(int videos)
{
    // Finds the first threshold above the count, so reaching one is enough: 2 videos give tier 0,
    // 3 give tier 1 and 20 give tier 6.
    return int(std::ranges::upper_bound(mVideoCount, videos) - mVideoCount.begin());
}

int VideoBuffs::Percent(int kind, int tier)
{
    return (kind == archer ? rangePercents : strengthPercents)[tier];
}

float VideoBuffs::Factor(int kind)
{
    return float(100 + Percent(kind, Tier(battleCount(kind)))) / 100;
}
