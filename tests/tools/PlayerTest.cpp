#include "engine/platform/System.h"
#include "tests/Common.h"

// How the scripted player's first battle on a level ends: "won" or "lost".
static std::string endOf(const std::string& options)
{
    const std::string command = "'" + System::programFolder() + "player' --tries 1 --levels " + options;
    FILE* const pipe = popen(command.c_str(), "r");
    char end[8] = "";
    (void)!std::fscanf(pipe, "%*[^\n] %*s %*s %*s %*s %*s %7s", end);
    pclose(pipe);
    return end;
}

TEST(Player, WinsFirstLevelsIfHeDoesAnything)
{
    EXPECT_EQ(endOf("1"), "won");
    EXPECT_EQ(endOf("5"), "won");
    EXPECT_EQ(endOf("6 --idle"), "lost");
}

// The level at which his first endless run is lost.
static int lastEndlessLevel(const std::string& options)
{
    const std::string command = "'" + System::programFolder() + "player' --endless " + options;
    FILE* const pipe = popen(command.c_str(), "r");
    int level = 0;
    (void)!std::fscanf(pipe, "%*[^\n] %*d %d", &level);
    pclose(pipe);
    return level;
}

TEST(Player, BeatsTheFirstEndlessBossIfHeDoesAnything)
{
    EXPECT_GT(lastEndlessLevel(""), 10);
    EXPECT_EQ(lastEndlessLevel("--idle"), 1);
}

namespace {

// A short career by hand, as its report tells it.
struct ShortCareer
{
    static constexpr int last = 6;

    explicit ShortCareer(const std::string& options)
    {
        const std::string command = "'" + System::programFolder() + "player' --career --levels " +
                                    std::to_string(last) + " " + options;
        FILE* const pipe = popen(command.c_str(), "r");
        for (char line[200]; std::fgets(line, sizeof line, pipe);) {
            std::sscanf(line, "%*d Level%*s %*s %*d %*d %*d %*s %*d %*d %*d %d", &warriors);
            std::sscanf(line, "%*d %d %*d %*d %d %*s %*d %d %d", &won, &battles, &videos, &kills);
        }
        isSound = pclose(pipe) == 0;
    }

    // No error was logged, he met no dead end, and each start found what the last run had left.
    bool isSound = false;
    int won = 0;
    int battles = 0;
    int videos = 0;
    int kills = 0;
    // Their level in his last battle.
    int warriors = 0;
};

} // namespace

TEST(Player, EarnsHisCardsByHandAndLosesOnlyTheBattlesThatAreKilled)
{
    const ShortCareer career("--kills");
    EXPECT_TRUE(career.isSound);
    EXPECT_EQ(career.won, ShortCareer::last);
    EXPECT_GE(career.warriors, 5);
    EXPECT_EQ(career.videos, 0);
    EXPECT_GT(career.battles, ShortCareer::last);
    EXPECT_GT(career.kills, career.battles);
}

TEST(Player, GetsBetterCardsForVideos)
{
    const ShortCareer career("--videos");
    EXPECT_TRUE(career.isSound);
    EXPECT_EQ(career.won, ShortCareer::last);
    EXPECT_GT(career.videos, ShortCareer::last);
    EXPECT_GE(career.warriors, 7);
}
