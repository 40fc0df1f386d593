/*
 * Carries a boost button from the tap to the end of its countdown, while subclasses supply the
 * effect through the virtual methods. The lesson, a free use and a video can all end in Grant,
 * which starts the countdown before Begin, so that IsRunning already holds there. The constructor
 * draws nothing; the owner has to call Refresh, and Resume for a run left over from before.
 */
#include "game/merge/boosts/BoostButton.h"

#include "engine/gui/text/Text.h"
#include "game/app/host/SDKManager.h"
#include "game/app/panels/LocalizationManager.h"
#include "game/data/TutorialProgress.h"
#include "game/merge/NewCompositeManager.h"
#include "game/merge/common/pageHelpers.h"
#include "game/ui/hints/GUI_HintPanel.h"
#include "game/ui/showSprite.h"

static constexpr int boostSeconds = 120;

BoostButton::BoostButton(Object& root, const BoardHost& host, const Kind& kind)
    : UI_UIBase(root), kind(kind), countdown(kind.secondsKey, boostSeconds, [this] { CountSecond(); }),
      lessonTaken(kind.lessonKey, {.most = 1})
{
    countdown.isHeld = [] { return NewCompositeManager::Instance().IsPaused(); };
    onTap(host, root, [this] { OnClick(); });
    SDKManager::SetAdHandlers(kind.placement, kind.video.Handlers([this] { Grant(); }), this);
}

void BoostButton::Resume()
{
    countdown.Resume();
    if (IsRunning())
        Begin();
}

void BoostButton::OnClick()
{
    // During a run a tap has no effect beyond this sound, and that only for kinds that ask for it.
    if (!IsRunning() || kind.clicksWhileRunning)
        PlayBtnSound();
    if (IsRunning())
        return;
    // The lesson goes first: it skips JudgeUse and uses up none of the free uses.
    if (isLessonShown) {
        Grant();
    } else if (!JudgeUse()) {
        return;
    } else if (HasFreeUse()) {
        TakeFreeUse();
    } else {
        kind.video.Click();
        SDKManager::PlayAds(kind.placement);
    }
}

void BoostButton::Grant()
{
    countdown.Start();
    // Set for each grant, so a boost won by a video or a free use also ends the lesson's offer.
    lessonTaken = 1;
    Granted();
    Begin();
    Refresh();
    GUI_HintPanel::Open().ShowHint(localText(kind.greeting), HintAnimType::eBoxCoinTips);
}

void BoostButton::Refresh()
{
    const bool isIdle = !IsRunning();
    // OnClick and the other boost's lesson read this field, so it is only as fresh as the last
    // Refresh. A running boost clears it.
    isLessonShown =
        isIdle && lessonTaken == 0 && TutorialProgress::Step() == TutorialStep::Done && IsLessonDue();
    const bool isFree = isIdle && (isLessonShown || HasFreeUse());

    showSprite(ui_compoment, !isIdle ? "button-grey" : isFree ? "button-green" : "button-orange");
    Object& label = ui_compoment.get(kind.label);
    label.setActive(isIdle);
    label.get("Img_ad").setActive(!isFree);
    ui_compoment.get("Free").setActive(isFree);
    ui_compoment.get(kind.lesson).setActive(isLessonShown);
    ui_compoment.get("Txt_timer").setActive(!isIdle);
    ShowSeconds();
}

void BoostButton::Expose() const
{
    // Looks at what Refresh has drawn instead of deciding again, so Refresh has to come first.
    if (ui_compoment.get(kind.label).get("Img_ad").isActive())
        kind.video.Expose();
}

void BoostButton::CountSecond()
{
    // Called before the check so that the subclass gets the last second too. IsRunning is false by
    // then, which lets it switch its effect off.
    Second();
    if (IsRunning())
        return ShowSeconds();
    Refresh();
    Expose();
}

void BoostButton::ShowSeconds() const
{
    ui_compoment.get<Text>("Txt_timer")
        .setText(localText("boost-seconds", {std::to_string(countdown.Left())}));
}
