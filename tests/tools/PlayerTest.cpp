#include <sstream>

#include "engine/platform/System.h"
#include "tests/Common.h"

namespace {

// What the scripted player prints: tables, with an empty line between them.
class Report
{
public:
    explicit Report(const std::string& options)
    {
        const std::string command = shellWord(System::programFolder() + "player") + " " + options;
        FILE* const pipe = popen(command.c_str(), "r");
        for (char line[300]; std::fgets(line, sizeof line, pipe);)
            if (line[0] == '\n')
                tables.emplace_back();
            else
                tables.back().push_back(line);
        isSound = pclose(pipe) == 0;
    }

    // The word below a heading in the last line of the first table; the same as a number, for his whole run.
    std::string Last(const std::string& heading) const { return Below(heading, tables.at(0)); }
    int Run(const std::string& heading) const { return std::stoi(Below(heading, tables.at(1))); }

    // No error was logged, he met no dead end, and each start found what the last run had left.
    bool isSound = false;

private:
    using Table = std::vector<std::string>;

    static std::string Below(const std::string& heading, const Table& table)
    {
        std::string word;
        std::istringstream(table.back().substr(table.at(0).find(heading))) >> word;
        return word;
    }

    std::vector<Table> tables = std::vector<Table>(1);
};

std::string endOf(const std::string& level)
{
    return Report("--battles --tries 1 --levels " + level).Last("End");
}

Report shortCareer(const std::string& options)
{
    return Report("--career --battles --levels 6 " + options);
}

// The level of his miners in his last battle.
int minersOf(const Report& career)
{
    return std::stoi(career.Last("Armies"));
}

} // namespace

TEST(Player, WinsFirstLevelsIfHeDoesAnything)
{
    EXPECT_EQ(endOf("1"), "won");
    EXPECT_EQ(endOf("5"), "won");
    EXPECT_EQ(endOf("6 --idle"), "lost");
}

TEST(Player, BeatsTheFirstEndlessBossIfHeDoesAnything)
{
    EXPECT_GT(std::stoi(Report("--endless").Last("Level")), 10);
    EXPECT_EQ(Report("--endless --idle").Last("Level"), "1");
}

TEST(Player, EarnsHisCardsByHandAndLosesOnlyTheBattlesThatAreKilled)
{
    const Report career = shortCareer("--kills");
    EXPECT_TRUE(career.isSound);
    EXPECT_EQ(career.Run("Won"), 6);
    EXPECT_GE(minersOf(career), 5);
    EXPECT_EQ(career.Run("Videos"), 0);
    EXPECT_GT(career.Run("Kills"), career.Run("Battles"));
}

TEST(Player, GetsBetterCardsForVideos)
{
    const Report career = shortCareer("--videos");
    EXPECT_TRUE(career.isSound);
    EXPECT_EQ(career.Run("Won"), 6);
    EXPECT_GT(career.Run("Videos"), 6);
    EXPECT_GE(minersOf(career), 7);
}

TEST(Player, StaysBehindWithoutMerging)
{
    const Report career = shortCareer("--no-merge --tries 1");
    EXPECT_TRUE(career.isSound);
    EXPECT_LE(minersOf(career), 3);
}
