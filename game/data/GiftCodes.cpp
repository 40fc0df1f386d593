/*
 * Turns the host's answer to a code into a gift. redeem reads the activity's name, finds it in the
 * table and either gives coins or replaces the player's progress. Coins go to the hub if its panel
 * exists; otherwise they wait in the settings until GiveWaitingGift is called. The host can also
 * replace the progress directly, through the hook that Connect fills.
 */
#include "game/data/GiftCodes.h"

#include <nlohmann/json.hpp>

#include "game/app/host/SDKManager.h"
#include "game/app/panels/ABUIManagerDepend.h"
#include "game/data/PlayerDate.h"
#include "game/data/coins/CoinUnit.h"
#include "game/data/troops/ArmyLevels.h"
#include "game/data/troops/CardLevels.h"

struct Gift
{
    const char* activity;
    // Text, like PlayerDate::mCoinCount, which it replaces when the gift has a level.
    const char* coins;
    // 0 for a gift of coins alone; others replace the player's progress.
    int level = 0;
    int cardLevel = 0;
};
static constexpr Gift gifts[] = {
    {"活动0", "10000"},          {"活动1", "50000"},           {"活动2", "66000"},
    {"活动3", "88000", 10, 10},  {"活动4", "188000", 20, 15},  {"活动5", "666000", 30, 20},
    {"活动6", "888000", 40, 25}, {"活动7", "1200000", 55, 30}, {"活动8", "2200000", 70, 35},
};

static const char* const waitingKey = "WaitingGiftCoins";

// The name of the activity that a code belongs to; empty for anything that is no such answer.
static std::string readActivity(const std::string& text)
{
    const auto json = nlohmann::json::parse(text, nullptr, false);
    const nlohmann::json::json_pointer place("/activity/name");
    // The order matters: the path is read only once it is known to exist.
    // {"activity":{"name":"活动1"}} gives "活动1".
    const bool isAnswer = json.is_object() && json.contains(place) && json[place].is_string();
    return isAnswer ? json[place].get<std::string>() : "";
}

static std::string waitingCoins()
{
    const std::string coins = Settings::get().getText(waitingKey);
    // Stored text that is not all digits counts as no coins, so it never gets into a sum.
    return CoinUnit::IsAllNumInStr(coins) ? coins : "";
}

static void giveCoins(const std::string& coins)
{
    // Without the panel the gift is added to what already waits, so that a second code does not
    // displace the first.
    if (ABUIManagerDepend::Instance().GetUI<UIBase>("GUI_CompoundPanel"))
        GiftCodes::GiftArrived(coins);
    else
        Settings::get().set(waitingKey, CoinUnit::GetStringAdd(waitingCoins(), coins));
}

static void replaceProgress(int level, int cardLevel, const std::string& coinCount)
{
    // The values are set first, as the Save functions take no arguments and store what PlayerDate
    // holds. The coins are replaced, not added: after "活动3" the player has 88000, whatever he had
    // before.
    PlayerDate::mPlayLevel = level;
    PlayerDate::mEventValueMaxLevel = level;
    PlayerDate::mCoinCount = coinCount;
    PlayerDate::SavePlayLevelData();
    PlayerDate::SaveEventValueMaxLevel();
    PlayerDate::SaveCoinData();
    ArmyLevels::itemMaxLevelAry.fill(cardLevel);
    ArmyLevels::Save();
    CardLevels::SetCardLevels(cardLevel);

    // Such a player needs no tutorial.
    Settings::get().set("GameLevelKey", 1);
    // Comes last, when all of the new progress has been stored, because the game is to be started
    // again after it.
    GiftCodes::ProgressReplaced();
}

static void redeem(const std::string& json)
{
    const std::string activity = readActivity(json);
    for (const Gift& gift : gifts)
        if (gift.activity == activity) {
            if (gift.level > 0)
                replaceProgress(gift.level, gift.cardLevel, gift.coins);
            else
                giveCoins(gift.coins);
        }
}

void GiftCodes::GiveWaitingGift()
{
    const std::string coins = waitingCoins();
    // Removed before the coins are given: if the panel is still absent, giveCoins stores them
    // under this same key, and a later removal would lose them.
    Settings::get().remove(waitingKey);
    if (!coins.empty())
        giveCoins(coins);
}

void GiftCodes::Connect()
{
    SDKManager::CDKEYCallBack = redeem;
    SDKManager::GameLevelKey = replaceProgress;
}
