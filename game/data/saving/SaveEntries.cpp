/*
 * Ties the player's variables to their stored JSON through one table, which serves both loading
 * and saving. Each entry has a name and a list of values, and each value pairs a JSON key with a
 * function that writes the variable and one that reads it back. Load goes through the whole table
 * and fills the variables; Write looks up a single entry by name and stores all its values. The
 * functions refer to the variables themselves, so Write stores their current contents and callers
 * must change them first.
 */
#include "game/data/saving/SaveEntries.h"

#include "game/app/core/SystemUtil.h"
#include "game/data/PlayerDate.h"

using namespace saved;

namespace {

// Strengths and rewards are multiples of a level, and have to stay within an int.
SavedValue level(const std::string& key, int& variable, int least = 1)
{
    // With a 32-bit int, a level of 100,000 can be multiplied by up to 21,474 before it overflows.
    constexpr int highest = 100'000;
    return number(key, variable, least, highest);
}

// A stamp is stored under two keys, so its day and month belong together in the same entry.
SavedValue day(const std::string& key, DayStamp& stamp)
{
    return number(key, stamp.day);
}

SavedValue month(const std::string& key, DayStamp& stamp)
{
    return number(key, stamp.month);
}

// Blanks alone were a name once, which nobody could change.
SavedValue name(const std::string& key, std::string& variable)
{
    SavedValue value = text(key, variable);
    // The plain reader is moved into the new one, which calls it first. Both work on the same
    // variable, so the name is trimmed in place after reading.
    value.read = [read = value.read, &variable](const Json& json) {
        // Kept and returned, so that Load still hears of a damaged name although the trimming goes
        // on regardless.
        const bool isSound = read(json);
        variable = SystemUtil::Trimmed(variable);
        return isSound;
    };
    return value;
}

// "1|0;1|0;": state and count of each task.
SavedValue taskRows()
{
    auto& rows = PlayerDate::mTaskState;
    return {"TaskState",
            [&rows] {
                // Each row ends with its semicolon, the last one too: two untouched tasks would
                // give "1|0;1|0;".
                std::string text;
                for (const auto& row : rows)
                    text += std::to_string(row.state) + "|" + std::to_string(row.count) + ";";
                return Json(text);
            },
            [&rows](const Json& json) {
                // Anything but a string becomes an empty text, which can't yield enough numbers
                // and so fails the size check below.
                std::string text = json.is_string() ? json.get<std::string>() : "";
                // One separator is left, so the rows can be read as a flat list: "1|0;0|5;"
                // becomes "1|0|0|5|" and then 1, 0, 0, 5.
                std::ranges::replace(text, ';', '|');
                const auto stored = numbers(text);
                // Thirty tasks need exactly 60 numbers. This is checked before the first row is
                // touched, so a damaged text changes none of them, and a different number of tasks
                // would make older texts unreadable.
                if (!stored || stored->size() != 2 * rows.size())
                    return false;
                // States stand at even places and counts at odd ones: row 1 takes numbers 2 and 3.
                for (size_t i = 0; i < rows.size(); ++i)
                    rows[i] = {(*stored)[2 * i], (*stored)[2 * i + 1]};
                return true;
            }};
}

// "-1|0|-1|0|": kind, taken, count, taken.
SavedValue shopFreeItems()
{
    using P = PlayerDate;
    // The order here must match the indexes in read below. The flags are turned into int because
    // the vector's type is deduced from its elements, which must all be alike.
    const auto write = [] {
        return std::vector{P::mShopFreeItem0Type, int(P::mShopFreeItem0State), P::mShopFreeItem2Count,
                           int(P::mShopFreeItem2State)};
    };
    // Takes four numbers for granted. For the two flags only 1 means taken; any other number reads
    // as false.
    const auto read = [](const std::vector<int>& stored) {
        P::mShopFreeItem0Type = stored[0];
        P::mShopFreeItem0State = stored[1] == 1;
        P::mShopFreeItem2Count = stored[2];
        P::mShopFreeItem2State = stored[3] == 1;
    };
    return list("mShopFreeItemVideoState", 4, write, read);
}

} // namespace

// Entry names and keys are the stored format, odd spellings included: under a changed name or key,
// Load would no longer find what players have saved. A new variable needs a value here, or it is
// neither loaded nor written. Private counters such as mPlayGameTotalTime can be named here
// because their class has SaveEntries as a friend; the helpers above merely receive a reference.
const std::vector<SaveEntries::Entry>& SaveEntries::All()
{
    using P = PlayerDate;
    // Built once, on the first call, and valid from then on, since the variables are static. The
    // lower bounds follow the meaning of each number: mMonsterLevel may be 0 while monsters follow
    // the player, mCurTaskListIndex may be -1 until a list is drawn, and mTaskDay may fall below
    // 1.
    static const std::vector<Entry> all = {
        // The purse
        {"coinData", {digits("coins", P::mCoinCount)}},
        {"SupportData", {number("Support", P::mSupport)}},
        {"EveryDayEventCoinTimeData",
         {day("mEveryDayEventCoinTimeDay", P::mEveryDayEventCoinTime),
          month("mEveryDayEventCoinTimeMonth", P::mEveryDayEventCoinTime)}},
        {"EveryDayEventCoinData",
         {digits("mEveryDayEventCoinAcquisition", P::mEveryDayEventCoinAcquisition),
          digits("mEveryDayEventCoinConsume", P::mEveryDayEventCoinConsume),
          digits("mLastEveryDayEventCoinAcquisition", P::mLastEveryDayEventCoinAcquisition),
          digits("mLastEveryDayEventCoinConsume", P::mLastEveryDayEventCoinConsume)}},

        // Settings
        {"PlayerNameDate", {name("PlayerName", P::mName)}},
        {"SetMuteDate", {invertedFlag("SetMute", P::mIsMute)}},
        {"SetShakeDate", {invertedFlag("SetShake", P::mIsShake)}},

        // Levels and battles
        {"playLevelData", {level("playLevel", P::mPlayLevel)}},
        {"SaveEventValueMaxLevelData", {level("mEventValueMaxLevel", P::mEventValueMaxLevel, 0)}},
        {"mJianTaPlayLevelData", {level("mJianTaPlayLevel", P::playjianTaLevel)}},
        {"PlayGameCountData", {number("PlayGameCount", P::mPlayGameCount)}},
        {"PlayGameTotalTimeData", {number("PlayGameTotalTime", P::mPlayGameTotalTime)}},
        {"gameModeAwardCountDate", {number("gameModeAwardCount", P::mGameModeAwardCount)}},
        {"SaveCreateArmyCountDate", {list("mCreateArmyCount", P::mCreateArmyCountDate)}},
        {"SaveAddGameHeroCountDate", {number("mAddGameHeroCount", P::mAddGameHeroCount)}},

        // Losses and difficulty
        {"SaveNormalModeFailedCountShowPowerResetDate",
         {number("mCurNormalModeFailedCountShowPowerReset", P::mCurNormalModeFailedCountShowPowerReset),
          flag("mIsShowPowerReset", P::mIsShowPowerReset),
          number("mCurNormalModeFailedFailedLevel", P::mCurNormalModeFailedFailedLevel)}},
        {"SaveSkipPanelFailedInfoDate",
         {number("mSkipPanel_FailedLevel", P::mSkipPanel_FailedLevel),
          number("mSkipPanel_FailedCount", P::mSkipPanel_FailedCount)}},
        {"SaveMonsterLevelDate", {level("mMonsterLevel", P::mMonsterLevel, 0)}},
        {"SaveCheckFailedGameCountDate", {number("mCheckFailedGameCount", P::mCheckFailedGameCount)}},
        {"SaveCheckMonsterLevelByFailedGameDate",
         {flag("mCheckMonsterLevelByFailedGame", P::mCheckMonsterLevelByFailedGame)}},
        {"SaveCheckMonsterLevelByLevelDate",
         {number("mCheckMonsterLevelByLevel", P::mCheckMonsterLevelByLevel, -1)}},
        {"UIShowFailedCountDate", {number("mUIShowFailedCount", P::mUIShowFailedCount)}},
        {"UIShowReliveCountDate", {number("mUIShowReliveCount", P::mUIShowReliveCount)}},
        {"UIShowSuperStartCountDate", {number("mUIShowSuperStartCount", P::mUIShowSuperStartCount)}},
        {"firstReliveData", {flag("firstRelive", P::isFirstRelive)}},

        // Chests
        {"SaveBoxProp0CountDate", {number("mBoxProp0Count", P::mBoxProp[0].Count)}},
        {"SaveBoxProp0CurTimeDate", {seconds("mBoxProp0CurTime", P::mBoxProp[0].CurTime)}},
        {"SavemBoxProp0WaitOpenDate", {flag("mBoxProp0WaitOpen", P::mBoxProp[0].WaitOpen)}},
        {"SavemBoxProp0LevelDate", {list("mBoxProp0Level", P::mBoxProp[0].Level)}},
        {"SavemBoxProp0CoinStateDate", {flag("mBoxProp0CoinState", P::mBoxProp[0].CoinState)}},
        {"SaveBoxProp1CountDate", {number("mBoxProp1Count", P::mBoxProp[1].Count)}},
        {"SaveBoxProp1CurTimeDate", {seconds("mBoxProp1CurTime", P::mBoxProp[1].CurTime)}},
        {"SavemBoxProp1WaitOpenDate", {flag("mBoxProp1WaitOpen", P::mBoxProp[1].WaitOpen)}},
        {"SavemBoxProp1LevelDate", {list("mBoxProp1Level", P::mBoxProp[1].Level)}},
        {"SavemBoxProp1CoinStateDate", {flag("mBoxProp1CoinState", P::mBoxProp[1].CoinState)}},

        // Shop, recruit bar, chatter, result screen
        {"gameCreateItemNewTipsDate", {list("gameCreateItemNewTips", P::mGameCreateItemNewTipsList)}},
        {"ChatUseDate", {list("chatUse", P::mChatUseList)}},
        {"SaveShopBuffItemVideoCountDate", {list("ShopBuffItemVideoCount", P::mShopBuffItemVideoCountList)}},
        {"ShopFreeItemVideoStateDate", {shopFreeItems()}},
        {"SaveEndBoxTutorialCountDate", {number("mCurEndBoxTutorialCount", P::mCurEndBoxTutorialCount)}},

        // Tutorial, tasks, sign-in
        {"TutorialStepDate", {number("TutorialStep", P::mTutorialStep)}},
        {"mTaskStateDate", {taskRows()}},
        {"mTaskDateTimeDate",
         {date("TaskDateTime", P::mTaskDateTime), number("TaskDay", P::mTaskDay, -StoredInt::mostCounted)}},
        {"TaskOnlineTimeDate", {number("TaskOnlineTime", P::mSaveOnlineTime, 0)}},
        {"CurTaskListIndexDate", {number("CurTaskListIndex", P::mCurTaskListIndex, -1)}},
        {"SignInFirstDate", {date("SignInFirstTime", P::mSignInFirstDateTime)}},
        {"SignInHaveDate",
         {list("SignInHave", P::mSignInHaveList), date("SignInHaveDate", P::mSignInLastDateTime)}},

        // The endless mode
        {"mEndLessPlayLevelData", {level("mEndLessPlayLevel", P::mEndLessPlayLevel)}},
        {"mPlayEndLessCountData",
         {number("mPlayEndLessCount", P::mPlayEndLessCount), date("mPlayEndLessTime", P::mPlayEndLessTime)}},
        {"mEndLessOnceGameTimeData", {number("mEndLessOnceGameTime", P::mEndLessOnceGameTime)}},
        {"mEndLessEndGameCountData",
         {number("mEndLessEndGameCount", P::mEndLessEndGameCount),
          day("mEndLessEndGameDay", P::mEndLessEndGameDay),
          month("mEndLessEndGameMonth", P::mEndLessEndGameDay)}},
        {"mEndLessVideoSucceedData",
         {flag("mEndLessVideoSucceed", P::mEndLessVideoSucceed),
          day("mEndLessVideoSucceedDay", P::mEndLessVideoSucceedDay),
          month("mEndLessVideoSucceedMonth", P::mEndLessVideoSucceedDay)}},
        {"mEndLessFirstDayPlay30GameTimeData",
         {day("mEndLessFirstDayPlay30GameDay", P::mEndLessFirstDayPlay30GameDay),
          month("mEndLessFirstDayPlay30GameMonth", P::mEndLessFirstDayPlay30GameDay)}},
        {"mEndLessFirstDayPlay30GameData",
         {number("mEndLessFirstDayPlay30Game", P::mEndLessFirstDayPlay30Game)}},

        // First days and habits. Entries without values only say that something has happened.
        {"SaveEventValueFirstStartGameData", {}},
        {"SaveEventValueFirstTouchData", {}},
        {"SaveEventValueFirstClickStartGameData", {}},
        {"mFirstGameDateTimeData", {date("mFirstGameDateTime", P::mFirstGameDateTime)}},
        {"mEventValueOpenGameData", {number("mEventValueOpenGame", P::mEventValueOpenGame)}},
        {"SaveEventValueFirstDayOpenTwoGameData",
         {number("mEventValueFirstDayOpenTwoGame", P::mEventValueFirstDayOpenTwoGame),
          day("mEventValueFirstDayPlayTenGameDay", P::mEventValueFirstDay),
          month("mEventValueFirstDayPlayTenGameMonth", P::mEventValueFirstDay)}},
        {"SaveEventValueFirstDayPlayTenGameData",
         {number("mEventValueFirstDayPlayTenGame", P::mEventValueFirstDayPlayTenGame)}},
        {"SaveEventValue2thdayPlayVideoData",
         {number("mEventValue2thdayPlayVideo", P::mEventValue2thdayPlayVideo),
          day("mEventValue2thdayPlayVideoDay", P::mEventValue2thday),
          month("mEventValue2thdayPlayVideoMonth", P::mEventValue2thday)}},
        {"mEventValueEndGameCountData",
         {number("mEventValueEndGameCount", P::mEventValueEndGameCount),
          day("mEventValueEndGameDay", P::mEventValueEndGameDay),
          month("mEventValueEndGameMonth", P::mEventValueEndGameDay)}},
        {"EventValueVideoSucceedData",
         {flag("mEventValueVideoSucceed", P::mEventValueVideoSucceed),
          day("mEventValueVideoSucceedDay", P::mEventValueVideoSucceedDay),
          month("mEventValueVideoSucceedMonth", P::mEventValueVideoSucceedDay)}},
        {"mEventValueAppStartData",
         {flag("mEventValueAppStart", P::mEventValueAppStart),
          day("mEventValueAppStartDay", P::mEventValueAppStartDay),
          month("mEventValueAppStartMonth", P::mEventValueAppStartDay)}},
    };
    return all;
}

// Variables keep their present values wherever nothing usable is stored, so on a first start the
// defaults from the class definitions remain.
void SaveEntries::Load()
{
    for (const Entry& entry : All()) {
        const std::optional<Json> stored = StorageExtension::Load(entry.name);
        // An empty result alone doesn't tell a missing entry from an unreadable one. The raw text
        // does: if there is none, nothing was ever saved and no error is logged.
        if (!stored && !Settings::get().getText(entry.name).empty())
            log::error("Damaged save entry " + entry.name);
        if (!stored)
            continue;

        // Values are read one by one. A missing key is passed over silently, and a damaged one is
        // logged without stopping the rest: if the SignInHave list is unusable, the date in the
        // same entry is still read. Entries without values have nothing to do here.
        for (const SavedValue& value : entry.values)
            if (stored->contains(value.key) && !value.read(stored->at(value.key)))
                log::error("Damaged save entry " + entry.name + ": " + value.key);
    }
}

void SaveEntries::Write(std::string_view name)
{
    // The iterator may be compared with a second call of All() because both calls return the same
    // vector.
    const auto entry = std::ranges::find(All(), name, &Entry::name);
    // A misspelt name stops the caller at once instead of losing the save unnoticed.
    if (entry == All().end())
        throw std::invalid_argument("No save entry " + std::string(name));

    // SetJsonData is given no entry name, so its calls have to stay between the begin and the end
    // of their entry. All values are written even if just one has changed, as with the date and
    // the number of the task day. An entry without values is begun and ended all the same.
    StorageExtension::BeginSaveJson(entry->name);
    for (const SavedValue& value : entry->values)
        StorageExtension::SetJsonData(value.key, value.write());
    StorageExtension::EndSaveJson(entry->name);
}
