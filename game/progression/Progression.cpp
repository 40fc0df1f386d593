#include "game/progression/Progression.h"

#include "game/app/TaskType.h"
#include "game/app/panels/LocalizationManager.h"
#include "game/hub/GUI_CompoundPanel.h"
#include "game/hub/menu/HubMenu.h"
#include "game/progression/activity/GUI_Activity.h"
#include "game/progression/expeditions/LevelDateManger.h"
#include "game/progression/rewards.h"
#include "game/progression/signin/GUI_SignInPanel.h"
#include "game/progression/signin/SignInManager.h"
#include "game/progression/skins/GUI_SkinPanel.h"
#include "game/progression/tasks/GUI_TaskPanel.h"
#include "game/progression/tasks/TaskManager.h"

static void openTasks()
{
    if (!isOnlineOrTell(TipsType::Tips_ClickTaskBtn))
        return;
    SDKManager::ServiceLevelEvent("Button_1_Task", std::to_string(TaskManager::Day()));
    MenuWindow::Open<GUI_TaskPanel>();
}

static void openSignIn()
{
    if (isOnlineOrTell(TipsType::Tips_ClickSignInBtn))
        MenuWindow::Open<GUI_SignInPanel>();
}

static void openActivity()
{
    if (isOnlineOrTell(TipsType::Tips_ClickSignInBtn))
        MenuWindow::Open<GUI_Activity>();
}

static void showRedDots(HubMenu& menu)
{
    menu.SetRedDot(MenuEntry::Task, TaskManager::Instance().CheckTaskFinish());
    menu.SetRedDot(MenuEntry::SignIn, SignInManager::Instance().CheckCurtSignInState());
}

static void attachToMenu(GUI_CompoundPanel& hub)
{
    HubMenu& menu = hub.Menu();
    menu.Attach(MenuEntry::Task, openTasks);
    menu.Attach(MenuEntry::SignIn, openSignIn);
    menu.Attach(MenuEntry::Skin, [] { MenuWindow::Open<GUI_SkinPanel>(); });
    menu.Attach(MenuEntry::Activity, openActivity);
    TaskManager::Instance().Changed.Add([&menu] { showRedDots(menu); }, hub.resource.get());
    SignInManager::Instance().Changed.Add([&menu] { showRedDots(menu); }, hub.resource.get());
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
    LevelDateManger::Instance().Run(Clock::get().realDelta());
}

void Progression::Connect()
{
    LocalizationManager::Switched = [] { TaskManager::Instance().ChangeTaskConfig(); };
    TaskDeedDone = [](TaskType type, int64_t count) { TaskManager::Instance().UpdateTask(type, count); };

    GUI_CompoundPanel::Built.Add(attachToMenu);
    GUI_CompoundPanel::Entered.Add([](GUI_CompoundPanel& hub) {
        TaskManager::Instance().StartCounting();
        showRedDots(hub.Menu());
    });
}
