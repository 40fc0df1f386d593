/*
 * Shows how a battle has ended and leads out of it, to the hub or into the next battle. Open gets
 * the panel and Begin picks one of four layouts, which fills the panel and is then driven by Run.
 * The panel does what the layouts share: reports, background, flying coins and leaving. EndBack
 * and StartNextBattle are the two ways out, and the flag isEnd lets only the first of them through
 * until Begin resets it.
 */
#include "game/result/GUI_EndPanel.h"

#include "engine/anim/Animator.h"
#include "engine/gui/Image.h"
#include "game/app/HubDoor.h"
#include "game/app/core/CoroutineHelper.h"
#include "game/app/host/SDKManager.h"
#include "game/app/panels/ABUIManagerDepend.h"
#include "game/battle/PanelBlurEffect.h"
#include "game/data/PlayerDate.h"
#include "game/data/levels/BattleLevel.h"
#include "game/hud/GUI_GamePanel.h"
#include "game/result/layouts/AwardLayout.h"
#include "game/result/layouts/EndlessLayout.h"
#include "game/result/layouts/LossLayout.h"
#include "game/result/layouts/WinLayout.h"
#include "game/ui/dialogs/EndlessReminder.h"
#include "game/ui/display/FpsManager.h"
#include "game/ui/hints/GUI_HintPanel.h"

static const char* const ownName = "GUI_EndPanel";
static constexpr float coinsFlyFor = 1.2f;

// One more kind of result is a member here and a line in For.
struct GUI_EndPanel::Layouts
{
    explicit Layouts(GUI_EndPanel& panel) : win(panel), loss(panel), endless(panel), award(panel) {}

    // The mode is asked before the result: endless and reward battles keep their own layout
    // whether won or lost.
    ResultLayout& For(const BattleResult& result)
    {
        if (GUI_GamePanel::Mode() == ModeType::endlessType)
            return endless;
        if (GUI_GamePanel::Mode() == ModeType::rewardType)
            return award;
        if (result.isSucceed)
            return win;
        return loss;
    }

    WinLayout win;
    LossLayout loss;
    EndlessLayout endless;
    AwardLayout award;
};

GUI_EndPanel::GUI_EndPanel() : coins(PlayerDate::mPlayLevel) {}
GUI_EndPanel::~GUI_EndPanel() = default;

void GUI_EndPanel::Connect()
{
    // The reminder can outlive the result, so the panel is looked up anew each time, and nothing
    // happens if it is gone.
    EndlessReminder::DeclinedOverResult = [] {
        if (const auto* const panel = ABUIManagerDepend::Instance().GetUI<GUI_EndPanel>(ownName))
            panel->layout->Claim();
    };
}

void GUI_EndPanel::Open(const BattleResult& result)
{
    if (auto* const panel = ABUIManagerDepend::Instance().OpenUI<GUI_EndPanel>(ownName, true))
        panel->Begin(result);
}

void GUI_EndPanel::Init()
{
    // Begin keeps a pointer to one of these, so they must exist before it and live as long as the
    // panel does.
    layouts = std::make_unique<Layouts>(*this);
}

void GUI_EndPanel::Begin(const BattleResult& ended)
{
    result = ended;
    // Opens both ways out again, in case the panel has already served an earlier battle.
    isEnd = false;
    layout = &layouts->For(result);
    PlayerDate::mCurFailedGameState = !result.isSucceed;
    result.ReportToTasks();
    SDKManager::ServiceEvent("Enter_EndPanel");

    Clock::get().setScale(1);
    GUI_HintPanel::Open().HideShowBuffAdPushPanel();
    resource->toFront();
    Image& EndPanelBG = resource->get<Image>("EndBG");
    // Clears away what an earlier result has left on. Only the background stays, so this must come
    // before the layout begins.
    for (size_t i = 0; i < resource->childCount(); ++i)
        resource->child(i).setActive(&resource->child(i) == &EndPanelBG.object());
    Animator& mAnimPanel = *resource->component<Animator>();
    mAnimPanel.rebind();
    mAnimPanel.play(layout->Clip());

    layout->Begin(result);
    PanelBlurEffect::RenderChange(EndPanelBG, GUI_GamePanel::Level().number);
}

void GUI_EndPanel::Run(float SecTime)
{
    layout->Run(SecTime);
}

int GUI_EndPanel::mEndBaseCoinCount() const
{
    return coins.mEndBaseCoinCount(PlayerDate::mPlayLevel, result.mGameTime, result.isSucceed);
}

void GUI_EndPanel::FlyCoinsThen(int64_t count, vec3 from, std::function<void()> leave)
{
    // With no coins there is no flight to wait for, so the panel leaves at once. Otherwise leave
    // runs 1.2 seconds later, while the coins fly.
    if (count == 0)
        return leave();
    CoroutineHelper::DelayRunByTime(coinsFlyFor, std::move(leave), this);
    GUI_GamePanel::Get()->PlayCoinFly(std::to_string(count), from);
}

void GUI_EndPanel::EndBack(int64_t unseenCoins)
{
    if (std::exchange(isEnd, true))
        return;
    // Only the numbered levels move the player on, or send him to get stronger.
    const BattleOutcome ofLevel = result.isSucceed ? BattleOutcome::Won : BattleOutcome::Lost;
    // A won endless or reward battle goes back as GivenUp, too.
    const HubReturn way{.outcome = GUI_GamePanel::IsNormalMode() ? ofLevel : BattleOutcome::GivenUp,
                        .coins = std::to_string(unseenCoins)};
    LeaveBattle();
    // The lambda holds a copy of way and nothing of the panel, because it runs as the panel
    // closes.
    ABUIManagerDepend::Instance().CloseUI(ownName, false, [way] { HubDoor::Instance().Return(way); });
}

void GUI_EndPanel::StartNextBattle()
{
    if (std::exchange(isEnd, true))
        return;
    PlayerDate::mCurGameType = StartKind::Plain;
    // Nothing of the panel is captured: LeaveBattle is static, and the panel is closed by its
    // name.
    HubDoor::Instance().StartInterimAnim([] {
        LeaveBattle();
        ABUIManagerDepend::Instance().CloseUI(ownName, true);
    });
}

void GUI_EndPanel::LeaveBattle()
{
    FpsManager::Instance()->StopFPSTest();
    GUI_GamePanel::Leave();
    // The mode is read after Leave and so has to outlast it. Only a reward battle changes the
    // award type.
    if (GUI_GamePanel::Mode() == ModeType::rewardType)
        PlayerDate::ChangeCurModeAwardType();
}
