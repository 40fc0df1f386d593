/*
 * Gives the hub's offer windows their common life: Closed, Asking, perhaps Answered, Leaving, and
 * Closed again. Show and Hide start the movement, and Gone finishes the closing when the movement
 * reports its end. Taps and the video's reward count only in Asking, which is how one showing gets
 * one answer. HubWindows hears of the opening at once, but of the closing only after the window
 * has left.
 */
#include "game/hub/offers/OfferWindow.h"

#include "engine/gui/Image.h"
#include "engine/gui/text/Text.h"
#include "game/app/host/VideoOffer.h"
#include "game/hub/GUI_CompoundPanel.h"
#include "game/hub/HubTabs.h"
#include "game/ui/InputArea.h"
#include "game/ui/dialogs/HubWindows.h"
#include "game/ui/movements/AnimationControl.h"

OfferWindow::OfferWindow(GUI_CompoundPanel& hub, std::string_view path)
    : UI_UIBase(hub.resource->get(path)), hub(hub), Root_scale(ui_compoment.get("Root_scale"))
{
}

void OfferWindow::Show()
{
    // A window that is still leaving counts as open, so a call during that time is dropped and not
    // made up for later.
    if (IsOpen())
        return;
    state = State::Asking;
    ui_compoment.setActive(true);
    Move(true, {});
    HubWindows::Instance().Opened(ui_compoment);
}

void OfferWindow::Hide(Action gone)
{
    // A second call while the window leaves is ignored together with its `gone`; only the first
    // one's action runs.
    if (state == State::Closed || state == State::Leaving)
        return;
    state = State::Leaving;
    Move(false, [this, gone = std::move(gone)] { Gone(gone); });
}

void OfferWindow::Gone(const Action& then)
{
    // The state is Closed before `then` runs, so that action may show the same window again.
    state = State::Closed;
    ui_compoment.setActive(false);
    HubWindows::Instance().Closed(ui_compoment);
    if (then)
        then();
}

void OfferWindow::TakeAnswer()
{
    if (IsAsking())
        state = State::Answered;
}

void OfferWindow::Move(bool isShow, Action done)
{
    AnimationControl::Instance()->P_ShowHidePanelRoot(isShow, Root_scale, ui_compoment.get<Image>("Img_mask"),
                                                      ui_compoment, PanelAnimType::Panel_CenterScale,
                                                      std::move(done));
}

bool OfferWindow::IsOverBoard() const
{
    return hub.IsOpen() && hub.Tabs().Current() == HubTab::Merge;
}

void OfferWindow::Write(std::string_view path, const std::string& text) const
{
    Root_scale.get<Text>(path).setText(text);
}

void OfferWindow::PopInLate(std::string_view path, float delay)
{
    Object& button = Root_scale.get(path);
    // A pop left over from an earlier showing could otherwise scale the button up before its new
    // delay is over.
    latePop.cancel();
    button.setScale(0);
    latePop = tween::scale(button, 1, 0.2f).ease(Ease::OutBack).delay(delay);
}

void OfferWindow::OnButton(std::string_view path, Action action)
{
    InputArea::AttachGUIOnClick(Root_scale.get(path), [this, action = std::move(action)] {
        // The state is checked at the tap and not when the button is wired, so one handler serves
        // every showing. A refused tap makes no sound either.
        if (!IsAsking() || hub.CheckIsLock())
            return;
        PlayBtnSound();
        action();
    });
}

void OfferWindow::SetVideo(SdkType place, Action reward, const VideoOffer* report)
{
    videoPlace = place;
    videoReport = report;
    const auto answer = [this, reward = std::move(reward)] {
        // If the window was closed or answered while the video ran, there is no reward.
        if (!IsAsking())
            return;
        // The answer is taken before the reward runs, so a repeated report from the video can't
        // pay twice.
        TakeAnswer();
        reward();
    };
    SDKManager::SetAdHandlers(place, report ? report->Handlers(answer) : AdHandlers{answer, {}, {}}, this);
}

void OfferWindow::PlayVideo() const
{
    // The place is set only by SetVideo; without it there is nothing to play, and the error names
    // the window.
    if (!videoPlace)
        throw std::logic_error(ui_compoment.path() + " has no video: its constructor lacks SetVideo");
    if (videoReport)
        videoReport->Click();
    SDKManager::PlayAds(*videoPlace);
}
