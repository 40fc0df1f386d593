/*
 * Counts down eight seconds after a loss and then either revives the battle or ends it. OnEnter
 * holds the battle and opens the offer, the callback in Open picks the face of the button, and Run
 * moves the clock. A relive goes through VideoSucceed, whether a video paid for it or not;
 * cancelling and running out of time go through OnClickBackBtn. Both begin with Close, which lets
 * only the first of them through, so one offer can't both revive and end the battle.
 */
#include "game/result/GUI_RelivePanel.h"

#include "engine/core/Utf8.h"
#include "engine/gui/Image.h"
#include "engine/gui/text/Text.h"
#include "game/app/TaskType.h"
#include "game/app/core/CoroutineHelper.h"
#include "game/app/host/SdkType.h"
#include "game/app/host/VideoOffer.h"
#include "game/app/panels/ABUIManagerDepend.h"
#include "game/app/panels/LocalizationManager.h"
#include "game/app/saving/DailyCount.h"
#include "game/battle/ModeLogicManager.h"
#include "game/battle/PanelBlurEffect.h"
#include "game/data/PlayerDate.h"
#include "game/hud/GUI_GamePanel.h"
#include "game/ui/InputArea.h"
#include "game/ui/hints/GUI_HintPanel.h"

static const char* const ownName = "GUI_RelivePanel";
static const char* const wasOffered = "reliveOne";

static constexpr float mMaxReliveTime = 8;
static constexpr int FreeResurrection = 3;

static const DailyCount freeRelives("dailyFreeRelive", "saveAddDailyFreeReliveDay",
                                    "saveAddDailyFreeReliveMonth");
static const VideoOffer offer{.main = "stage",
                              .sub = "revive",
                              .type = "stage_booster",
                              .name = "复活",
                              .idKey = "revive_Synchronised_time"};

bool GUI_RelivePanel::Open()
{
    ABUIManagerDepend& panels = ABUIManagerDepend::Instance();
    return panels.OpenUI<GUI_RelivePanel>(
        ownName, false, [&panels] { panels.GetUI<GUI_RelivePanel>(ownName)->ShowFace(ChooseFace()); });
}

void GUI_RelivePanel::Init()
{
    InputArea::AttachGUIOnClick(*this, "Btn_Relive", [this] { OnClickReliveBtn(); });
    InputArea::AttachGUIOnClick(*this, "Btn_Cancel", [this] { OnClickBackBtn(); });
    SDKManager::SetAdHandlers(SdkType::Relive_VideoRelive, offer.Handlers([this] { VideoSucceed(); }), this);
}

void GUI_RelivePanel::OnEnter(const Paras& paras)
{
    ModeLogicManager::Instance().PauseGame(ModeLogicManager::Pause::Relive);
    mCurReliveTime = mMaxReliveTime;
    isOffered = true;

    GUI_HintPanel::Open().HideShowBuffAdPushPanel();
    resource->toFront();
    resource->get("Btn_Cancel").setScale(0);
    resource->get<Text>("BG/Txt4").setText("");
    resource->get<Image>("BG/Countdown/Ring").setFill(1);
    ShowFace(Face::Blank);
    UIBase::OnEnter(paras);
    PanelBlurEffect::RenderChange(resource->get<Image>("ReliveBG"), GUI_GamePanel::Level().number);
}

// This has a side effect: the first call stores wasOffered, so a second call for the same opening
// would turn the gift into another face. After that come the free relives of the day, and only
// when those are used up does isFirstRelive decide between video and gift.
GUI_RelivePanel::Face GUI_RelivePanel::ChooseFace()
{
    if (!Settings::get().has(wasOffered)) {
        Settings::get().set(wasOffered, 1);
        return Face::Gift;
    }
    if (freeRelives.Today() < FreeResurrection)
        return Face::Free;
    return PlayerDate::isFirstRelive ? Face::Video : Face::Gift;
}

void GUI_RelivePanel::ShowFace(Face next)
{
    face = next;
    const Object& button = resource->get("Btn_Relive");
    button.get("Txt_Relive").setActive(face == Face::Video);
    button.get("Image").setActive(face == Face::Video);
    button.get("Txt_Relive_One").setActive(face == Face::Gift || face == Face::Free);
    button.get("Free").setActive(face == Face::Gift);
    if (face == Face::Video)
        offer.Expose();
}

// Its time stands still while the player waits for a video or is asked whether to leave the game.
void GUI_RelivePanel::Run(float SecTime)
{
    if (SDKManager::IsVideoPending() ||
        ModeLogicManager::Instance().isHeldBy(ModeLogicManager::Pause::ExitDialog))
        return;
    // The exact comparison works because OnEnter assigned the same constant and nothing has been
    // subtracted yet. The cancel button, scaled to nothing until now, therefore grows in when the
    // clock really starts.
    if (mCurReliveTime == mMaxReliveTime)
        tween::scale(resource->get("Btn_Cancel"), 1, 0.2f);
    mCurReliveTime -= SecTime;
    // Cut to whole seconds, not rounded: with 5.9 seconds left the text says 5s while the ring
    // stands at 5.9 / 8, about 0.74.
    resource->get<Text>("BG/Txt4").setText(std::to_string(int(mCurReliveTime)) + "s");
    resource->get<Image>("BG/Countdown/Ring").setFill(mCurReliveTime / mMaxReliveTime);
    if (mCurReliveTime <= 0)
        OnClickBackBtn();
}

void GUI_RelivePanel::OnClickReliveBtn()
{
    PlayBtnSound();
    // While this flag is false the relive is free whatever the face shows, and it doesn't use up
    // one of the day's free ones.
    if (!PlayerDate::isFirstRelive) {
        PlayerDate::ChangeFirstReliveBtn();
        return VideoSucceed();
    }
    if (face == Face::Video) {
        offer.Click();
        return SDKManager::PlayAds(SdkType::Relive_VideoRelive);
    }
    // Counted before Today is read below, so that the hint includes this relive: the first free
    // one of a day leaves 3 - 1 = 2.
    freeRelives.Add();
    VideoSucceed();
    const std::string left = std::to_string(FreeResurrection - freeRelives.Today());
    GUI_HintPanel::Open().ShowHint(localText("relives-left", {left}), HintAnimType::eShowVip);
}

// A reward that comes after the offer has ended has nothing to revive.
void GUI_RelivePanel::VideoSucceed()
{
    if (!Close())
        return;
    PlayerDate::ChangeUIShowReliveCount();
    TaskDeedDone(TaskType::eRelive, 1);
    if (GUI_GamePanel::Mode() != ModeType::endlessType)
        PlayerDate::CountAd();
    ModeLogicManager::Instance().ReliveGame();
    GUI_GamePanel::Get()->ReliveGame();
}

void GUI_RelivePanel::OnClickBackBtn()
{
    if (!Close())
        return;
    PlayBtnSound();
    GUI_GamePanel::Get()->EndGame(false);
}

bool GUI_RelivePanel::Close()
{
    // Clears the flag and reports its old value in one step, so a second caller gets false and
    // must do nothing more.
    if (!std::exchange(isOffered, false))
        return false;
    ABUIManagerDepend::Instance().CloseUI(ownName, true);
    return true;
}

// Schedules one timer for each character up front. With 8 characters the first four go to Txt1 at
// 0.1, 0.13, 0.16 and 0.19 seconds; the longer rest after index 3 lets Txt2 begin at 0.49. An odd
// count gives the extra character to the second half: 7 are split into 3 and 4.
void GUI_RelivePanel::ShowTxtAnim()
{
    static constexpr float beginsAfter = 0.1f;
    static constexpr float letterTakes = 0.03f;
    static constexpr int restsBehind = 3;
    static constexpr float restTakes = 0.3f;

    // Drops what an earlier call has still scheduled, or its letters would mix with the new ones.
    CoroutineHelper::Stop(*this);
    Text* const halves[] = {&resource->get<Text>("BG/Txt1"), &resource->get<Text>("BG/Txt2")};
    for (Text* const half : halves)
        half->setText("");

    const std::string mTxtShow = localText("relive-slogan");
    const int letters = countCharacters(mTxtShow);
    float at = beginsAfter;
    auto from = mTxtShow.begin();
    for (int index = 0; index < letters; ++index) {
        // A character may take several bytes, so the search runs to the byte where the next one
        // begins; cutting in between would give broken text.
        const auto to = std::find_if(from + 1, mTxtShow.end(), beginsCharacter);
        Text* const half = halves[index < letters / 2 ? 0 : 1];
        // The letter is copied into the callback because the slogan's string is gone by the time
        // it runs.
        CoroutineHelper::DelayRunByTime(
            at, [half, letter = std::string(from, to)] { half->setText(half->text() + letter); }, this);
        at += index == restsBehind ? restTakes : letterTakes;
        from = to;
    }
}
