/*
 * Runs the real drive program on script files and judges it by its printed lines and its exit
 * status. play starts the program through a shell and returns both together; the tests compare
 * them with answers written in the scripts, with a second run, or with the errors that bad lines
 * must give. The last test kills the game at successive moments of a victory and compares what is
 * stored before and after. Scripts made on the way go to the temporary folder under names with the
 * process number.
 */
#include <filesystem>
#include <fstream>
#include <future>

#include <sys/wait.h>

#include "engine/platform/System.h"
#include "tests/Common.h"

namespace fs = std::filesystem;

namespace {

// What the program prints, line by line; the last one is its status.
std::vector<std::string> play(const fs::path& script, const std::string& options = "",
                              const std::string& environment = "")
{
    // Settings of the environment stand before the program, as a shell expects. Errors are sent
    // into the same pipe, so they show up among the answers in the order of printing.
    const std::string command = environment + " " + shellWord(System::programFolder() + "drive") + " " +
                                options + " " + shellWord(script) + " 2>&1";
    FILE* const pipe = popen(command.c_str(), "r");
    std::vector<std::string> lines;
    std::string line;
    // An int and not a char, because EOF has to differ from each possible letter.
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
    // A folder is listed in no certain order; sorting keeps the order of the tests the same
    // between runs.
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
    // count is the number of commands read so far, so the answer to the latest is at count - 1.
    // After "start", "#= ok" and "wait 1" it is 2: the "#=" line looked at answers[0], and blank
    // lines and remarks don't move it.
    for (std::string line; std::getline(file, line);) {
        ++number;
        if (line.starts_with("#= "))
            EXPECT_EQ(answers.at(count - 1), line.substr(3)) << GetParam().string() << ":" << number;
        else if (!line.empty() && line[0] != '#')
            ++count;
        // A program that gives up early has fewer answers than commands. The last entry is the
        // status, so the one before it is shown, which says why it stopped.
        ASSERT_LT(count, answers.size()) << answers[answers.size() > 1 ? answers.size() - 2 : 0];
    }
    // The status has to follow the last command's answer directly. One additional printed line
    // would push it further back and fail here.
    EXPECT_EQ(answers[count], "status 0");
}

// Each test is named after its script, so a file name may hold only letters, digits and
// underscores.
INSTANTIATE_TEST_SUITE_P(Game, Script, testing::ValuesIn(scripts()),
                         [](const auto& script) { return script.param.stem().string(); });

TEST(Script, EndsAtALineThatMakesNoSense)
{
    const fs::path file = fs::temp_directory_path() / ("script-" + std::to_string(getpid()));
    for (const char* lines :
         {"fly", "wait 1", "date 2026-02-30T12:00:00+08:00", "language fr", "quit", "start\nstart",
          "start\ntap Canvas/Nobody", "start\ntap GUI_Nobody:Root", "start\nwait -1",
          "start\nuntil coins>=900 0.1", "start\nuntil time.hours>=1 0.1", "start\nuntil nobody>=0 0.1",
          "start\npicture /nowhere/picture.png"}) {
        // The stream is a temporary and closes at the end of the statement, so the file is
        // complete before the program opens it. The "state" at the end must not be reached: the
        // error has to be the last thing printed before the status.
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
    // This run opens a window, with drivers that need neither a screen nor a sound device. Drawing
    // must not change what happens in the game.
    EXPECT_EQ(play(script, "--window", "SDL_VIDEODRIVER=offscreen SDL_AUDIODRIVER=dummy"), answers);
}

TEST(Script, PlaysTheBoardAndTheShopInChineseToo)
{
    const fs::path file = fs::temp_directory_path() / ("chinese-" + std::to_string(getpid()));
    for (const char* name : {"board.txt", "shop.txt"}) {
        // The scripts' own "#=" lines are only remarks to the program, and nobody compares them
        // here, as the wording differs by language. It is enough that the run ends well and no
        // answer is an error.
        std::ofstream(file) << "language zh\n"
                            << std::ifstream(fs::path(__FILE__).parent_path() / name).rdbuf();
        const std::vector<std::string> answers = play(file);
        EXPECT_EQ(answers.back(), "status 0") << name;
        EXPECT_EQ(std::ranges::count_if(answers, [](const auto& line) { return line.starts_with("error"); }),
                  0);
    }
    fs::remove(file);
}

namespace {

std::string watch(const std::string& button, const std::string& ending, const std::string& seconds)
{
    // How the video will end is set before the tap that starts it.
    return "video " + ending + "\ntap GUI_EndPanel:" + button + "\nwait " + seconds + "\n";
}

std::string watchInVain(const std::string& button)
{
    // Neither a video that fails nor one that is closed early may pay out, so both come before the
    // one that succeeds.
    return watch(button, "fail", "3") + watch(button, "close", "4");
}

std::string battleOn(int level, const std::string& language)
{
    // The stored entries are set before "start", so the game finds them when it loads. The fixed
    // seed makes the battle run the same way in each process that plays it.
    const std::string start = "GUI_CompoundPanel:Root_Bottom/Buttom/Btn_startGame";
    return "seed 1\nlanguage " + language + "\nset playLevelData {\"playLevel\":" + std::to_string(level) +
           "}\nset itemMaxLevel 60|60|60|60\nset SoldierBuff 2\ntaught\nstart\nuntil " + start +
           " 10\nwait 1\ntap " + start + "\nwait 6\ntap GUI_GamePanel:CreateList/GameState/Btn_Attack\n";
}

int64_t numberIn(const std::string& entry)
{
    // Takes the first run of digits and drops what surrounds it: {"playLevel":6} gives 6, and an
    // entry without digits gives 0.
    const size_t digit = entry.find_first_of("0123456789");
    return digit == std::string::npos ? 0 : std::stoll(entry.substr(digit));
}

// What the cards earn during a battle is set aside, and joins the coins when the hub opens.
void expectKillChangesNothing(const std::string& lines, int levelWon)
{
    SCOPED_TRACE(lines);
    const std::string look =
        "get coinData\nget mOutCompositeCoinCount\nget itemMaxLevel\nget playLevelData\n";
    // The runs go on side by side in one process, so its number alone would give them the same
    // file. The length of the script is added, and it grows with each moment of a victory.
    const fs::path file = fs::temp_directory_path() /
                          ("victory-" + std::to_string(getpid()) + "-" + std::to_string(lines.size()));
    std::ofstream(file) << lines << look << "kill\nstart\nwait 0.6\n" << look;
    const std::vector<std::string> answers = play(file);
    fs::remove(file);
    ASSERT_EQ(answers.back(), "status 0") << answers.at(answers.size() - 2);

    // Counted from the end, because the battle before has many answers: four entries, then kill,
    // start and wait, four entries again and the status make 12. The second look starts 5 from the
    // end.
    const auto before = answers.end() - 12;
    const auto after = answers.end() - 5;
    EXPECT_GT(numberIn(before[0]), 800) << "the first boxes are paid before they open";
    // With 900 coins and 40 set aside before the kill, 940 and 0 must be there after it. Fewer
    // would be a loss, and more a second payment.
    EXPECT_EQ(numberIn(after[0]), numberIn(before[0]) + numberIn(before[1]));
    EXPECT_EQ(numberIn(after[1]), 0);
    EXPECT_EQ(after[2], before[2]);
    // The level won counts as passed already at the kill: after level 6 the stored level is 7.
    EXPECT_EQ(numberIn(after[3]), levelWon + 1);
}

} // namespace

TEST(Script, AKillAtAnyMomentOfAVictoryLosesNothingAndPaysNothingTwice)
{
    const std::string keys = "Succeed/Btn_Key";
    const std::string twice = "DoubleAward/Btn_Video";
    const std::string wheel = "ZhuanPan/bg/Btn_video";
    const std::string box = "tap GUI_EndPanel:Succeed/BoxList/Item";
    const std::string claim = "wait 1.5\ntap GUI_EndPanel:Succeed/Btn_Normal\nwait 1\n";
    // The game is killed after each of these moments, in a run of its own.
    const std::tuple<int, const char*, std::vector<std::string>> victories[] = {
        {6,
         "zh",
         {"until GUI_EndPanel:Succeed 240\n",
          "until GUI_EndPanel:" + keys + " 11\nwait 0.3\n" + watchInVain(keys) + watch(keys, "succeed", "1"),
          "until GUI_EndPanel:Succeed/Key/Item2/Key 7\n",
          box + "4\n" + box + "6\n" + box + "8\n" + claim + watchInVain(twice),
          watch(twice, "succeed", "5.6"), "until GUI_CompoundPanel:Root_Top 2\n"}},
        {5,
         "en",
         {"until GUI_EndPanel:" + keys + " 240\n" + claim,
          "wait 3.2\n" + watchInVain(wheel) + watch(wheel, "succeed", "5.6")}}};

    std::vector<std::future<void>> runs;
    // Each moment is appended to the ones before, so a later run plays through the earlier moments
    // as well. Six and two moments make eight runs.
    for (const auto& [level, language, moments] : victories) {
        std::string lines = battleOn(level, language);
        for (const std::string& moment : moments)
            runs.push_back(std::async(std::launch::async, expectKillChangesNothing, lines += moment, level));
    }
    // get waits for a run and passes on an exception thrown in it.
    for (std::future<void>& run : runs)
        run.get();
}
