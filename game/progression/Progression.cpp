/*
 * Connects tasks, sign-in and expeditions with the hub. Connect hangs callbacks on the hub, the
 * language switch and the deeds that count for tasks, while Init and Update pass their calls on to
 * the managers. A hub that is built gets its menu entries and listens to the managers from then
 * on; whenever it is entered, its red dots are worked out again from what the managers say.
 */
#include "game/progression/Progression.h"

#include "game/app/TaskType.h"
#include "game/app/core/CoroutineHelper.h"
#include "game/app/host/isOnlineOrTell.h"
#include "game/app/panels/LocalizationManager.h"
#include "game/data/PlayerDate.h"
#include "game/hub/GUI_CompoundPanel.h"
#include "game/hub/menu/HubMenu.h"
#include "game/progression/dormant/GUI_Activity.h"
#include "game/progression/dormant/GUI_SkinPanel.h"
#include "game/progression/expeditions/LevelDateManger.h"
#include "game/progression/signin/GUI_SignInPanel.h"
#include "game/progression/signin/SignInManager.h"
#include "game/progression/tasks/GUI_TaskPanel.h"
#include "game/progression/tasks/TaskManager.h"

static const char* const taskButton = "Btn_Task";
static const char* const signInButton = "Btn_SignIn";
static constexpr float signInDotAfter = 1;

static void openTasks(HubMenu& menu)
{
    // Offline it ends here, so the dot stays as it was.
    if (!isOnlineOrTell(TipsType::Tips_ClickTaskBtn))
        return;
    SDKManager::ServiceLevelEvent("Button_1_Task", std::to_string(TaskManager::Day()));
    menu.SetRedDot(taskButton, false);
    MenuWindow::Open<GUI_TaskPanel>();
}

static void openSignIn(HubMenu& menu)
{
    if (!isOnlineOrTell(TipsType::Tips_ClickSignInBtn))
        return;
    // Goes out as soon as the window opens, whether or not the player then signs in. The next
    // update works it out again.
    menu.SetRedDot(signInButton, false);
    MenuWindow::Open<GUI_SignInPanel>();
}

static void openActivity()
{
    if (isOnlineOrTell(TipsType::Tips_ClickSignInBtn))
        MenuWindow::Open<GUI_Activity>();
}

static void updateTaskDot(GUI_CompoundPanel& hub)
{
    // Lit when a task is finished, whereas the dot for the sign-in is lit as long as that is not
    // finished.
    hub.Menu().SetRedDot(taskButton, TaskManager::Instance().CheckTaskFinish());
}

// The network has a moment to tell the date.
static void updateSignInDot(GUI_CompoundPanel& hub)
{
    // Asks the manager only when the delay is over, so a sign-in made in the meantime counts.
    const auto show = [&hub] {
        hub.Menu().SetRedDot(signInButton, !SignInManager::Instance().CheckSignInFinish());
    };
    CoroutineHelper::DelayRunByTime(signInDotAfter, show, hub.resource.get());
}

static void attachToMenu(GUI_CompoundPanel& hub)
{
    HubMenu& menu = hub.Menu();
    const int withTasks = PlayerDate::firstLevelWithTasks;
    // The action refers to the menu that holds it, so the two have to go together.
    menu.Add({taskButton, [&menu] { openTasks(menu); }, withTasks});
    menu.Add({signInButton, [&menu] { openSignIn(menu); }, withTasks});
    menu.Add({"Btn_Skin", [] { MenuWindow::Open<GUI_SkinPanel>(); }, MenuEntry::never});
    menu.Add({"Btn_Activity", openActivity, MenuEntry::never});

    TaskManager& tasks = TaskManager::Instance();
    // The managers are singletons and live longer than a hub, but these callbacks refer to the
    // hub. That is why its object is passed along with each of them.
    tasks.News.Add([&hub] { updateTaskDot(hub); }, hub.resource.get());
    // A task that was completed in the open window may be claimed there, too.
    tasks.Changed.Add(
        [&hub, &tasks] {
            // Can only put the dot out: with a finished task left it does nothing, and lighting
            // the dot is left to News and to entering the hub.
            if (!tasks.CheckTaskFinish())
                updateTaskDot(hub);
        },
        hub.resource.get());
    SignInManager::Instance().Changed.Add([&hub] { updateSignInDot(hub); }, hub.resource.get());
}

void Progression::Init()
{
    TaskManager::Instance().Init();
    SignInManager::Instance().Init();
    LevelDateManger::Instance().Forget();
}

void Progression::Update()
{
    TaskManager::Instance().Update();
    SignInManager::Instance().Update();
    // Counts real time, not the time of the game.
    LevelDateManger::Instance().Run(Clock::get().realDelta());
}

// Meant to be called once: the first two are single slots that a new function replaces, but Built
// and Entered collect their listeners, and a second call would give each hub its menu entries
// twice.
void Progression::Connect()
{
    LocalizationManager::Switched = [] { TaskManager::Instance().ChangeTaskConfig(); };
    TaskDeedDone = [](TaskType type, int64_t count) { TaskManager::Instance().UpdateTask(type, count); };

    // The entries are added when the hub is built, so that the buttons exist by the time entering
    // it sets their dots.
    GUI_CompoundPanel::Built.Add(attachToMenu);
    GUI_CompoundPanel::Entered.Add([](GUI_CompoundPanel& hub) {
        TaskManager::Instance().StartCounting();
        updateTaskDot(hub);
        updateSignInDot(hub);
    });
}
