/*
 * Adapts the strength of the monsters to the player's results and cards. CountResult notes wins,
 * losses and the time of a battle; SetLevelPercent later loads the stored LevelPercent, measures
 * the monsters by the cards if that is due, and lets CountStreak move the percentage.
 * IntiMonsterInfo then fixes the grade, which depends on that percentage, so SetLevelPercent has
 * to run before it.
 */
#include "game/data/levels/LevelIncreNumManager.h"

#include "game/data/PlayerDate.h"
#include "game/data/levels/Chapter.h"
#include "game/data/troops/ArmyLevels.h"

namespace {

const std::string percentKey = "LevelPercent";

// Wins and losses move the difficulty no further than this.
constexpr float easiest = 0.5f;
constexpr float hardest = 1.5f;
// What a player gets who asks for a fitting opponent.
constexpr float matched = 0.7f;

// What a rebased monster level is above the player's cards.
constexpr int mCheckAddLevel = 2;
// Up to this one nothing adapts.
constexpr int lastFirstLevel = 3;
// Monsters of a lower level are the same for everybody.
constexpr int firstAdapted = 5;

// A value for battles of up to so many seconds, or for cards of up to some level.
struct Step
{
    int upTo;
    float value;
};

constexpr int any = std::numeric_limits<int>::max();

// A short battle was lost clearly, or won easily.
constexpr Step lossTimes[] = {{35, 0.105f}, {45, 0.12f}, {55, 0.135f}, {70, 0.1425f}, {any, 0.15f}};
constexpr Step winTimes[] = {{35, 0.195f}, {45, 0.18f},   {55, 0.165f},
                             {70, 0.15f},  {120, 0.135f}, {any, 0.12f}};

float valueFor(std::span<const Step> steps, int value)
{
    // The bounds are inclusive, and each table must rise and end with any, or there might be no
    // step to read a value from. A loss after 40 seconds finds 45 and gives 0.12.
    return std::ranges::find_if(steps, [value](const Step& step) { return value <= step.upTo; })->value;
}

// Monster levels 4 to 7 follow the cards, so that the first new kinds of troops don't come too late.
constexpr Step fifthPowers[] = {{2, 0.66f}, {3, 0.76f}, {4, 0.86f}, {any, 1}};
constexpr Step sixthPowers[] = {{3, 0.78f}, {4, 0.9f}, {5, 0.98f}, {any, 1}};
constexpr Step seventhPowers[] = {{5, 0.9f}, {6, 0.925f}, {any, 1}};

float firstGrades(int level, float percent)
{
    const int warrior = ArmyLevels::itemMaxLevelAry[1];
    const int average = ArmyLevels::GetCardAverageLevel();
    switch (level) {
    case 4:
        // This level ignores the percentage. Warriors of level 1 meet grade 2, those of level 3
        // meet 3, those of level 4 about 4.6, and better ones about 5.3.
        return warrior <= 3 ? std::max(warrior, 2) : std::pow(4.0f, warrior == 4 ? 1.1f : 1.2f);
    case 5:
        return std::pow(5.0f, valueFor(fifthPowers, average)) * percent;
    case 6:
        return std::pow(6.0f, valueFor(sixthPowers, average)) * percent;
    case 7:
        return std::pow(7.0f, valueFor(seventhPowers, average)) * percent;
    default:
        return warrior < 2 ? 1 : 2;
    }
}

// Later the grade rises only with every second, third… level.
struct Band
{
    int upTo;
    int period;
    double power;
};

constexpr Band bands[] = {{14, 1, 1},     {24, 1, 1.02},  {34, 2, 1.015}, {44, 3, 1.015},
                          {54, 4, 1.015}, {84, 5, 1.015}, {99, 1, 1.01}};

float laterGrades(int level, float percent)
{
    // The bands end at 99, so this has to come first. Each call draws anew, and two calls for the
    // same level can differ.
    if (level >= 100)
        return float(std::pow(Random::game().range(90, 110), 1.01)) * percent;

    // The bands must stay in rising order. Level 20 finds the one up to 24, which at a percentage
    // of 1 makes 20 to the power of 1.02, about 21.2.
    const Band band = *std::ranges::find_if(bands, [level](const Band& b) { return level <= b.upTo; });
    const int base = level % band.period == 0 ? level : level - band.period + 1;
    return float(std::pow(base, band.power)) * percent;
}

} // namespace

void LevelIncreNumManager::SetLevelPercent()
{
    if (!Settings::get().has("SetPassFps"))
        Settings::get().set("SetPassFps", 0);
    LevelPercent = std::clamp(Settings::get().getFloat(percentKey, 1), easiest, hardest);
    // It may change the monsters' level, which CountStreak needs for its ratio of forces.
    CheckNormalMonterLevel();
    if (PlayerDate::mPlayLevel > lastFirstLevel)
        CountStreak();
}

void LevelIncreNumManager::IntiMonsterInfo()
{
    CheckNormalMonterLevel();
    MonsterGrade = int(GetMonsterGrader());
}

bool LevelIncreNumManager::IsAfterBoss(int level)
{
    // True for 11, 12, 21 and 22, but not for 1 and 2, which have no boss before them.
    return Chapter::Of(level) > 0 && Chapter::PlaceOf(level) <= 2;
}

bool LevelIncreNumManager::IsCounted()
{
    // Levels 4 to 9, 13 to 19 and 23 to 29 count, and so on.
    return PlayerDate::mPlayLevel > lastFirstLevel && !Chapter::EndsWith(PlayerDate::mPlayLevel) &&
           !IsAfterBoss(PlayerDate::mPlayLevel);
}

void LevelIncreNumManager::CountResult(bool isSucceed, int seconds)
{
    // Cleared before the check below, so a battle that isn't counted ends the easier match too.
    isMatched = 0;
    if (!IsCounted())
        return;
    LastGameTime = seconds;
    // Read before the flag is cleared. A loss with FailedStartGame set adds to CurrentFailedNum
    // but not to CurrentFailedLessNum.
    const bool isInEarnest = !FailedStartGame;
    FailedStartGame = false;
    if (isSucceed) {
        CurrentVictoryNum = CurrentVictoryNum + 1;
        CurrentFailedNum = 0;
        CurrentFailedLessNum = 0;
    } else {
        CurrentFailedNum = CurrentFailedNum + 1;
        CurrentFailedLessNum = CurrentFailedLessNum + isInEarnest;
        CurrentVictoryNum = 0;
    }
    // A win makes the steps for losses available again, and a loss those for wins. The steps of
    // the streak that goes on stay taken.
    for (StoredInt& step : isSucceed ? failedSteps : victorySteps)
        step = 0;
}

void LevelIncreNumManager::CountStreak()
{
    const int losses = CurrentFailedNum;
    const int wins = CurrentVictoryNum;
    // Two or more losses of which at most one was in earnest say nothing about the player, so the
    // streak is forgotten and the percentage returns to 1.
    const bool isIdle = losses >= 2 && CurrentFailedLessNum <= 1;
    if (isIdle) {
        CurrentFailedNum = 0;
        CurrentFailedLessNum = 0;
        for (StoredInt& step : failedSteps)
            step = 0;
    }

    float forces = 1;
    float time = 0.15f;
    if (isIdle || (losses <= 0 && wins <= 0)) {
        LevelPercent = 1;
    } else if (losses > 0) {
        // The second, third and fourth loss in a row each take 0.1 off, and later ones nothing
        // more: 1 becomes 0.9, 0.8 and 0.7.
        if (losses >= 2)
            TakeStep(failedSteps, std::min(losses - 2, 2), -0.1f);
        // Measured after the step, so the ratio already contains the lower percentage.
        const float ratio = ForceRatio();
        forces = ratio > 1.5f ? 0.8f : ratio > 1.3f ? 0.9f : 1;
        time = valueFor(lossTimes, LastGameTime);
    } else {
        // Wins step more slowly, at 2, 4 and 6 in a row.
        if (wins >= 2)
            TakeStep(victorySteps, std::min(wins / 2 - 1, 2), 0.1f);
        const float ratio = ForceRatio();
        forces = ratio < 0.8f ? 1.2f : ratio < 0.9f ? 1.1f : 1;
        time = valueFor(winTimes, LastGameTime);
    }
    StorePercent();
    // Comes after StorePercent, which may have capped the percentage. A second loss after 40
    // seconds, with a percentage now at 0.9 and a ratio of 1.4, gives 0.12 + 0.09 + 0.63 = 0.84;
    // without a streak it is 0.95.
    PlayerDate::mCurPercent = time + (forces * 0.1f + LevelPercent * 0.7f);
}

void LevelIncreNumManager::TakeStep(std::array<StoredInt, 3>& steps, int step, float change)
{
    // CountStreak can run more than once for the same streak, and each step may move the
    // percentage only once.
    if (steps[step] != 0)
        return;
    steps[step] = 1;
    LevelPercent = std::clamp(LevelPercent + change, easiest, hardest);
}

float LevelIncreNumManager::ForceRatio() const
{
    return GetMonsterGrader() * 4 / float(ArmyLevels::Sum());
}

// After a loss, and before each boss, the monsters are measured by the player's cards again.
void LevelIncreNumManager::CheckNormalMonterLevel()
{
    const int level = PlayerDate::mPlayLevel;
    const bool isBoss = Chapter::EndsWith(level);
    // So many losses may have the monsters measured again before the next boss level sets the
    // count back to 0.
    const int allowed = level < 20 ? 1 : 2;
    const bool isDue =
        PlayerDate::mCheckMonsterLevelByFailedGame && PlayerDate::mCheckFailedGameCount < allowed;
    if (!isBoss && !isDue)
        return;

    // Cards that average 6 give monsters of level 8.
    PlayerDate::ChangeMonsterLevelDate(ArmyLevels::GetCardAverageLevel() + mCheckAddLevel);
    PlayerDate::SaveCheckMonsterLevelByFailedGameDate(false);
    PlayerDate::mCheckFailedGameCount = isBoss ? 0 : PlayerDate::mCheckFailedGameCount + 1;
    PlayerDate::SaveCheckFailedGameCountDate();
    // The win over a boss is not to raise them.
    PlayerDate::SaveCheckMonsterLevelByLevelDate(isBoss ? -1 : 0);
}

int LevelIncreNumManager::MonsterLevel() const
{
    // 0 means that they were never measured by the cards, and then they simply follow the player's
    // level.
    if (PlayerDate::mMonsterLevel == 0)
        return PlayerDate::mPlayLevel;
    return PlayerDate::mMonsterLevel + PlayerDate::mCheckMonsterLevelByLevel;
}

float LevelIncreNumManager::GetMonsterGrader() const
{
    const int level = MonsterLevel();
    return std::max(level <= 7 ? firstGrades(level, LevelPercent) : laterGrades(level, LevelPercent), 1.0f);
}

void LevelIncreNumManager::ChangePerEnt()
{
    // Has to be set first, because StorePercent caps the percentage only while it is set.
    isMatched = 1;
    StorePercent();
}

bool LevelIncreNumManager::MayMatch() const
{
    // Below firstAdapted the percentage has no effect on the grade. The small margin keeps a
    // percentage that is already at 0.7, give or take a float's error, from being offered again.
    return MonsterLevel() >= firstAdapted && LevelPercent > matched + 0.01f;
}

void LevelIncreNumManager::StorePercent()
{
    // CountStreak may have put the percentage back to 1, so the cap is applied at each store. One
    // that is already lower, such as 0.6, stays.
    if (isMatched)
        LevelPercent = std::min(LevelPercent, matched);
    Settings::get().set(percentKey, LevelPercent);
}

std::array<bool, 2> LevelIncreNumManager::GetIsBossLevel() const
{
    const auto hasBoss = [this](int level) { return Chapter::EndsWith(level) && level > MonterBossVictory; };
    // For the current level and the next: at level 9 with no boss beaten this is false and true,
    // at level 10 true and false.
    return {hasBoss(PlayerDate::mPlayLevel), hasBoss(PlayerDate::mPlayLevel + 1)};
}

void LevelIncreNumManager::SetMonterVictory()
{
    // It only rises, so a boss of an earlier level can't make later ones count as unbeaten.
    if (MonterBossVictory < PlayerDate::mPlayLevel)
        MonterBossVictory = PlayerDate::mPlayLevel;
}
