#include <filesystem>
#include <fstream>

#include <sys/wait.h>

#include "engine/platform/System.h"
#include "tests/Common.h"

namespace fs = std::filesystem;

namespace {

// What the program prints, line by line; the last one is its status.
std::vector<std::string> play(const fs::path& script, const std::string& options = "",
                              const std::string& environment = "")
{
    const std::string command = environment + " '" + System::programFolder() + "drive' " + options + " '" +
                                script.string() + "' 2>&1";
    FILE* const pipe = popen(command.c_str(), "r");
    std::vector<std::string> lines;
    std::string line;
    for (int letter; (letter = std::fgetc(pipe)) != EOF;) {
        if (letter != '\n')
            line += char(letter);
        else
            lines.push_back(std::exchange(line, ""));
    }
    const int status = pclose(pipe);
    lines.push_back("status " + std::to_string(WEXITSTATUS(status)));
    return lines;
}

std::vector<fs::path> scripts()
{
    std::vector<fs::path> found;
    for (const auto& entry : fs::directory_iterator(fs::path(__FILE__).parent_path()))
        if (entry.path().extension() == ".txt")
            found.push_back(entry.path());
    std::sort(found.begin(), found.end());
    return found;
}

} // namespace

// The real program plays a script. "#= WORDS" there is the answer that the line above it has to get; every
// other one may answer anything but an error. A line of the game's log is an answer too many.
class Script : public testing::TestWithParam<fs::path>
{
};

TEST_P(Script, GetsItsAnswers)
{
    const std::vector<std::string> answers = play(GetParam());
    std::ifstream file(GetParam());
    size_t count = 0;
    int number = 0;
    for (std::string line; std::getline(file, line);) {
        ++number;
        if (line.starts_with("#= "))
            EXPECT_EQ(answers.at(count - 1), line.substr(3)) << GetParam().string() << ":" << number;
        else if (!line.empty() && line[0] != '#')
            ++count;
        ASSERT_LT(count, answers.size()) << answers[answers.size() > 1 ? answers.size() - 2 : 0];
    }
    EXPECT_EQ(answers[count], "status 0");
}

INSTANTIATE_TEST_SUITE_P(Game, Script, testing::ValuesIn(scripts()),
                         [](const auto& script) { return script.param.stem().string(); });

TEST(Script, EndsAtALineThatMakesNoSense)
{
    const fs::path file = fs::temp_directory_path() / ("script-" + std::to_string(getpid()));
    for (const char* lines :
         {"fly", "wait 1", "date 2026-02-30T12:00:00+08:00", "language fr", "quit", "start\nstart",
          "start\ntap Canvas/Nobody", "start\ntap GUI_Nobody:Root", "start\nwait -1",
          "start\nuntil coins>=900 0.1", "start\npicture /nowhere/picture.png"}) {
        std::ofstream(file) << lines << "\nstate\n";
        const std::vector<std::string> answers = play(file);
        ASSERT_GE(answers.size(), 2u) << lines;
        EXPECT_TRUE(answers[answers.size() - 2].starts_with("error: line ")) << lines;
        EXPECT_EQ(answers.back(), "status 1") << lines;
    }
    fs::remove(file);
}

TEST(Script, PlaysTheSameGameForTheSameSeed)
{
    const fs::path script = fs::path(__FILE__).parent_path() / "seed.txt";
    const std::vector<std::string> answers = play(script);
    EXPECT_EQ(play(script), answers);
    EXPECT_EQ(play(script, "--window", "SDL_VIDEODRIVER=offscreen SDL_AUDIODRIVER=dummy"), answers);
}

TEST(Script, PlaysTheBoardAndTheShopInChineseToo)
{
    const fs::path file = fs::temp_directory_path() / ("chinese-" + std::to_string(getpid()));
    for (const char* name : {"board.txt", "shop.txt"}) {
        std::ofstream(file) << "language zh\n"
                            << std::ifstream(fs::path(__FILE__).parent_path() / name).rdbuf();
        const std::vector<std::string> answers = play(file);
        EXPECT_EQ(answers.back(), "status 0") << name;
        EXPECT_EQ(std::ranges::count_if(answers, [](const auto& line) { return line.starts_with("error"); }),
                  0);
    }
    fs::remove(file);
}
