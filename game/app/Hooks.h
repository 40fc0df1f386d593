#pragma once

#include <string>

#include "game/app/Hook.h"
#include "game/app/TaskType.h"

// What the shell, the player's data and the shared controls need of the rest of the game. Each subsystem
// fills its group when the game starts; a test fills what it looks at.
struct Hooks
{
    static Hooks& get();

    struct Battle
    {
        // ModeLogicManager
        Hook<void()> Init;
        Hook<void(float)> Update;
        // A battle is under way and not paused.
        Hook<bool()> isGaming;
        // For the question whether to leave the game; other pauses stay.
        Hook<void()> PauseGame;
        Hook<void()> ResumeGame;

        // SceneModeManager
        Hook<void(int)> ChangeHallScene;
        Hook<int(int)> GetSceneId;
        Hook<int()> GetCurShowSceneID;
    } battle;

    struct Hud
    {
        // GUI_GamePanel
        // The video for them was watched.
        Hook<void()> CreateSuperArmy;
        Hook<bool()> mCurSpeedUp;
        Hook<float()> mAddSpeed = [] { return 1.5f; };
    } hud;

    struct Result
    {
        Hook<void()> OnClickNormalBtn;
    } result;

    struct Merge
    {
        // The board is fully open.
        Hook<bool()> CompositeIsShow;
        // A battle's offer was taken that the shop counts as a video.
        Hook<void()> CountAd;

        Hook<void(const std::string&)> UpdateCompositePanelCoins;
    } merge;

    struct Hub
    {
        // GUI_CompoundPanel
        // For the first time, when the game starts.
        Hook<void()> Open;
        // The scenery changes from the left to the endless mode, from the right to another one.
        Hook<void(bool)> PlayQieHuanEff;
        Hook<void()> ShowHideExpress;
        Hook<void()> ChangeBoxPropUpdateOpenState;
        Hook<void()> ShowVitIcon;
        // The endless mode opens after this level; never, as long as there is none.
        Hook<int()> EndlessLimitLevelMin = [] { return std::numeric_limits<int>::max(); };
        // Root_shop stands at full scale.
        Hook<bool()> IsShopOpen;
        // The recycle bin shakes: "RecycleBinAinm_1".
        Hook<void()> PlayTrashAnim;
        // The top bar shows that a ticket was spent, and how many are left.
        Hook<void()> ShowTicketUse;
        // False while an endless battle starts, so that the hub's buttons wait.
        Hook<void(bool)> SetIsEndlessGame;
        // Coins from a gift code; the text is their amount.
        Hook<void(const std::string&)> CDKEYCallBackQuelt;
        Hook<void(const std::string&)> Failure;
    } hub;

    struct Tasks
    {
        Hook<void()> Init;
        Hook<void()> Update;
        Hook<void()> ChangeTaskConfig;
        // Something has happened that a daily task may count, so many times.
        Hook<void(TaskType, int64_t)> UpdateTask;
    } tasks;

    struct Tutorial
    {
        // The profile is read; it holds that step.
        Hook<void(int)> Init;
        Hook<bool()> isTutorial;
        // 8 once everything was taught.
        Hook<int()> mCurtTutorialStep = [] { return 8; };
        // The player is being led through his first battle.
        bool isFirstBattle() const { return isTutorial() && mCurtTutorialStep() < 6; }
        Hook<void(bool)> ShowTutorial;
    } tutorial;

    struct Hints
    {
        // GUI_HintPanel, opened when needed
        Hook<void(const std::string&)> ShowNetWorkTips;
        Hook<void()> ShowExitGamePanel;
        // GUI_QuitPanel: the player has to start the game again.
        Hook<void()> ShowQuitPanel;
    } hints;
};
