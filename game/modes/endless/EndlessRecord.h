#pragma once

// How far the player has come in the endless mode, and how often he has failed since.
class EndlessRecord
{
public:
    // On to the next level.
    static void UpdateEndLessLevel();

    // The best level of all seasons.
    static int MaxEndlessLevel();
    // The highest level that he has ever cleared.
    static int MostCleared();
    static void LevelCleared(int level);
    // Keeps and reports the current level if it is better.
    static void SaveMaxEndlessLevelData();

    // Each battle that ends makes the monsters a little weaker, until a boss is beaten.
    static void SetEndlessDefat();
    static void SetFailedLevel();
    // A new season.
    static void IntoMaxLevel();
};
