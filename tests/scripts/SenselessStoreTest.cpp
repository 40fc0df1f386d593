/*
 * Fills the game's stored entries with nonsense and checks that it still starts, opens its windows
 * and can be played. Harvest first plays ordinary scripts into stores of their own and collects
 * the entries they leave; damage turns these into "set" commands with spoiled values. Each case
 * then plays a visit on its own damaged store, side by side with the others, and its output is
 * read line by line. An unexpected line fails the case, as does a window that was not reached or
 * an end by crash or time limit.
 */
#include <filesystem>
#include <fstream>
#include <future>
#include <map>
#include <regex>
#include <sstream>

#include <unistd.h>

#include "engine/platform/System.h"
#include "engine/storage/Database.h"
#include "tests/Common.h"

namespace fs = std::filesystem;

namespace {

using Entries = std::map<std::string, std::string>;

// Between them they write nearly everything that the game stores.
const char* const wellPlayed[] = {"wonBattle", "lostBattle", "board",        "shop",        "chest",
                                  "tasks",     "signIn",     "skins",        "expeditions", "videos",
                                  "season",    "tickets",    "offlineIncome"};
// What those don't reach, or leave no trace of.
const char* const rareKeys[] = {
    "SoldierBuff",         "ArcherBuff",       "MageBuff",          "SuperBuff",       "ChangeWidth",
    "ChangeHeight",        "FPSOverTest",      "OutLineVitTime",    "ticketTcount",    "MaxEndlessLevel",
    "EndlessDefeat",       "savebuffLevel",    "SaoDangKey",        "dangqianguanqia", "zuihou",
    "playbuffKey",         "setEventKey",      "NowGameMode",       "LevelPercent",    "salaryUnanswered",
    "EndlessLevelCleared", "EndlessExtraCard", "MostEndlessCleared"};

// A tap on what isn't there is skipped, so one visit serves for whatever the damage brings up.
const std::string closeOffers = R"(wait 1
video succeed
tap GUI_CompoundPanel:Root_OutLine/Root_scale/Btn_ad
wait 7
video succeed
tap GUI_CompoundPanel:Root_salary/Root_scale/Btn_ad
wait 7
)";
// Built from the string above and used by both visits below. Strings of one file are made in the
// order they stand in, so this order has to stay.
const std::string arrival =
    "start\nuntil GUI_CompoundPanel:Root_Top 3\n" + closeOffers + "away 400\n" + closeOffers;
const std::string visit = arrival + R"(tap GUI_CompoundPanel:Root_Bottom/Buttom/Btn_guide
wait 0.7
tap GUI_CompoundPanel:CompositeBG/Btn_spawn
wait 0.7
tap GUI_CompoundPanel:CompositeBG/Btn_back
wait 0.7
tap GUI_CompoundPanel:Root_Bottom/Buttom/Btn_shop
wait 0.5
tap GUI_CompoundPanel:Root_shop/Root_scale/Btn_shop
wait 0.5
tap GUI_CompoundPanel:Root_shop/Root_scale/BackBg/Btn_back
open GUI_TaskPanel
wait 0.5
tap GUI_TaskPanel:BG/MerTaskBtn
wait 0.5
tap GUI_TaskPanel:BG/Btn_Close
wait 0.5
open GUI_SkinPanel
wait 0.7
tap GUI_SkinPanel:BG/ChipBtn
tap GUI_SkinPanel:BG/Btn_Close
wait 0.5
open GUI_SignInPanel
wait 0.5
tap GUI_SignInPanel:BG/Btn_SignIn
wait 1.5
tap GUI_SignInPanel:BG/Btn_Close
wait 0.5
tap GUI_CompoundPanel:Root_Bottom/Buttom/Btn_startGame
until GUI_GamePanel:CreateList/BG/Content/createarmyitem1 5
wait 2
tap GUI_GamePanel:CreateList/BG/Content/createarmyitem0
tap GUI_GamePanel:CreateList/BG/Content/createarmyitem1
tap GUI_GamePanel:CreateList/GameState/Btn_Attack
)";
const std::string endlessVisit = arrival + R"(tap GUI_CompoundPanel:Root_Bottom/Buttom/Btn_GameMode
wait 0.3
drag 700,950 +-60,0 0.1
wait 0.3
tap GUI_CompoundPanel:Root_GameMode/ModeCarousel/Btn_Endless
wait 0.5
tap GUI_CompoundPanel:Root_Bottom/Buttom/Btn_Endless
wait 5
tap GUI_GamePanel:CreateList/BG/Content/createarmyitem1
)";

class SenselessStore : public testing::Test
{
protected:
    void SetUp() override { fs::create_directories(folder); }
    void TearDown() override { fs::remove_all(folder); }

    // Answers and log, and a last line if the program crashed or hung.
    std::string Play(const std::string& name, const std::string& option, const std::string& lines) const
    {
        // The name also serves as the folder of the store and has to differ between runs that go
        // on together, or they would write over each other's input and output.
        const std::string file = (folder / name).string();
        std::ofstream(file + ".in") << lines;
        // A time of the processor's own, which other programs don't use up.
        const std::string command = "ulimit -t 240; " + shellWord(System::programFolder() + "drive") + " " +
                                    option + " <" + shellWord(file + ".in") + " >" +
                                    shellWord(file + ".out") + " 2>&1";
        // The limit is set in the shell and passes to the program it starts, so one that hangs in
        // a loop is killed. The status is then not 0 and adds a line that no list of harmless
        // answers allows.
        const int status = std::system(command.c_str());
        std::ostringstream output;
        output << std::ifstream(file + ".out").rdbuf();
        return output.str() + (status == 0 ? "" : "ended with " + std::to_string(status) + "\n");
    }

    std::string Store(const std::string& name) const
    {
        return "store \"" + (folder / name).string() + "\"\n";
    }

    // Returns the stored entries of thirteen scripts by key. If two scripts write the same key,
    // the later one in the list counts.
    Entries Harvest() const
    {
        std::vector<std::future<std::string>> runs;
        for (const std::string name : wellPlayed) {
            std::ostringstream lines;
            lines << Store(name) << std::ifstream(fs::path(__FILE__).parent_path() / (name + ".txt")).rdbuf();
            // Name and text are copied into the task, which goes on after this round of the loop
            // has ended.
            runs.push_back(std::async(std::launch::async, [this, name, text = lines.str()] {
                return Play(name, "/dev/stdin", text);
            }));
        }
        // Destroying a future made by std::async waits for its task. Without this line the
        // databases would be read while the games still write to them.
        runs.clear();

        Entries entries;
        // Naming a key is enough to add it with an empty text. If a script did store it, the loop
        // below puts the real value in.
        for (const char* key : rareKeys)
            entries[key];
        for (const char* name : wellPlayed)
            Database((folder / name / "player.db").string()).readAll([&](const auto& key, Value value) {
                // Only texts have a shape worth keeping. A value of another kind stays empty and
                // is later replaced as a whole.
                const auto* text = std::get_if<std::string>(&value);
                entries[key] = text ? *text : "";
            });
        return entries;
    }

    const fs::path folder = fs::temp_directory_path() / ("senseless-" + std::to_string(getpid()));
};

// Brackets 20000 deep, to try how a parser copes with nesting rather than with a wrong number.
const std::string nested = std::string(20000, '[') + std::string(20000, ']');

// The shape stays, so that the value gets past the parser: in each member of JSON, each place of a list.
std::string spoiled(const std::string& stored, const std::string& value)
{
    // A number counts only between separators or at the ends. The one before it is captured and
    // put back, and the one after it is only looked at, so it can open the next match: with -1,
    // {"a":5,"b":[1,2]} becomes {"a":-1,"b":[-1,-1]} and 5|7 becomes -1|-1.
    static const std::regex number(R"(([:"|;,\[]|^)-?\d+(\.\d+)?(?=["|;,\]}]|$))");
    const bool hasShape = stored.find_first_of("{|") != std::string::npos;
    // Two digits in "$01" because the value may begin with one itself: "$1" before 100000 would be
    // read as group 11. A text with neither brace nor bar is replaced whole.
    return hasShape ? std::regex_replace(stored, number, "$01" + value) : value;
}

std::string damage(const Entries& entries, const std::string& value, int level)
{
    std::string lines = "seed 1\ndate 2026-03-02T12:00:00+08:00\ntaught\n";
    // The nested brackets take the place of a whole entry, whatever its shape was.
    for (const auto& [key, stored] : entries)
        lines += "set " + key + " " + (value == nested ? value : spoiled(stored, value)) + "\n";
    // With a tutorial to go through, no button would answer.
    lines += "set TutorialStepDate {\"TutorialStep\":8}\n";
    // These come after the damaged entries because the later "set" of a key wins. At level 0 both
    // stay damaged.
    if (level > 0) {
        lines += "set playLevelData {\"playLevel\":" + std::to_string(level) + "}\n";
        lines += "set SaveEventValueMaxLevelData {\"mEventValueMaxLevel\":" + std::to_string(level) + "}\n";
    }
    return lines;
}

} // namespace

TEST_F(SenselessStore, CostsOnlyTheDamagedEntries)
{
    const Entries played = Harvest();
    // Had the scripts stored little or nothing, the cases below would pass without having damaged
    // much.
    ASSERT_GT(played.size(), 120u);

    struct Case
    {
        std::string value;
        // In place of the damaged one, so that the windows and modes are open; 0 for none.
        int level;
        // A reference to one of the long strings above, which outlive the cases.
        const std::string& lines;
        // Ends of object paths that have to turn up among the answers, as proof that the visit got
        // that far.
        std::vector<std::string> touched;
    };
    const std::vector<std::string> everything = {"Btn_shop", "MerTaskBtn", "ChipBtn", "Btn_SignIn",
                                                 "createarmyitem1"};
    const std::vector<std::string> run = {"Buttom/Btn_Endless", "GUI_GamePanel"};
    // High level numbers open the endless mode for the last three. Some values come both with a
    // sound level and with a damaged one, since the damaged level itself can keep windows shut.
    const Case cases[] = {
        {"nan", 12, visit, everything},        {"-1", 12, visit, everything},
        {"100000", 12, visit, everything},     {"100000", 0, visit, everything},
        {"2147483647", 12, visit, everything}, {"-2147483648", 0, visit, everything},
        {"text", 0, visit, everything},        {nested, 0, visit, everything},
        {"100000", 2001, endlessVisit, run},   {"2147483647", 2001, endlessVisit, run},
        {"-1", 2001, endlessVisit, run},
    };

    std::vector<std::future<std::string>> outputs;
    for (const Case& each : cases) {
        // The number of runs so far makes the name, so no two cases share a store.
        const std::string name = "case" + std::to_string(outputs.size());
        const std::string lines = Store(name) + damage(played, each.value, each.level) + each.lines;
        outputs.push_back(std::async(std::launch::async, [this, name, lines] {
            return Play(name, "--game", lines + "wait 20\nquit\n");
        }));
    }

    // A line must match as a whole: a plain answer, a number, the path of a tapped object, a
    // report of a damaged entry, or an error about a panel that isn't there, as the visits also
    // tap offers that may not come up. Other errors and the "ended with" line fail.
    const std::regex harmless(R"(ok|nothing|[\d.]+|Canvas/.*|.*Damaged save entry .*)"
                              R"(|error: GUI_\S+ (is not on the screen|does not exist))");
    for (size_t i = 0; i < outputs.size(); ++i) {
        // Cut to 12 letters, or the nested value would fill the message with 40000 brackets.
        SCOPED_TRACE(cases[i].value.substr(0, 12) + " at level " + std::to_string(cases[i].level));
        const std::string output = outputs[i].get();
        // At least one entry has to be reported, which shows that the damage was read at all.
        EXPECT_NE(output.find("Damaged save entry"), std::string::npos);
        // The line break in front ties the match to the start of an answer, and the dot doesn't
        // cross into the next line.
        for (const std::string& object : cases[i].touched)
            EXPECT_TRUE(std::regex_search(output, std::regex("\nCanvas/.*" + object))) << "never " << object;
        std::istringstream lines(output);
        for (std::string line; std::getline(lines, line);)
            EXPECT_TRUE(std::regex_match(line, harmless)) << line;
    }
}
