/*
 * Plays whole battles and menus by tapping on the screen and checks which deeds the game reports
 * to the daily tasks. Begin loads a saved level, picks a task list and hooks TaskDeedDone, so that
 * each report is noted and still reaches the TaskManager. A test then recruits, fights, relives or
 * watches videos, compares the noted reports with what was played, and finally claims the rewards
 * in the task window. The steps depend on each other, as each tap needs the panel that the one
 * before it has brought up.
 */
#include <map>
#include <string>
#include <vector>

#include "game/app/TaskType.h"
#include "game/app/host/LocalHost.h"
#include "game/battle/ModeLogicManager.h"
#include "game/data/PlayerDate.h"
#include "game/data/stamina/VitManager.h"
#include "game/data/troops/ArmyLevels.h"
#include "game/hud/GUI_GamePanel.h"
#include "game/hud/goals/Challenge.h"
#include "game/main/script/ScriptHand.h"
#include "game/progression/tasks/GUI_TaskPanel.h"
#include "tests/game/GameTest.h"

using enum TaskType;

namespace {

const std::string tabs = "GUI_CompoundPanel:Root_Bottom/Buttom/";
const std::string warriors = "GUI_GamePanel:CreateList/BG/Content/createarmyitem1";

// Tasks are met by playing, and each report on the way is noted.
class PlayedTasks : public GameTest
{
protected:
    using Counts = std::vector<int64_t>;

    void Begin(int level, int list)
    {
        // The level is saved before Start, so that the game begins with it, while the list is
        // chosen after Start and overrides whatever was picked there.
        Settings::get().set("playLevelData", R"({"playLevel":)" + std::to_string(level) + "}");
        Start();
        Run(1);
        PlayerDate::mCurTaskListIndex = list;
        // Takes the place of the game's own hook, so it must pass the report on itself, or no task
        // would progress.
        TaskDeedDone = [this](TaskType type, int64_t count) {
            reports[type].push_back(count);
            tasks.UpdateTask(type, count);
        };
    }

    static ModeLogicBase& Battle() { return *ModeLogicManager::Instance().mCurMode(); }

    void TapWhenShown(const std::string& path, float patience = 10)
    {
        // Waits in steps of a tenth for at most the given seconds, then taps in any case. The
        // extra second lets a panel that has just appeared settle.
        for (; patience > 0 && !ScriptHand::isShown(path); patience -= 0.1f)
            Run(0.1f);
        Run(1);
        hand.tap(path);
    }

    // Returns how many he has recruited, after changing his mind about the last of them.
    int Recruit(int taps)
    {
        TapWhenShown(tabs + "Btn_startGame");
        Run(8);
        const int before = Battle().recruits.HeroCount();
        Battle().player.AddGold(100'000, false);
        // Taps once more than asked and cancels the last: for 5 that is six taps and one cancel,
        // which leaves 5 heroes.
        for (int i = 0; i <= taps; ++i)
            hand.tap(warriors);
        hand.tap(warriors + "/Btn_Cancel");
        return Battle().recruits.HeroCount() - before;
    }

    void ExpectPaid(TaskType type)
    {
        MenuWindow::Open<GUI_TaskPanel>();
        Run(0.5f);
        const TaskManager::List order = tasks.SortedTasks();
        // The window's row is found by the task's place in the sorted list, taken before the claim
        // can change that order.
        const auto row = std::ranges::find(order, type) - order.begin();
        const int64_t before = std::stoll(PlayerDate::mCoinCount);
        hand.tap("GUI_TaskPanel:BG/TaskList/Content/taskitem(Clone)[" + std::to_string(row) + "]/Btn_Claim");
        EXPECT_EQ(std::stoll(PlayerDate::mCoinCount) - before, tasks.Task(type).Reward()) << int(type);
        TapWhenShown("GUI_TaskPanel:BG/Btn_Close");
        Run(0.5f);
    }

    ScriptHand hand{[] { step(); }};
    TaskManager& tasks = TaskManager::Instance();
    std::map<TaskType, Counts> reports;
};

} // namespace

TEST_F(PlayedTasks, WinsKillsAndGoals)
{
    constexpr int level = 6;
    Settings::get().set("itemMaxLevel", "60|60|60|60");
    Begin(level, 4);
    Counts kills;
    // At least three battles, and more until enough monsters have fallen for the task. The
    // assertion gives up after eight instead of playing on forever.
    while (kills.size() < 3 || tasks.Task(ekillMonster).BtnState() == TaskState::Running) {
        ASSERT_LT(kills.size(), 8u);
        Settings::get().set("SoldierBuff", 2);
        Recruit(5);
        // A goal for beginners, which this army meets many times over.
        const auto levels = std::exchange(ArmyLevels::itemMaxLevelAry, {1, 1, 1, 1});
        // The goal is made while all levels read 1, which keeps it low; the army's real levels are
        // back before the attack.
        GUI_GamePanel::Get()->Part<Challenge>().SetGoal(Goal(Goal::Kind::Damage, level));
        ArmyLevels::itemMaxLevelAry = levels;
        hand.tap("GUI_GamePanel:CreateList/GameState/Btn_Attack");
        TapWhenShown("GUI_EndPanel:Succeed/Btn_Normal", 200);
        // Read while the end panel is open, before another battle takes the place of this one.
        kills.push_back(Battle().monterDeadNum);
        TapWhenShown("GUI_EndPanel:DoubleAward/Btn_Close");
        // No wheel, salary or chest comes between these battles.
        PlayerDate::mPlayLevel = level;
    }
    Run(4);
    EXPECT_EQ(reports[ekillMonster], kills);
    // Round brackets make a list of as many ones as there were battles; braces would make a list
    // of two numbers.
    EXPECT_EQ(reports[eContinueWinGame], Counts(kills.size(), 1));
    // Harm and time vary from battle to battle, so only the number of reports is checked.
    EXPECT_EQ(reports[eHarm].size(), kills.size());
    EXPECT_EQ(reports[eGameTimeLessOneMinute].size(), kills.size());
    EXPECT_EQ(reports[eBox], Counts(kills.size(), 1));
    for (const TaskType type : {ekillMonster, eContinueWinGame, eBox})
        ExpectPaid(type);
}

TEST_F(PlayedTasks, RecruitsRelivesVideosAndAutomaticMerging)
{
    Begin(12, 5);
    const int recruited = Recruit(30);
    // The first defeat leads to the relive panel, the second to the end panel. That is why just
    // one -1 is reported for two defeats.
    Battle().Lose(Battle().player);
    TapWhenShown("GUI_RelivePanel:Btn_Relive", 20);
    Run(8);
    Battle().Lose(Battle().player);
    TapWhenShown("GUI_EndPanel:Failed/Btn_Normal", 20);
    // A single report for the whole battle, without the hero who was cancelled.
    EXPECT_EQ(reports[eOnceGameCreateArmy], Counts{recruited});
    EXPECT_EQ(reports[eRelive], Counts{1});
    EXPECT_EQ(reports[eContinueWinGame], Counts{-1});

    for (int videos = 0; videos < 3; ++videos) {
        // With no stamina left, the button opens the offer to get some for a video.
        VitManager::Instance().SetCurrentVit(0);
        TapWhenShown("GUI_CompoundPanel:Root_Top/Top/Root_Vit/Btn_Vit");
        LocalHost::Instance().SetNextVideo(LocalHost::Ending::Succeed);
        TapWhenShown("GUI_CompoundPanel:Root_NoEnoughVits/Root_scale/Btn_adRecv");
        Run(8);
    }
    TapWhenShown(tabs + "Btn_guide");
    TapWhenShown("GUI_CompoundPanel:CompositeBG/Btn_AutoComposite");
    Run(8);
    EXPECT_EQ(reports[eAuto], Counts{1});
    EXPECT_EQ(reports[eVideo], Counts(3, 1)) << "the first relive and the first merging are free";
    for (const TaskType type : {eOnceGameCreateArmy, eRelive, eAuto, eVideo})
        ExpectPaid(type);
}
