#pragma once

// The numbered levels come in chapters. Each has a scenery of its own and prizes on the way, and ends with a
// boss.
struct Chapter
{
    // So many levels are one.
    static constexpr int mChangeSceneByLevel = 10;

    // From 0.
    static int Of(int level) { return (level - 1) / mChangeSceneByLevel; }
    // Counted within its chapter, from 1.
    static int PlaceOf(int level) { return level - Of(level) * mChangeSceneByLevel; }
    static int LevelAt(int chapter, int place) { return chapter * mChangeSceneByLevel + place; }

    static bool EndsWith(int level) { return PlaceOf(level) == mChangeSceneByLevel; }
};
