/*
 * Prints three tables from the diaries: each battle, each level over all players, and each run
 * with a tally below. For the levels the rounds are first sorted by player and then by level, so
 * that a player with many tries weighs as much as one with a single try wherever last tries or
 * sums for a player are compared. Numbers does the arithmetic for these, and turns whatever it is
 * given into sorted whole numbers.
 */
#include "tools/player/report.h"

#include <algorithm>
#include <cstdio>
#include <functional>
#include <map>
#include <numeric>
#include <string>
#include <vector>

#include "engine/core/Clock.h"
#include "tools/player/Diary.h"

namespace {

using Rounds = std::vector<Round>;

// One number of each of some things, from the least to the greatest.
class Numbers
{
public:
    // Takes a member, a method or a lambda. Fractions are cut off, and a bool becomes 0 or 1, so
    // that Sum counts how often it is true.
    template <class Things, class Number> Numbers(const Things& things, Number number)
    {
        for (const auto& thing : things)
            values.push_back(static_cast<long long>(std::invoke(number, thing)));
        std::ranges::sort(values);
    }

    // Least, Usual and Most need at least one value. Only Sum can do without, and is 0 then.
    long long Least() const { return values.front(); }
    // The lower of the two in the middle when their number is even: of four values it is the one
    // at place (4 - 1) / 2 = 1.
    long long Usual() const { return values[(values.size() - 1) / 2]; }
    long long Most() const { return values.back(); }
    long long Sum() const { return std::accumulate(values.begin(), values.end(), 0LL); }

private:
    std::vector<long long> values;
};

std::string nameOf(LevelAttackType type)
{
    // The name is the one that the type has in JSON.
    return Json(type).get<std::string>();
}

// A list of tries for each player who has fought on the level.
void printLevel(const std::vector<Rounds>& players)
{
    // Every try of every player, for what is counted by battle. The last try of each stands for
    // how he left the level: whether he won, and with which armies.
    Rounds all;
    Rounds last;
    for (const Rounds& tries : players) {
        all.insert(all.end(), tries.begin(), tries.end());
        // There is a last one, as printLevels makes a list only when it has a round to put in.
        last.push_back(tries.back());
    }
    const auto coins = [&](int64_t Round::*amount) {
        // Adds up the tries of each player first, then compares the players: with 100 + 50, 80 and
        // 300 the sums are 80, 150 and 300, and the usual one is 150.
        return Numbers(players, [amount](const Rounds& tries) { return Numbers(tries, amount).Sum(); });
    };
    const auto army = [&](size_t kind) {
        return Numbers(last, [kind](const Round& round) { return round.armies[kind]; });
    };
    const Numbers tries(players, [](const Rounds& rounds) { return rounds.size(); });
    const Numbers seconds(all, &Round::seconds);

    std::printf("%5d  %-15s  %3lld/%-3zu  %5.2f  %4lld  %7lld", all[0].level, nameOf(all[0].type).c_str(),
                Numbers(last, &Round::isWon).Sum(), players.size(),
                double(all.size()) / double(players.size()), tries.Most(),
                Numbers(all, &Round::wasRelived).Sum());
    std::printf("  %3lld %3lld %3lld  %3lld/%-3zu  %8lld  %3lld/%-3zu", seconds.Least(), seconds.Usual(),
                seconds.Most(), Numbers(all, &Round::IsInTime).Sum(), all.size(),
                Numbers(all, &Round::wasAttacked).Sum(), Numbers(all, &Round::WasHurtByBoss).Sum(), all.size());
    std::printf("  %7lld  %7lld  %2lld %2lld %2lld %2lld  %3lld\n", coins(&Round::earned).Usual(),
                coins(&Round::spent).Usual(), army(0).Usual(), army(1).Usual(), army(2).Usual(),
                army(3).Usual(), Numbers(last, &Round::buyLevel).Usual());
}

// Of the battles that have an aim for their time.
struct Tally
{
    void Add(const Diary& diary)
    {
        // The rest is left out of all four counts, so they share one base and can be divided by
        // each other.
        for (const Round& round : diary.Rounds())
            if (round.IsTimed()) {
                ++battles;
                // A bool adds 0 or 1.
                lost += !round.isWon;
                relived += round.wasRelived;
                inTime += round.IsInTime();
            }
    }

    int battles = 0;
    int lost = 0;
    int relived = 0;
    int inTime = 0;
};

void printRun(const Diary& diary)
{
    int won = 0;
    int hardest = 0;
    for (const Round& round : diary.Rounds()) {
        won += round.isWon;
        // Only more tries replace it, so of equal levels the one fought first stays.
        if (diary.TriesOn(round.level) > diary.TriesOn(hardest))
            hardest = round.level;
    }
    std::printf("%4d  %3d  %10d  %8d  %7zu  %7.0f  %6d  %5d\n", diary.seed, won, diary.TriesOn(hardest),
                hardest, diary.Rounds().size(), double(diary.ticks) * engine::Clock::tick / 60, diary.videos,
                diary.kills);
}

} // namespace

void printBattles(std::span<const Diary> diaries)
{
    std::puts("Seed  Level  Type             End   Relived  Seconds  Grade  Armies       Buy");
    for (const Diary& diary : diaries)
        for (const Round& round : diary.Rounds())
            std::printf("%4d  %5d  %-15s  %-4s  %-7s  %7d  %5d  %2d %2d %2d %2d  %3d\n", diary.seed,
                        round.level, nameOf(round.type).c_str(), round.isWon ? "won" : "lost",
                        round.wasRelived ? "yes" : "no", round.seconds, round.grade, round.armies[0],
                        round.armies[1], round.armies[2], round.armies[3], round.buyLevel);
}

void printLevels(std::span<const Diary> diaries)
{
    // Ordered by level, and so are the lines printed from it.
    std::map<int, std::vector<Rounds>> levels;
    for (const Diary& diary : diaries) {
        // Made anew for each diary, so that the tries of two players never mix in one list.
        std::map<int, Rounds> tries;
        for (const Round& round : diary.Rounds())
            tries[round.level].push_back(round);
        for (const auto& [level, rounds] : tries)
            levels[level].push_back(rounds);
    }
    std::puts(
        "Level  Type               Won    Tries  Most  Relived    Seconds    In time  Attacked  By boss  "
        " Earned    Spent  Armies       Buy");
    for (const auto& [level, players] : levels)
        printLevel(players);
}

void printRuns(std::span<const Diary> diaries)
{
    std::puts("\nSeed  Won  Most tries  On level  Battles  Minutes  Videos  Kills");
    Tally tally;
    for (const Diary& diary : diaries) {
        printRun(diary);
        tally.Add(diary);
    }
    // Without a timed battle there would be a division by zero. With 30 of 40 in time it prints
    // 75.0 %.
    if (tally.battles > 0)
        std::printf(
            "\nOf %d battles beyond the first levels %d were lost, %d relived, and %.1f %% in time.\n",
            tally.battles, tally.lost, tally.relived, 100.0 * tally.inTime / tally.battles);
}
