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
