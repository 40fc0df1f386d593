#pragma once

// What lost battles lead to: offers, and weaker monsters.
class PlayerLosses
{
public:
    // The last battle was lost; the next one clears it.
    static inline bool mCurFailedGameState = false;

    // Eight losses in a row on one level make the offer of a fitting opponent due.
    static inline bool mIsShowPowerReset = false;
    static void ChangeNormalModeFailedCountShowPowerReset(bool isReset);

    // True on every third loss in a row on one level: then the player may skip it.
    [[nodiscard]] static bool ChangeSkipPanelFailedInfo();

    // --- kept for LevelIncreNumManager
    // How hard the next level is said to be. Only the analytics are told.
    static inline float mCurPercent = 1;
    // 0 as long as the monsters follow the player's level.
    static inline int mMonsterLevel = 0;
    static inline int mCheckFailedGameCount = 0;
    static inline bool mCheckMonsterLevelByFailedGame = false;
    // Wins since the monster level was chosen.
    static inline int mCheckMonsterLevelByLevel = 0;
    static void ChangeMonsterLevelDate(int level);
    static void SaveCheckFailedGameCountDate();
    static void SaveCheckMonsterLevelByFailedGameDate(bool isCheck);
    static void SaveCheckMonsterLevelByLevelDate(int level);

    // --- the hub's statistics
    static inline int mUIShowFailedCount = 0;
    static inline int mUIShowReliveCount = 0;
    static inline int mUIShowSuperStartCount = 0;
    static void ChangeUIShowFailedCount();
    static void ChangeUIShowReliveCount();
    static void ChangeUIShowSuperStartCount();

    // The first relive, which is a gift, was taken.
    static inline bool isFirstRelive = false;
    static void ChangeFirstReliveBtn();

private:
    friend class SaveEntries;

    static inline int mCurNormalModeFailedCountShowPowerReset = 0;
    static inline int mCurNormalModeFailedFailedLevel = 0;
    static inline int mSkipPanel_FailedLevel = 0;
    static inline int mSkipPanel_FailedCount = 0;
};
