#pragma once

#include <cstdint>
#include <string>

// How a battle has ended. The profile has counted it already: after a win it is one level further.
struct BattleResult
{
    bool isSucceed = false;
    int mGameTime = 0;
    int harmEnd = 0;
    int monterDeadNum = 0;
    // Troops that the player has recruited.
    int mGameCreateArmyCount = 0;

    // With the numbers of the battle that is over.
    static BattleResult Of(bool isSucceed, int seconds);

    // Of any battle: what the daily tasks count.
    void ReportToTasks() const;
    // Of a normal one: the run of wins, and its record for the analytics.
    void ReportNormalBattle() const;
    // The record alone, with the levels of the four armies: "3_5_4_0".
    void ReportToHost(const std::string& armies) const;
    // The player has taken its coins without a video.
    static void ReportClaim(int64_t coins);

    // "Higher than 92% of the players": kind words, drawn by how quick the battle was.
    int DrawRank() const;
    // The same by a score: an endless level, or monsters shot.
    static int DrawRank(int score);
    static std::string RankLine(int percent);
};
