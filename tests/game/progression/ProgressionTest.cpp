/*
 * Checks the daily tasks, hero expeditions and daily sign-in over hours, days and weeks of
 * simulated time. Pass moves the clock and lets the game take notice, so a test can cross a
 * deadline without waiting for it. Some tests report deeds and ask the managers directly, others
 * tap through the windows and compare coins, hero levels and sent events. Damaged saved data is
 * written on purpose to see that it is replaced while sound data stays.
 */
#include <set>

#include "engine/gui/touch/Sight.h"
#include "engine/net/Network.h"
#include "game/app/TaskType.h"
#include "game/app/host/LocalHost.h"
#include "game/app/host/SDKManager.h"
#include "game/app/panels/LocalizationManager.h"
#include "game/data/ConfigTable.h"
#include "game/data/PlayerDate.h"
#include "game/data/troops/ArmyLevels.h"
#include "game/progression/expeditions/LevelDateManger.h"
#include "game/progression/signin/GUI_SignInPanel.h"
#include "game/progression/tasks/GUI_TaskPanel.h"
#include "tests/game/GameTest.h"

using enum TaskType;

namespace {

class ProgressionTest : public GameTest
{
protected:
    // The level is raised after Start and before StartCounting, so that counting begins for a
    // player who already has tasks.
    void SetUp() override
    {
        GameTest::SetUp();
        Start();
        PlayerDate::mPlayLevel = PlayerDate::firstLevelWithTasks;
        tasks.StartCounting();
    }

    static void Pass(double hours)
    {
        // The clock jumps first, then the time is fetched again, and a short run lets the game act
        // on it. Without the last two a test might look at results of the old time.
        Clock::get().pass(hours * 3600);
        SDKManager::SNTIME();
        Run(0.1f);
    }

    // Valid list indices run from 0 to one less than this.
    static int Lists() { return int(ConfigList("TaskRules", "mEveryDayTaskList").size()); }

    // A list that has the task, with nothing counted.
    void Offer(TaskType type)
    {
        // Also clears what an earlier case counted for the same type, so that cases can't add up.
        PlayerDate::mTaskState = {};
        for (int list = 0; list < Lists(); ++list) {
            PlayerDate::mCurTaskListIndex = list;
            if (std::ranges::count(tasks.SortedTasks(), type) > 0)
                return;
        }
        // Ends only this method, not the test that called it.
        FAIL() << "no list has task " << int(type);
    }

    // The events that have this name or carry this word.
    static long Sent(const std::string& word)
    {
        // An event that has the word both as its name and among its values counts once.
        return std::ranges::count_if(LocalHost::Instance().Events(), [&](const LocalHost::Event& event) {
            return event.name == word || std::ranges::count(event.values, word) > 0;
        });
    }

    TaskManager& tasks = TaskManager::Instance();
};

const std::string taskWindow = "Canvas/UI/GUI_TaskPanel(Clone)/BG/";

} // namespace

TEST_F(ProgressionTest, EachKindOfTaskCountsByItsOwnRule)
{
    const auto target = [this](TaskType type) { return tasks.Task(type).MaxCount; };
    // Kills add up: 4 + 0 + 5 = 9. Harm stops at its target, even when the sum would overflow.
    // Recruits keep the latest battle, so 12 and then 5 gives 5, unless the target was met before.
    // A defeat sets a streak back to 0, but not one that has already reached 3. A battle of 59
    // seconds fulfils the time task at once with 60, one of 60 seconds adds nothing.
    const struct
    {
        TaskType type;
        std::vector<int64_t> reports;
        int progress;
    } cases[] = {
        {ekillMonster, {4, 0, 5}, 9},
        {eHarm, {7, std::numeric_limits<int64_t>::max()}, target(eHarm)},
        {eOnceGameCreateArmy, {12, 5}, 5},
        {eOnceGameCreateArmy, {999, 5}, target(eOnceGameCreateArmy)},
        {eContinueWinGame, {1, 1, -1, 1}, 1},
        {eContinueWinGame, {1, 1, 1, -1}, 3},
        {eGameTimeLessOneMinute, {60}, 0},
        {eGameTimeLessOneMinute, {59}, 60},
    };
    for (const auto& [type, reports, progress] : cases) {
        Offer(type);
        for (const int64_t count : reports)
            TaskDeedDone(type, count);
        EXPECT_EQ(tasks.Task(type).CurCount(), progress) << int(type);
        // A claim succeeds exactly when the target is met. The second one fails in either case, as
        // the reward is taken or was never earned.
        EXPECT_EQ(tasks.Claim(type).has_value(), progress == target(type)) << int(type);
        EXPECT_FALSE(tasks.Claim(type));
    }
}

TEST_F(ProgressionTest, OnlyTodaysTasksCountAndOnlyWithNetwork)
{
    PlayerDate::mCurTaskListIndex = 0;
    // The network is up for this report, so it is the list that keeps it out. The video's report
    // fails for want of network instead.
    tasks.UpdateTask(eHarm, 5);
    Network::script(false);
    tasks.UpdateTask(eVideo, 1);
    // Switched on again before anything is checked, so that no later test is left without network.
    Network::script(true);
    EXPECT_EQ(tasks.Task(eHarm).CurCount(), 0);
    EXPECT_EQ(tasks.Task(eVideo).CurCount(), 0);
}

TEST_F(ProgressionTest, AVisitCountsFromItsFirstHourUntilBeforeItsLast)
{
    // From noon to half past ten on the next day.
    Pass(22.5);
    // The looks are at 10:30, 11:30, 12:30, 13:30 and 14:30. Only the three in the middle count,
    // so the visit's time opens between the first two and closes between the last two.
    for (const bool counts : {false, true, true, true, false}) {
        // Forgets the visit of an hour ago, which would otherwise still be claimable at the last
        // look.
        PlayerDate::mTaskState = {};
        Run(0.1f);
        EXPECT_EQ(tasks.Task(eLoginNoon).BtnState() == TaskState::Claimable, counts);
        Pass(1);
    }
}

TEST_F(ProgressionTest, RewardsGrowWithTheDays)
{
    // Half of each reward, in the order of the TaskType values, for the first, second and seventh
    // day.
    const std::pair<int, std::array<int64_t, 16>> days[] = {
        {1, {400, 500, 800, 600, 600, 500, 800, 800, 500, 700, 600, 700, 500, 500, 800, 700}},
        {2, {659, 792, 1409, 1148, 1148, 792, 1409, 1409, 827, 1300, 1148, 1246, 827, 792, 1409, 1246}},
        {7,
         {2266, 2809, 7249, 5856, 5856, 2809, 7249, 7249, 3349, 10300, 5856, 8567, 3349, 2809, 7249, 8567}},
    };
    for (const auto& [day, halves] : days) {
        // Passes just the days still missing: one from day 1 to 2, then five to day 7.
        Pass(24 * (day - TaskManager::Day()));
        for (size_t id = 0; id < halves.size(); ++id)
            EXPECT_EQ(tasks.Task(TaskType(id)).Reward(), 2 * halves[id]) << "day " << day << ", task " << id;
    }
}

TEST_F(ProgressionTest, TwoWeeksPayEveryKindOfTaskThroughTheWindow)
{
    MenuWindow::Open<GUI_TaskPanel>();
    std::set<TaskType> paid;
    for (int day = 1; day <= 14; ++day) {
        ASSERT_EQ(TaskManager::Day(), day);
        // Goes through the lists in turn, so that two weeks bring up the different kinds of tasks.
        PlayerDate::mCurTaskListIndex = day % Lists();
        Run(0.1f);
        // Seven hours here and 17 at the end of the loop make one full day, so every round begins
        // at the same hour. The evening falls between them, for the timed tasks, which get no
        // reports.
        Pass(7);
        // The expected sum is kept apart from the game's own: the coins before, plus the reward of
        // every task of the day.
        int64_t coins = std::stoll(PlayerDate::mCoinCount);
        for (const TaskType type : tasks.SortedTasks()) {
            const bool isTimed = type == eOnlineTime || type == eLoginNoon || type == eLoginNight;
            // One by one, as a streak wants them, and then as many as the largest target.
            for (int i = 0; i < 200 && !isTimed; ++i)
                TaskDeedDone(type, i < 100 ? 1 : tasks.Task(type).MaxCount);
            coins += tasks.Task(type).Reward();
            paid.insert(type);
        }

        // The other tab and back sorts the rows; each claim brings the next one to the top.
        Run(0.2f);
        Tap(taskWindow + "MerTaskBtn");
        Tap(taskWindow + "DayTaskBtn");
        // Ends when nothing is left to claim, or after one row more than a day can have, so a
        // claim that doesn't work can't hang the test.
        for (size_t row = 0; row <= TaskManager::mMaxEveryDayTaskCount && tasks.CheckTaskFinish(); ++row) {
            Tap(taskWindow + "TaskList/Content/taskitem(Clone)/Btn_Claim");
            Run(0.4f);
        }
        EXPECT_EQ(PlayerDate::mCoinCount, std::to_string(coins)) << "day " << day;
        Pass(17);
    }
    const size_t kinds = ConfigList("TaskRules", "kinds").size();
    // Every kind must have been paid, except eBuyCoin, which must not have been.
    for (size_t id = 0; id < kinds; ++id)
        EXPECT_EQ(paid.contains(TaskType(id)), TaskType(id) != eBuyCoin) << "task " << id << " is in no list";
}

TEST_F(ProgressionTest, TheWindowFollowsTheLanguage)
{
    const int list = PlayerDate::mCurTaskListIndex;
    for (const auto& [language, words] :
         {std::pair(UseLanguage::Chinese, "每日登录"), std::pair(UseLanguage::English, "Log in")}) {
        LocalizationManager::Instance().OnclickChinaEnglish(language);
        EXPECT_EQ(PlayerDate::mCurTaskListIndex, list) << "nobody picks his tasks that way";
        // Opened anew for each language, and closed at the end of the round, so the texts are
        // those made after the change.
        MenuWindow::Open<GUI_TaskPanel>();
        Run(0.3f);
        EXPECT_EQ(
            sight::text(World::get().root().get(taskWindow + "TaskList/Content/taskitem(Clone)/Type/Name")),
            words);
        Tap(taskWindow + "Btn_Close");
        Run(0.3f);
    }
}

TEST_F(ProgressionTest, DamagedTasksBeginAnew)
{
    // An index beyond the last list, an unknown state and a negative count. After the next update
    // the index is valid again and one video counts as 1, not as -4 + 1.
    PlayerDate::mCurTaskListIndex = 99;
    PlayerDate::mTaskState[size_t(eVideo)] = {.state = 7, .count = -4};
    Pass(0.01);
    tasks.UpdateTask(eVideo, 1);
    EXPECT_LT(PlayerDate::mCurTaskListIndex, Lists());
    EXPECT_EQ(tasks.Task(eVideo).CurCount(), 1);
}

TEST_F(ProgressionTest, ADamagedExpeditionBeginsAnewAndTheOthersGoOn)
{
    LevelDateManger& missions = LevelDateManger::Instance();
    missions.Init();
    missions.OnclickStart(3);
    missions.OnclickStart(4);
    // Two running expeditions as they were saved. Each case starts from this copy, so only one
    // member is wrong at a time.
    const Json sound = Json::parse(Settings::get().getText("levelDatekey"));

    for (const auto& [member, value] :
         {std::pair("LevelId", 9), std::pair("levelCount", 4), std::pair("PlayId", 0),
          std::pair("EndTime", 0), std::pair("levelTime", -1)}) {
        Json damaged = sound;
        // Index 2 holds expedition 3. It must fall back to its beginning, while expedition 4 in
        // the same text goes on.
        damaged["useLevelList"][2][member] = value;
        Settings::get().set("levelDatekey", damaged.dump());
        missions.Init();
        EXPECT_FALSE(missions.Mission(3).Is_start) << member;
        EXPECT_EQ(missions.GetJiangli(3).heroKind, 0) << member;
        EXPECT_TRUE(missions.Mission(4).Is_start) << member;
    }
    // Cut off, of the wrong shape, or with a word for a number: such a text is dropped as a whole.
    // Expedition 4 is then back at its first stage of 10800 seconds, which is three hours, and has
    // nothing to hand out.
    for (const char* text : {"{", "[]", R"({"useLevelList":[{"LevelId":"x"}]})"}) {
        Settings::get().set("levelDatekey", text);
        missions.Init();
        EXPECT_EQ(missions.Mission(4).levelTime, 10800) << text;
        EXPECT_FALSE(missions.SureOnclick(4, LevelDateManger::Share::Plain));
    }
}

TEST_F(ProgressionTest, EveryStageOfAHeroExpeditionTakesItsHoursAndRaisesTheHeroThatItShows)
{
    // Both expeditions go through three stages and then start over, 3 with 1, 4 and 7 hours, 4
    // with 3, 7 and 14. The levels already include the doubling: the 14 hours give 2, or 4 with a
    // video.
    const struct
    {
        int id;
        int hours;
        bool isDoubled;
        int levels;
    } stages[] = {{3, 1, false, 1}, {3, 4, true, 2},  {3, 7, false, 2}, {3, 1, false, 1},
                  {4, 3, true, 2},  {4, 7, false, 1}, {4, 14, true, 4}, {4, 3, false, 1}};
    MenuWindow::Open<GUI_TaskPanel>();
    Run(0.3f);
    Tap(taskWindow + "MerTaskBtn");
    const LevelDateManger& missions = LevelDateManger::Instance();
    for (const auto& [id, hours, isDoubled, levels] : stages) {
        SCOPED_TRACE(std::to_string(id) + " for " + std::to_string(hours) + " hours");
        const std::string row =
            taskWindow + "MercenaryList/Content/meritem(Clone)[" + std::to_string(id - 1) + "]/Content/";
        // Read before the start, as this is the hero shown to the player. Expedition 3 raises kind
        // 0 or 1, expedition 4 kind 2 or 3.
        const int kind = *missions.GetJiangli(id).heroKind;
        EXPECT_EQ(kind / 2, id - 3);
        // The highest level is 90.
        ArmyLevels::itemMaxLevelAry.fill(87);
        auto raised = ArmyLevels::itemMaxLevelAry;
        // Four levels from 87 would make 91, so here the limit of 90 applies.
        raised[size_t(kind)] = std::min(87 + levels, 90);

        LocalHost::Instance().ForgetEvents();
        Tap(row + "StartButton");
        // Stops 36 seconds before the end, where nothing may be ready yet; the next step goes 36
        // seconds beyond it.
        Pass(hours - 0.01);
        EXPECT_FALSE(missions.Mission(id).IsLingqu);
        Pass(0.02);
        LocalHost::Instance().SetNextVideo(isDoubled ? LocalHost::Ending::Succeed
                                                     : LocalHost::Ending::Player);
        Tap(row + (isDoubled ? "AdverButton" : "GetButton"));
        Run(isDoubled ? 7 : 0.3f);
        if (!isDoubled)
            Tap("Canvas/UI/GUI_TaskPanel(Clone)/AwardPanel/Content/Button");
        EXPECT_EQ(ArmyLevels::itemMaxLevelAry, raised);
        // The events were forgotten before the start, so each of these must come from this one
        // stage.
        for (const char* event : {"MerTask_Start", "MerTask_Complete", "exposeVideoEvent",
                                  isDoubled ? "MerAwardSucced" : "MerTask_Get"})
            EXPECT_EQ(Sent(event), 1) << event;
    }

    // Twice as much is nothing for the best.
    const std::string row = taskWindow + "MercenaryList/Content/meritem(Clone)[2]/Content/";
    // With every hero at 90 a doubled reward would add nothing, so the tap must not start a video,
    // though 24 hours are more than any stage takes.
    ArmyLevels::itemMaxLevelAry.fill(90);
    Tap(row + "StartButton");
    Pass(24);
    Tap(row + "AdverButton");
    EXPECT_FALSE(SDKManager::IsVideoPending());
}

TEST_F(ProgressionTest, AMissedDayIsOfferedOnceForEachOpeningOfTheWindow)
{
    const auto signIn = [] {
        MenuWindow::Open<GUI_SignInPanel>();
        Run(0.3f);
        Tap("Canvas/UI/GUI_SignInPanel(Clone)/BG/Btn_SignIn");
        Run(2);
    };
    signIn();
    // The first sign-in was on day 1 and the next is on day 4, so two days in between were missed.
    Pass(3 * 24);
    // Leaves only the events of the second visit to be counted.
    LocalHost::Instance().ForgetEvents();
    signIn();
    EXPECT_EQ(Sent("SignIn"), 1);
    EXPECT_EQ(Sent("re_sign_reward"), 2);
    // These are static and would outlast this test, so the sign-in data is emptied again.
    PlayerDate::mSignInFirstDateTime = PlayerDate::mSignInLastDateTime = {};
    PlayerDate::mSignInHaveList = {};
}
