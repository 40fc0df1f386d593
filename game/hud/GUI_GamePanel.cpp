/*
 * Takes a battle from its entry to its result and passes news between the battle and the parts of
 * the screen. A stage guides it: Run turns Entering into Running on the first live tick, EndGame
 * goes to ReliveOffered and from there either ReliveGame goes back to Running or GameOver closes
 * with Over. What the battle reports goes to one part by name or to the whole list through Tell.
 * ReSetGame puts the shared state back, so the same screen and parts serve one battle after
 * another.
 */
#include "game/hud/GUI_GamePanel.h"

#include "game/app/ModeChoice.h"
#include "game/app/core/GameAudio.h"
#include "game/app/core/Utils.h"
#include "game/app/host/SDKManager.h"
#include "game/app/host/SdkType.h"
#include "game/app/panels/ABUIManagerDepend.h"
#include "game/app/panels/LocalizationManager.h"
#include "game/battle/ModeLogicManager.h"
#include "game/data/PlayerDate.h"
#include "game/data/TutorialProgress.h"
#include "game/data/levels/BattleRecord.h"
#include "game/hud/BattlePanels.h"
#include "game/hud/bars/BossBar.h"
#include "game/hud/bars/CoinCounter.h"
#include "game/hud/bars/TimeBar.h"
#include "game/hud/bars/TopBar.h"
#include "game/hud/bars/WaveBar.h"
#include "game/hud/chatter/Chatter.h"
#include "game/hud/chatter/GameChatManager.h"
#include "game/hud/coach/CameraMove.h"
#include "game/hud/coach/RecruitPointers.h"
#include "game/hud/coach/StanceHints.h"
#include "game/hud/controls/PauseButton.h"
#include "game/hud/controls/SpeedButton.h"
#include "game/hud/controls/Stances.h"
#include "game/hud/dormant/EntryStrip.h"
#include "game/hud/dormant/FlyBox.h"
#include "game/hud/endless/EndlessScreen.h"
#include "game/hud/goals/Challenge.h"
#include "game/hud/luck/Dice.h"
#include "game/hud/luck/LuckPanel.h"
#include "game/hud/news/Banners.h"
#include "game/hud/news/FlyTexts.h"
#include "game/hud/news/MessageInfoManagr.h"
#include "game/hud/news/NewEnemyTip.h"
#include "game/hud/recruit/NewUnitBubbles.h"
#include "game/hud/recruit/RecruitBar.h"
#include "game/hud/reward/RewardScreen.h"
#include "game/hud/videos/Expedite.h"
#include "game/hud/videos/SuperSoldiers.h"
#include "game/modes/endless/ModeLogic_endless.h"
#include "game/modes/reward/ModeLogic_Reward.h"
#include "game/ui/MiddleScrollRect.h"
#include "game/ui/dialogs/SuperSoldierPrompt.h"
#include "game/ui/display/GreySetManager.h"
#include "game/ui/hints/GUI_HintPanel.h"

static const char* const ownName = "GUI_GamePanel";

// Making a part enters it in the panel's list, so the order of these members is also the order in
// which Tell reaches them. A part that takes another one, as superSoldiers takes speed and camera
// takes hints, has to stand below it.
struct GUI_GamePanel::Parts
{
    explicit Parts(GUI_GamePanel& panel) : panel(panel) {}

    GUI_GamePanel& panel;

    TopBar top{panel};
    CoinCounter coins{panel};
    BossBar boss{panel};
    WaveBar waves{panel};
    TimeBar time{panel};
    EntryStrip strip{panel};
    Challenge goal{panel};

    Stances stances{panel};
    SpeedButton speed{panel};
    PauseButton pause{panel};
    RecruitBar recruits{panel};
    NewUnitBubbles newUnits{panel};
    Dice dice{panel};
    LuckPanel luck{panel};

    SuperSoldiers superSoldiers{panel, speed};
    Expedite expedite{panel};
    FlyBox flyBox{panel};

    StanceHints hints{panel};
    RecruitPointers pointers{panel};
    CameraMove camera{panel, hints};

    Banners banners{panel};
    FlyTexts texts{panel};
    NewEnemyTip newEnemy{panel};
    MessageInfoManagr messages{panel};
    Chatter chatter{panel};

    EndlessScreen endless{panel};
    RewardScreen reward{panel};
};

GUI_GamePanel::GUI_GamePanel() = default;

// Defined here and not in the header, because the unique_ptr needs the full Parts to delete it.
GUI_GamePanel::~GUI_GamePanel()
{
    // Init gave the manager a plain pointer to this screen, which would dangle without this.
    ModeLogicManager::Instance().SetView(nullptr);
}

void GUI_GamePanel::Connect()
{
    // When time goes on, the faster pace has to be set again if the player had it on. The hook may
    // run with no screen or a hidden one, so both are checked before the speed button is asked.
    Utils::TimeGoesOn = [] {
        if (const auto* panel = Get();
            panel && panel->resource->isActiveSelf() && panel->parts->speed.mCurSpeedUp())
            Clock::get().setScale(SpeedButton::mAddSpeed);
    };
    SDKManager::SetAdHandlers(SdkType::CreateSuperArmy, SuperSoldierPrompt::offer.Handlers([] {
        Get()->parts->superSoldiers.ADSSucceed();
    }));
}

void GUI_GamePanel::SetPanels(BattlePanels& others)
{
    panels = &others;
}

GUI_GamePanel* GUI_GamePanel::Get()
{
    return ABUIManagerDepend::Instance().GetUI<GUI_GamePanel>(ownName);
}

void GUI_GamePanel::Init()
{
    // The constructors of the parts run before this assignment is done, so they can't reach each
    // other through parts yet; what they need is handed to them in Parts.
    parts = std::make_unique<Parts>(*this);
    ModeLogicManager::Instance().SetView(this);
}

void GUI_GamePanel::OnEnter(const Paras& paras)
{
    // Clears the last battle before the base class enters. The flag for the level's hint is
    // cleared here and not in ReSetGame, which also serves a restart.
    ReSetGame();
    isLevelNamed = false;
    resource->get("LevelInfo").setActive(false);
    UIBase::OnEnter(paras);
}

void GUI_GamePanel::ReSetGame()
{
    // Both clocks go back to 0, or IsNow would compare the new battle's moments with the old
    // battle's time.
    mGameTime = clockBefore = clockNow = 0;
    record = {};
    // Makes the next live tick call Begin.
    stage = Stage::Entering;
    mIsShowRelivePanel = false;
    Tell(&HudPart::ReSetGame);
    // Comes after the parts have reset themselves, so that they show their controls in the new
    // state.
    ShowStateImg(true);
}

void GUI_GamePanel::ReliveGame()
{
    // Goes straight to Running, so Begin isn't called again. mGameTime keeps counting from where
    // it was, and mIsShowRelivePanel stays set, so the next defeat is final.
    stage = Stage::Running;
    record.mIsReliveEvent = true;
    if (IsNormalMode())
        parts->recruits.ReliveGame();
    ShowStateImg(true);
}

void GUI_GamePanel::Pause()
{
    ShowStateImg(false);
    panels->Pause();
}

void GUI_GamePanel::PlayCoinFly(const std::string& coinCount, vec3 startPos, std::function<void()> then)
{
    parts->coins.PlayCoinFly(coinCount, startPos, std::move(then));
}

void GUI_GamePanel::ShowLevelInfo()
{
    Object& sheet = resource->get("LevelInfo");
    sheet.setActive(!sheet.isActiveSelf());
}

void GUI_GamePanel::Begin()
{
    stage = Stage::Running;
    MiddleScrollRect::Change(true);
    // The exchange is reached in normal mode only and answers with the old value: false on the
    // first start, which shows the hint, and true on a restart, which leaves here.
    if (!IsNormalMode() || std::exchange(isLevelNamed, true))
        return;
    const bool isLimited = Level().TimeLimit() > 0;
    const std::string number = std::to_string(Level().number);
    GUI_HintPanel::Open().ShowHint(localText(isLimited ? "level-limited" : "level-start", {number}),
                                   HintAnimType::eLevelStart);
}

void GUI_GamePanel::Run(float SecTime)
{
    // Parts get Run with a live battle only, so they may use LiveBattle there without a check.
    // Without one they get Paused if the stage is Running, and nothing while entering, during an
    // offer or after the end. The stage is asked first, so the mode is looked at only once a
    // battle has begun.
    if (!LiveBattle()) {
        if (stage == Stage::Running && ModeLogicManager::Instance().mCurMode()->IsEnd)
            Tell(&HudPart::Paused, SecTime);
        return;
    }
    if (stage == Stage::Entering)
        Begin();
    // The warm-up of the reward mode doesn't count as playing time.
    if (!parts->reward.IsWarmingUp())
        mGameTime += SecTime;
    // Keeps the last tick's time as the open lower end for IsNow. With ticks at 2.98 and 3.01 the
    // moment 3 is met once, since the next tick starts from 3.01. This has to be done before the
    // parts run and ask.
    clockBefore = std::exchange(clockNow, LiveBattle()->clock.now);
    Tell(&HudPart::Run, SecTime);
}

ModeLogicBase* GUI_GamePanel::LiveBattle() const
{
    const ModeLogicManager& battles = ModeLogicManager::Instance();
    // isGaming is asked first, so the mode isn't touched without a game. IsEnd has to be set as
    // well for the battle to count as live, and Run asks for the same flag before it tells Paused.
    return battles.isGaming() && battles.mCurMode()->IsEnd ? battles.mCurMode() : nullptr;
}

const BattleLevel& GUI_GamePanel::Level()
{
    // Reads through the current mode, so there must be one; Mode can be asked earlier.
    return ModeLogicManager::Instance().mCurMode()->level;
}

ModeType GUI_GamePanel::Mode()
{
    return ModeChoice::CurModeType;
}

void GUI_GamePanel::ShowStateImg(bool isShow)
{
    Tell(&HudPart::ShowStateImg, isShow);
}

// --- from the battle

void GUI_GamePanel::StartFlyTxt(vec3 startPos, float num, FlyTxtType type)
{
    parts->texts.StartFlyTxt(startPos, num, type);
}

void GUI_GamePanel::StartFlyTxt1(vec3 startPos, const std::string& text, Colour color)
{
    parts->texts.StartFlyTxt1(startPos, text, color);
}

void GUI_GamePanel::UpdateTxt_GoldCount(int gold, bool isPlayAnim)
{
    // Refresh carries no amount, so the top bar is given the gold directly before the other parts
    // hear of the change.
    parts->top.UpdateTxt_GoldCount(gold, isPlayAnim);
    Tell(&HudPart::Refresh);
}

void GUI_GamePanel::UpdateTxt_HeroCount()
{
    Tell(&HudPart::Refresh);
}

void GUI_GamePanel::UpdateGameIconArmyCount(int army1, int army2, int army3)
{
    parts->luck.UpdateGameIconArmyCount(army1, army2, army3);
}

void GUI_GamePanel::StartSoundChat(Fighter& speaker)
{
    // Fighters keep quiet while the battle is paused or decided; RunsAway has no such condition.
    if (LiveBattle())
        GameChatManager::Instance().StartSoundChat(speaker);
}

void GUI_GamePanel::RunsAway(Fighter& fighter)
{
    GameChatManager::Instance().StartSoloChat(fighter, SoloChatType::RunAway);
}

void GUI_GamePanel::CloseChat()
{
    GameChatManager::Instance().CloseChat();
}

void GUI_GamePanel::EnemyConvenes()
{
    parts->messages.Convene();
}

void GUI_GamePanel::ShowHint(GameHint gameHint)
{
    // The endless mode has banners of its own.
    if (Mode() != ModeType::endlessType)
        parts->banners.ShowHint(gameHint);
}

void GUI_GamePanel::CloseRaidHint()
{
    parts->banners.CloseRaidHint();
}

void GUI_GamePanel::ShowNewTipsMonster(int id)
{
    parts->newEnemy.ShowNewTipsMonster(id);
}

void GUI_GamePanel::LoadProgress(int index)
{
    parts->waves.LoadProgress(index);
}

void GUI_GamePanel::InitBossHp(const char* name, int everyHp, float maxHp)
{
    parts->boss.InitBossHp(name, everyHp, maxHp);
}

void GUI_GamePanel::UpdateBossHpShow(float num)
{
    parts->boss.UpdateBossHpShow(num);
}

// --- the end

void GUI_GamePanel::WithdrawOffers()
{
    GUI_HintPanel::Open().HideShowBuffAdPushPanel();
}

void GUI_GamePanel::Decided()
{
    WithdrawOffers();
    Tell(&HudPart::Decided);
}

void GUI_GamePanel::HideControls()
{
    ShowStateImg(false);
}

void GUI_GamePanel::EndGame(bool isSucceed)
{
    // Once the result is out, further reports of an end are ignored, so nothing is counted twice.
    if (stage == Stage::Over)
        return;
    ShowStateImg(false);
    stage = Stage::ReliveOffered;
    // A victory doesn't touch the flag. The first defeat finds false and may lead to an offer; the
    // second finds true and ends the battle. In the same way, another EndGame(false) after an
    // offer that wasn't taken up leads to GameOver.
    const bool wasOffered = isSucceed || std::exchange(mIsShowRelivePanel, true);
    // The order matters: OfferRelive is called only if the battle was lost, no offer was made
    // before and the mode isn't the reward mode. If it returns true, the stage stays at
    // ReliveOffered until ReliveGame or the next EndGame.
    if (wasOffered || Mode() == ModeType::rewardType || !panels->OfferRelive())
        GameOver(isSucceed);
}

void GUI_GamePanel::GameOver(bool isSucceed)
{
    stage = Stage::Over;
    // Read once at the start, so that the counting and the choice of the result below go by the
    // same answer.
    const bool isLesson = TutorialProgress::isFirstBattle();
    ModeLogic_endless* const run = ModeLogic_endless::Current();
    if (run)
        run->Settle();
    else if (const ModeLogic_Reward* const range = ModeLogic_Reward::Current())
        range->Settle(int(mGameTime));
    else if (!isLesson)
        BattleRecord::Count(isSucceed, int(mGameTime));
    // Grows in every mode and after the first battle too, in whole seconds: 125.8 adds 125.
    PlayerDate::ChangePlayGameTotalTime(int(mGameTime));

    ModeLogicManager::Instance().EndGame();
    GreySetManager::Instance().SetIsGreyScreen(false);
    // An endless run was settled above and is not announced as won or lost.
    if (!run)
        Announce(isSucceed);
    // The hook takes the place of the usual result after the first battle.
    if (isLesson)
        FirstBattleEnded(isSucceed, int(mGameTime));
    else
        panels->ShowResult(isSucceed, int(mGameTime));
}

void GUI_GamePanel::Announce(bool isSucceed)
{
    // The range has a prize for everybody.
    if (isSucceed || !IsNormalMode())
        GameAudio::PlayAudio("soure_shengli");
    if (isSucceed)
        return;
    GameAudio::PlayAudio("soure_shibai");
    GameAudio::PlayAudio("sound_yeye");
    SDKManager::ServiceLevelEvent("Process_1_FailGames", std::to_string(Level().number));
    SDKManager::ServiceEvent("FailGames");
}

// Static, so it uses no member of the screen after closing it.
void GUI_GamePanel::Leave()
{
    ABUIManagerDepend::Instance().CloseUI(ownName, true);
    ModeLogicManager::Instance().ExitGame();
}
