#pragma once

#include <array>

// How a battle was started. The analytics know these numbers.
enum class StartKind
{
    Plain = 0,
    DoubleAttack = 1,
    Super = 2,
    SuperWithDoubleAttack = 3,
};

// How far the player has come.
class PlayerLevels
{
public:
    // The last battle was won.
    static inline bool isGameSucceed = false;

    // The level to play next, and the highest that it ever was.
    static inline int mPlayLevel = 1;
    static inline int mEventValueMaxLevel = 0;
    // Rows of the level table; 0 until it is loaded.
    static inline int mMaxLevelInfo = 0;
    // The level of the last loss, 0 after a win, -1 when the hub has taken note of it.
    static inline int mFailedLevel = -1;

    // The result of a normal battle.
    static void ChangePlayLevel(bool isSucceed);
    static void ChangeSkipPlayeLevel();
    // The row of the level table that counts now; the table begins anew after its last row.
    static int GetCurLevel();

    static void SavePlayLevelData();
    static void SaveEventValueMaxLevel();
    static void EventValue_TotalMaxLevel();

    // --- kinds of troops, in the order of the board: miner, warrior, archer, mage
    static constexpr int mMaxGameArmyCount = 4;
    // Their battle kinds.
    static constexpr std::array<int, 4> mItemList{3, 0, 1, 2};
    // The levels that bring them.
    static constexpr std::array<int, 4> mGameCreteLockList{0, 1, 3, 5};
    // The last kind that battles have, and the last that the shop and the board have: one level later.
    static int GetCurArmyCount();
    static int GetCurArmyCountForShop();

    // --- battles
    // Heads that the player's army may have.
    static constexpr int mCurGameHeroCount = 50;
    // The army that ArmyMaker::PlayShow brings: bombers, warriors, archers and mages.
    static inline std::array<int, 4> mCreateArmyCountDate{1, 2, 0, 0};
    static void ChangemCreateArmyCountDate(const std::array<int, 4>& mCurCreateCount);
    // Stored only: no battle has room for more heads after it.
    static void ChangeAddGameHeroCount();
    // Of the battle that comes or runs. Its result notes whether a double attack still runs.
    static inline StartKind mCurGameType = StartKind::Plain;
    static inline int playjianTaLevel = 1;
    static void SavePlayJianTaLevel();

    static inline int mPlayGameCount = 0;
    // A battle has ended: it is counted, and after a normal win the next monsters are a level higher. False
    // begins the count anew.
    static void ChangePlayGameCount(bool isEnterEnd);
    static void ChangePlayGameTotalTime(int time);

    static inline int mGameModeAwardCount = 0;
    static void CountModeAwardGame();
    // Back to normal battles: the range is chosen for one round.
    static void ChangeCurModeAwardType();

private:
    friend class SaveEntries;

    static void EventValue_MaxLevel();

    static inline int mPlayGameTotalTime = 0;
    static inline int mAddGameHeroCount = 0;
};
