/*
 * Offers a parcel with two answers, a plain sum and a multiple of it. Opening works out both sums
 * and the texts, then slides the rows in, and the two buttons appear after them, the plain one
 * last. Either answer pays a sum fixed on opening, restarts the parcel clock and closes the window
 * when the coins have arrived. The very first parcel gives the larger sum without a video, and a
 * stored mark remembers that it has been used.
 */
#include "game/hub/offers/coins/UI_Express.h"

#include <vector>

#include "engine/anim/GuiTweens.h"
#include "engine/gui/Group.h"
#include "engine/gui/Image.h"
#include "game/app/TaskType.h"
#include "game/app/host/SdkType.h"
#include "game/data/PlayerDate.h"
#include "game/data/coins/CoinUnit.h"
#include "game/data/coins/UIStringCounter.h"
#include "game/hub/offers/coins/DaysVideos.h"
#include "game/merge/parcel/ParcelClock.h"
#include "game/ui/movements/AnimationControl.h"

static const std::string openButton = "Root_btn/Btn_express";
static const std::string backButton = "Root_btn/Btn_back";

static constexpr float slideOutSeconds = 0.3f;
// The plain way out comes late, and pale at first.
static constexpr float backAfter = 1.5f;
static constexpr float backPaleness = 0.7f;
// After the last row has set off.
static constexpr float openAfter = 0.15f;
static constexpr float backClearAfter = openAfter + 1;

UI_Express::UI_Express(GUI_CompoundPanel& hub)
    : CoinOffer(hub, "Root_Exress",
                {.main = "main",
                 .sub = "delivery_reward",
                 .type = "coin",
                 .name = "3",
                 .idKey = "delivery_reward_Synchronised_time",
                 .num = [this] { return timerCoins; }})
{
    OnButton(openButton, [this] { OnClickOpenExpress(); });
    OnButton(backButton, [this] { OnClickBackBtn(); });
    SetVideo(
        SdkType::Compound_Express, [this] { VideoSucceed(); }, &report);
}

void UI_Express::ShowHideExpressPanel(bool isShow)
{
    PlayBtnSound();
    if (!isShow)
        return Hide();
    // A second call while it is open would work out the sums anew and report the offer twice.
    if (IsOpen())
        return;

    ChangeExpressInfo();
    // Tested before it is set below. The first normal opening of a run finds it false and isn't
    // reported, the next one is; while the first parcel is still due it stays false.
    if (mIsShowOverTutorialExpress)
        report.Expose();
    const bool isFirst = IsFirstParcel();
    mIsShowOverTutorialExpress = !isFirst;
    Object& button = Root_scale.get(openButton);
    button.get("Tutorial_Express").setActive(isFirst);
    button.get("Img_free").setActive(isFirst);
    button.get("Img_vd").setActive(!isFirst);
    Show();
}

void UI_Express::ChangeExpressInfo()
{
    report.main = IsOverBoard() ? "merge" : "main";
    // The name is also the factor: for a plain sum of 100 the larger one is 400, or 300 after many
    // videos. It has to be set before the multiplication and the mark below, which both read it.
    report.name = DaysVideos::AreMany() ? "3" : "4";
    singleCoins = CoinsFor(FormulaPurpose::ExpressShopCoins);
    timerCoins = CoinUnit::GetStringMultiply(singleCoins, report.name);

    WriteGain("Root_coins/Txt_coins", singleCoins);
    WriteCoins(openButton + "/Txt_desc", timerCoins);
    Write(openButton + "/Img_mark/Txt_mark", std::string(report.name) + "X");
    Write("num", DaysVideos::Progress());
}

// --- coming and going

void UI_Express::Move(bool isShow, Action done)
{
    std::vector<Object*> expresTrans;
    for (const char* row :
         {"Img_bg", "Txt_title", "Picture", "Txt_title1", "Root_coins", "Root_btn", "tip", "num"})
        expresTrans.push_back(&Root_scale.get(row));
    AnimationControl::Instance()->P_PanelLeftInLeftOutWithScale(isShow, Root_scale, expresTrans,
                                                                ui_compoment.get<Image>("Img_mask"),
                                                                ui_compoment, [this] { PopButtons(); });

    // Leaving needs none of the button setup below; done runs once the slide has had its 0.3
    // seconds.
    if (!isShow) {
        Scheduler::get().after(slideOutSeconds, std::move(done), this);
        return;
    }
    Root_scale.get(openButton).setScale(0);
    // A fade left over from an earlier opening would go on changing the alpha that is set next.
    backFade.cancel();
    Root_scale.get<Group>(backButton).setAlpha(backPaleness);
    PopInLate(backButton, backAfter);
}

void UI_Express::PopButtons()
{
    // Grows from the scale of 0 that Move has set, so the button can't be seen before the rows are
    // in.
    tween::scale(Root_scale.get(openButton), 1, 0.2f).ease(Ease::OutBack).delay(openAfter);
    backFade = tween::alpha(Root_scale.get<Group>(backButton), 1, 0.4f).delay(backClearAfter);
}

// --- answers

void UI_Express::OnClickOpenExpress()
{
    if (!IsFirstParcel())
        return PlayVideo();
    // Stored, so from now on IsFirstParcel is false and the button leads to the video, in later
    // runs too.
    mIsShowTutorialExpress = 1;
    mIsShowOverTutorialExpress = true;
    PlayerDate::CountAd();
    PayFree(timerCoins, openButton, UseUp());
}

void UI_Express::VideoSucceed()
{
    PlayerDate::CountAd();
    PayForVideo(timerCoins, openButton, UseUp());
}

void UI_Express::OnClickBackBtn()
{
    PayFree(singleCoins, backButton, UseUp());
}

OfferWindow::Action UI_Express::UseUp()
{
    // Runs while the arguments of the payment are put together, so the clock has restarted before
    // the coins set off. Only the returned action waits for them, and it closes the window.
    ParcelClock::Instance().Restart();
    TaskDeedDone(TaskType::eExress, 1);
    Root_scale.get(openButton + "/Tutorial_Express").setActive(false);
    return [this] { ShowHideExpressPanel(false); };
}
