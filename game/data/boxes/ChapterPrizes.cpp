/*
 * Keeps a chapter's chest, coins and salary in stored numbers. Passed lets Update place the chest
 * before it compares levels, and Won goes through Passed first. Both read the level just played,
 * so they have to run before mPlayLevel goes up. Coins and salary then wait as marks until
 * TakeCoins and SetSalaryAnswered clear them.
 */
#include "game/data/boxes/ChapterPrizes.h"

#include <string>

#include "engine/core/Random.h"
#include "game/app/saving/StoredInt.h"
#include "game/data/boxes/PlayerBoxes.h"
#include "game/data/levels/Chapter.h"
#include "game/data/player/PlayerLevels.h"

static constexpr int firstChestPlace = 7;
static constexpr int lastChestPlace = 8;
static constexpr int coinsEachLevel = 200;
static constexpr int levelsPerSalary = 5;

static StoredInt ChangeLevel("ChangeLV", {.least = -1});
static StoredInt BoxLevel("BoxLV");
static StoredInt typeBox("TypeBox", {.most = 1, .initial = 1});
static StoredInt GameCourse("GameCourse", {.most = 1});
// The level that the player reached by winning the coins; 0 when none are due.
static StoredInt coinLevel("DueCoinNodeLevel");
static StoredInt salaryUnanswered("salaryUnanswered", {.most = 1});

static std::string goneKey()
{
    return "GetReWardBox_" + std::to_string(BoxLevel);
}

void ChapterPrizes::Update()
{
    const int chapter = Chapter::Of(PlayerLevels::mPlayLevel);
    const int first = Chapter::LevelAt(chapter, firstChestPlace);
    const int last = Chapter::LevelAt(chapter, lastChestPlace);
    // A chest that was drawn for this chapter stays put; a stored level outside places 7 and 8 is
    // drawn anew.
    if (ChangeLevel == chapter && BoxLevel >= first && BoxLevel <= last)
        return;

    ChangeLevel = chapter;
    BoxLevel = Random::game().range(first, last + 1);
    // The kinds take turns: the initial 1 makes the first chest kind 0, the next one kind 1.
    typeBox = 1 - typeBox;
    GameCourse = 1;
    // Who arrives behind the chest has never seen it.
    Settings::get().set(goneKey(), BoxLevel < PlayerLevels::mPlayLevel ? 1 : 0);
}

void ChapterPrizes::Passed()
{
    Update();
    if (PlayerLevels::mPlayLevel == BoxLevel)
        PlayerBoxes::AddBox(typeBox, BoxLevel);
}

void ChapterPrizes::Won()
{
    Passed();
    const int level = PlayerLevels::mPlayLevel;
    if (Chapter::PlaceOf(level) == coinPlace)
        coinLevel = level + 1;
    // A mark, not a count: wins at levels 5 and 10 without an answer between them leave one
    // salary.
    if (level % levelsPerSalary == 0)
        salaryUnanswered = 1;
}

int ChapterPrizes::ChestLevel()
{
    return BoxLevel;
}

int ChapterPrizes::ChestKind()
{
    return typeBox;
}

bool ChapterPrizes::IsChestGone()
{
    return Settings::get().getInt(goneKey()) == 1;
}

void ChapterPrizes::SetChestGone()
{
    Settings::get().set(goneKey(), 1);
}

bool ChapterPrizes::AreCoinsDue()
{
    return coinLevel > 0;
}

int ChapterPrizes::TakeCoins()
{
    // A coinLevel of 6 gives about 1080 to 1320 coins; 0 gives none. It has to be read before it
    // is cleared.
    const float coins = Random::game().range(0.9f, 1.1f) * float(coinLevel) * coinsEachLevel;
    coinLevel = 0;
    return int(coins);
}

bool ChapterPrizes::IsSalaryDue()
{
    return salaryUnanswered == 1;
}

void ChapterPrizes::SetSalaryAnswered()
{
    salaryUnanswered = 0;
}
