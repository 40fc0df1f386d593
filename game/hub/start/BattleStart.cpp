/*
 * Carries the player from a tap on the hub to a running battle. The plain road checks that a start
 * is possible and the stamina suffices, holds the hub while the counter drops, and then covers the
 * screen. StartBoosted joins at the cover and takes no stamina. The change of scene and the
 * opening of the battle are steps guarded by Try. The static spentVit links both halves: SpendVit
 * fills it, and GoHome empties it to give the price back after a failure.
 */
#include "game/hub/start/BattleStart.h"

#include "engine/gui/text/Text.h"
#include "game/app/HubDoor.h"
#include "game/app/ModeChoice.h"
#include "game/app/core/CoroutineHelper.h"
#include "game/app/core/GameAudio.h"
#include "game/app/host/Analyze.h"
#include "game/app/host/SDKManager.h"
#include "game/app/panels/ABManagerDepend.h"
#include "game/app/panels/ABUIManagerDepend.h"
#include "game/app/panels/LocalizationManager.h"
#include "game/battle/ModeLogicManager.h"
#include "game/battle/camera/CameraAnimatior.h"
#include "game/battle/field/SceneModeManager.h"
#include "game/data/PlayerDate.h"
#include "game/data/endless/EndlessTickets.h"
#include "game/data/levels/LevelIncreNumManager.h"
#include "game/data/stamina/VitManager.h"
#include "game/hub/GUI_CompoundPanel.h"
#include "game/hub/HubCounters.h"
#include "game/hub/start/UI_NoEnoughVits.h"
#include "game/hud/GUI_GamePanel.h"
#include "game/hud/endless/EndlessScreen.h"
#include "game/merge/MergePages.h"
#include "game/modes/reward/ModeLogic_Reward.h"
#include "game/result/GUI_InterimPanel.h"
#include "game/ui/MiddleScrollRect.h"
#include "game/ui/dialogs/HubWindows.h"
#include "game/ui/display/FpsManager.h"
#include "game/ui/hints/GUI_HintPanel.h"

// After the tap: the counter shows what is left, the hub goes, the stamina is gone.
static constexpr float showVitAfter = 0.35f;
static constexpr float leaveAfter = 0.6f;
// This must stay later than leaveAfter. StartInterimAnim clears spentVit at 0.6 seconds and
// SpendVit fills it at 0.7; the other way round, the price would be forgotten and GoHome would
// give nothing back.
static constexpr float spendAfter = 0.7f;

static constexpr int ticksToClose = 2;

BattleStart::BattleStart(GUI_CompoundPanel& hub, UI_NoEnoughVits& vits)
    : hub(hub), vits(vits), StartEffect(hub.resource->get("Root_Bottom/Buttom/Btn_startGame/eff_tili"))
{
    const std::string price = std::to_string(VitManager::reduce);
    hub.resource->get<Text>("Root_Bottom/Buttom/Btn_startGame/Cost/Price").setText(price);
    StartEffect.get<Text>("Spent").setText("-" + price);
    hub.OnButton("Root_Bottom/Buttom/Btn_startGame", [this] {
        PlayerDate::mCurGameType = StartKind::Plain;
        OnClickStartBtn();
    });
    hub.OnButton("Root_Bottom/Buttom/Btn_NewNomalGame", [this] { OnClickStartBtn(); });
}

// A battle loads its bundles as it needs them, and half a battle is none.
static void CheckFiles()
{
    const ABManagerDepend& bundles = ABManagerDepend::Instance();
    bundles.Check(bundles.Indispensable());
}

bool BattleStart::CanStart() const
{
    // These checks come before the files are looked at, so the hint about damaged files appears
    // only when nothing else stands in the way.
    if (!hub.IsOpen() || isUnderWay || ModeChoice::CurModeType == ModeType::newNomalType)
        return false;

    if (log::guarded("battle", CheckFiles))
        return true;
    GUI_HintPanel::Open().ShowHint(localText("files-damaged"), HintAnimType::eNetWorkTips);
    return false;
}

void BattleStart::OnClickStartBtn()
{
    if (!CanStart())
        return;
    const int vit = VitManager::Instance().CurrentPlayerVit();
    if (vit < VitManager::reduce)
        return vits.ShowShortage();

    StartEffect.setActive(true);
    if (const GUI_GamePanel* screen = GUI_GamePanel::Get();
        screen && screen->Part<EndlessScreen>().WasEndless())
        SDKManager::ServiceEvent("Button_1_Common_Play");
    // The counter runs ahead of the stored stamina, so it works from the value read at the tap.
    // With 12 stamina and a price of 5 it would show 7 after 0.35 seconds, while VitManager still
    // holds 12 until SpendVit runs.
    CoroutineHelper::DelayRunByTime(
        showVitAfter, [this, vit] { hub.Counters().ShowVit(vit - VitManager::reduce); }, this);
    HoldHub([this] { StartNowGame(); });
    CoroutineHelper::DelayRunByTime(
        spendAfter, [this] { SpendVit(); }, this);
}

void BattleStart::HoldHub(std::function<void()> then)
{
    // Until the timer fires, this makes CanStart refuse a second tap, which would otherwise be
    // charged as well.
    isUnderWay = true;
    const auto release = [this, then = std::move(then)] {
        isUnderWay = false;
        then();
    };
    CoroutineHelper::DelayRunByTime(leaveAfter, release, this);
}

void BattleStart::SpendVit()
{
    VitManager& stamina = VitManager::Instance();
    // The stamina is read anew, since it may have changed since the tap, and the result is kept
    // from falling below zero.
    const int left = std::max(stamina.CurrentPlayerVit() - VitManager::reduce, 0);
    stamina.SetCurrentVit(left);
    Settings::get().set("accumulateVit", VitManager::reduce);
    spentVit = VitManager::reduce;
    // What is left doesn't pay for another battle.
    if (left < VitManager::reduce)
        SDKManager::ServiceEvent("Vit_Power");
    StartEffect.setActive(false);
}

void BattleStart::StartNowGame()
{
    LevelIncreNumManager::Instance().SetLevelPercent();
    if (PlayerDate::isEventValueFirstClickStartGame) {
        PlayerDate::SaveEventValueFirstClickStartGame();
        SDKManager::ServiceEvent("FirstClickStartGame");
        Analyze::Instance().adsEvent_1("category", "new_user_main", "sub_category", "stage_start");
    }
    PlayerDate::EventValue_StartGame();
    // StartBoosted sets this on the shared manager, so a plain start has to clear it or it could
    // inherit the boost.
    ModeLogicManager::Instance().IsGoballistic = false;
    StartInterimAnim();
    PlayerDate::EventValueFirstDayPlayTenGame();
    SDKManager::ServiceEvent("Start");
}

void BattleStart::StartBoosted()
{
    // The player may have tapped Start while his video was loading. That start has cost nothing yet.
    CoroutineHelper::Stop(*this);
    // The stopped timers would have cleared the flag and hidden the effect, so both are done by
    // hand here. Otherwise CanStart would go on refusing.
    isUnderWay = false;
    StartEffect.setActive(false);

    PlayerDate::mCurGameType = StartKind::Super;
    ModeLogicManager::Instance().IsGoballistic = true;
    StartInterimAnim();
}

void BattleStart::StartInterimAnim(std::function<void()> covered)
{
    // A price from an earlier battle must not be given back for this one. After a boosted start it
    // stays zero.
    spentVit = 0;
    PlayerDate::isGameSucceed = false;
    PlayerDate::mCurFailedGameState = false;
    if (GUI_CompoundPanel::Get()->IsOpen()) {
        HubWindows::HubTaken();
        ABUIManagerDepend::Instance().CloseUI("GUI_CompoundPanel", true);
    }
    const auto Covered = [covered = std::move(covered)] {
        if (covered)
            covered();
        CameraAnimatior::Instance()->IntiCameraPoint();
    };
    // The files are checked again because this road is also open to callers that haven't asked
    // CanStart.
    const auto ChangeScene = [] {
        Try([] {
            CheckFiles();
            SceneModeManager::Instance().ChangeGameScene(
                SceneModeManager::GetSceneId(PlayerDate::mPlayLevel));
        });
    };
    const auto Start = [] {
        // Unless he is home again already.
        if (!GUI_CompoundPanel::Get()->IsOpen())
            StartGame();
    };
    GUI_InterimPanel::Cover({Covered, ChangeScene, Start});
}

// A step that fails, by an exception such as the one in OpenBattle, sends the player home instead
// of leaving him behind the cover.
void BattleStart::Try(const std::function<void()>& step)
{
    if (!log::guarded("battle", step))
        GoHome();
}

void BattleStart::GoHome()
{
    VitManager& stamina = VitManager::Instance();
    // The exchange empties spentVit, so a second failure pays nothing more. With 7 stamina left
    // and 5 spent, the first call restores 12 and the next adds 0.
    stamina.SetCurrentVit(stamina.CurrentPlayerVit() + std::exchange(spentVit, 0));
    if (ModeChoice::CurModeType == ModeType::endlessType)
        EndlessTickets::TakeBackRun();

    // However little of the battle there is.
    log::guarded("battle", GUI_GamePanel::Leave);
    // A hub that is only now closing has to be closed first.
    CoroutineHelper::DelayRunByFrame(ticksToClose, [] {
        HubDoor::Instance().Return({.outcome = BattleOutcome::GivenUp});
        GUI_HintPanel::Open().ShowHint(localText("files-damaged"), HintAnimType::eNetWorkTips);
    });
}

void BattleStart::StartGame()
{
    // The mode is read once and handed on, so a delayed Begin starts the same mode that OpenBattle
    // prepared.
    const ModeType mode = ModeChoice::CurModeType;
    Try([mode] { OpenBattle(mode); });
}

void BattleStart::OpenBattle(ModeType mode)
{
    SDKManager::ServiceLevelEvent("StartFight", std::to_string(PlayerDate::mPlayLevel));
    GameAudio::PlayMusic(mode == ModeType::rewardType ? "bg_gameaward" : "bg_fight");
    MiddleScrollRect::Change(false);
    // The battle tells its screen about itself from its first moment on.
    const auto* const screen = ABUIManagerDepend::Instance().OpenUI<GUI_GamePanel>("GUI_GamePanel", false);
    if (!screen)
        throw std::runtime_error("there is no screen for it");
    // The delayed Begin runs after the Try around OpenBattle has returned, so it needs a Try of
    // its own. The timer belongs to the screen and not to the hub, which is gone by then.
    if (mode == ModeType::rewardType)
        CoroutineHelper::DelayRunByTime(
            ModeLogic_Reward::startsAfter, [mode] { Try([mode] { Begin(mode); }); }, screen);
    else
        Begin(mode);
    GUI_CompoundPanel::Get()->Board().SelectItemReback();
    FpsManager::Instance()->SetFpsCanTest();
    PlayerDate::EndLessContinueGame(mode == ModeType::endlessType);
}

void BattleStart::Begin(ModeType mode)
{
    ModeLogicManager::Instance().StartGame(mode);
    // The player may have asked to leave before there was a battle to pause, so the pause is made
    // up for once it has started.
    if (GUI_HintPanel::IsExitAsked())
        ModeLogicManager::Instance().PauseGame(ModeLogicManager::Pause::ExitDialog);
}
