/*
 * Shows the week of SignInManager in seven cells and turns clicks into claims. Today's gift is
 * claimed directly, a missed one only after its video succeeded. Either way the manager stores the
 * claim first and tells Changed, which redraws the cells; then Give pays and closes the window
 * after a short wait. The panel keeps no claim state of its own, but asks the manager each time.
 */
#include "game/progression/signin/GUI_SignInPanel.h"

#include "engine/gui/controls/Button.h"
#include "engine/gui/text/Text.h"
#include "game/app/core/CoroutineHelper.h"
#include "game/app/host/Analyze.h"
#include "game/app/host/SdkType.h"
#include "game/hub/GUI_CompoundPanel.h"
#include "game/hub/HubTabs.h"
#include "game/progression/rewards.h"

static constexpr float secondsAfterClaim = 0.8f;

static SignInManager& week()
{
    return SignInManager::Instance();
}

static VideoOffer videoFor(const SignInInfo& slot)
{
    // The count is copied into num, so the offer doesn't depend on the slot later.
    return {.main = "sign_in",
            .sub = "re_sign_reward",
            .type = "coin",
            .name = "1",
            .idKey = "re_sign_reward_Synchronised_time",
            .num = [count = slot.Count] { return std::to_string(count); }};
}

void GUI_SignInPanel::Init()
{
    const Object& cells = resource->get("BG/SignInList");
    for (int id = 0; id < SignInManager::mMaxEverySignInCount; ++id) {
        // A cell's place is the id of its day, so the cells must stand in the order of the week.
        Object& cell = cells.child(size_t(id));
        signInList.emplace_back(cell);
        cell.get<Button>("").onClick([this, id] { OnClickSignIn(id); });
    }
    OnButton("BG/Btn_SignIn", [this] { OnClickSignInBtn(); });
    OnButton("BG/Btn_Close", [this] { OnClickExitBtn(); });

    // A hidden window skips the redraw, since OnEnter makes up for it.
    week().Changed.Add(
        [this] {
            if (resource->isActive())
                InitSignInItemInfo();
        },
        resource.get());
}

void GUI_SignInPanel::OnEnter(const Paras& paras)
{
    MenuWindow::OnEnter(paras);
    InitSignInItemInfo();
    for (int id = 0; id < int(signInList.size()); ++id)
        if (week().BtnState(id) == SignInState::Missed)
            videoFor(week().Slot(id)).Expose();
}

void GUI_SignInPanel::OnExit(const Paras& paras)
{
    MenuWindow::OnExit(paras);
    // A close that Give has put off must not hit the window once it is opened again.
    CoroutineHelper::Stop(*this);
}

void GUI_SignInPanel::InitSignInItemInfo()
{
    for (int id = 0; id < int(signInList.size()); ++id)
        signInList[size_t(id)].UpdateBtnState(week().Slot(id), week().BtnState(id));
    UpdateSignInBtn();
}

void GUI_SignInPanel::UpdateSignInBtn()
{
    const bool isOpen = week().CheckCurtSignInState();
    resource->get<Button>("BG/Btn_SignIn").setInteractable(isOpen);
    resource->get<Text>("BG/Btn_SignIn/Text").setKey(isOpen ? "claim" : "signin-claimed");
}

void GUI_SignInPanel::OnClickExitBtn()
{
    // Only this button leads on to another tab; the close after a claim leaves the hub as it is.
    Close();
    GUI_CompoundPanel::Get()->Tabs().ButtonSwitch(HubTab::Challenge);
}

// --- claims

void GUI_SignInPanel::OnClickSignIn(int id)
{
    if (CheckIsLock() || SDKManager::IsVideoPending())
        return;
    PlayBtnSound();
    // SignInItem enables the buttons of today's and missed days only, so what isn't today's is a
    // missed one.
    if (week().BtnState(id) == SignInState::Today)
        OnClickSignInBtn();
    else
        PlayVideo(id);
}

void GUI_SignInPanel::OnClickSignInBtn()
{
    if (!week().SaveSignIn())
        return;
    // Asked for after the claim, as SaveSignIn may first have moved on to a new day.
    const SignInInfo& slot = week().Slot(week().GetCurSignInId());
    Give(slot);
    SDKManager::ServiceEvent("SignIn");
    Analyze::Instance().gainCoinEvent("coin", "sign_in", "sign_reward", "free", "0",
                                      std::to_string(slot.Count));
}

void GUI_SignInPanel::PlayVideo(int id)
{
    video = videoFor(week().Slot(id));
    video.Click();
    SDKManager::SetAdHandlers(
        SdkType::SignIn_Replace,
        video.Handlers([this, id] { VideoSucceed(id); }, [] { Analyze::Instance().qiandaoNum += 1; }), this);
    SDKManager::PlayAds(SdkType::SignIn_Replace);
}

void GUI_SignInPanel::VideoSucceed(int id)
{
    // The day may have changed while the video ran, so the manager checks again that this one is
    // still missed, and nothing is paid if it isn't.
    if (!week().SaveRepairSignIn(id))
        return;
    const SignInInfo& slot = week().Slot(id);
    Give(slot);
    Analyze::Instance().gainCoinEvent("coin", "sign_in", "re_sign_reward", "ad", "1",
                                      std::to_string(slot.Count));
}

void GUI_SignInPanel::Give(const SignInInfo& slot)
{
    if (slot.PorpId == SignInType::eCoin)
        payCoins(slot.Count, signInList[size_t(slot.Id)].GiftPlace());
    // A claim can arrive when the window is no longer shown; then there is nothing to close.
    if (resource->isActive())
        CoroutineHelper::DelayRunByTime(
            secondsAfterClaim, [this] { Close(); }, this);
}
