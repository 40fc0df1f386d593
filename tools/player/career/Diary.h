#pragma once

#include <array>
#include <cstdint>
#include <optional>
#include <span>

#include "tools/player/Round.h"
#include "tools/player/career/Holdings.h"

// All that is known of one career. It outlasts the processes that write it, so it points to nothing.
struct Diary
{
    static constexpr int mostLevels = 200;
    static constexpr int mostTries = 20;

    // From the win of the level before to the win of this one.
    struct Level
    {
        // The battles that came to their end.
        std::span<const Round> Rounds() const { return {rounds.data(), size_t(tries)}; }
        bool IsWon() const { return tries > 0 && Rounds().back().isWon; }

        std::array<Round, mostTries> rounds{};
        int tries = 0;
        int64_t earned = 0;
        int64_t spent = 0;
        // With which the last try began.
        Holdings holdings;
    };

    Level& Page() { return levels.at(size_t(level)); }
    const Level& Page() const { return levels.at(size_t(level)); }

    int seed = 1;
    int level = 1;
    std::array<Level, mostLevels + 2> levels{};

    int sittings = 0;
    int battles = 0;
    int videos = 0;
    int kills = 0;
    int64_t ticks = 0;

    // --- from one sitting to the next

    // The device's clock, in milliseconds. He begins on a Monday at nine.
    int64_t date = 1772413200000;
    std::optional<Holdings> left;
    // Since the last battle began.
    bool wasHubKilled = false;
};

// In memory that this process shares with all that it starts.
class SharedDiaries
{
public:
    explicit SharedDiaries(int count);
    SharedDiaries(const SharedDiaries&) = delete;
    ~SharedDiaries();

    std::span<Diary> All() const { return diaries; }

private:
    std::span<Diary> diaries;
};
