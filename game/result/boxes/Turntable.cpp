/*
 * Turns a wheel to a multiplier that is drawn beforehand, counts the coins up to it and asks for
 * an answer. Start sets the coins and schedules Spin and Offer; Spin draws, turns the reel and
 * schedules CountUp. They share prize, with the coins from Start and the multiplier from Spin, so
 * SpinAgain uses the coins of the last Start. Payment is left to the Answers.
 */
#include "game/result/boxes/Turntable.h"

#include "engine/anim/Animator.h"
#include "engine/gui/text/Text.h"
#include "game/app/core/CoroutineHelper.h"
#include "game/app/core/GameAudio.h"
#include "game/data/coins/CoinUnit.h"
#include "game/result/coinShow.h"
#include "game/ui/InputArea.h"

namespace {

constexpr float spinsAfter = 0.2f;
constexpr float spinsFor = 2;
constexpr float countsFor = 1;
// From the beginning of the count.
constexpr float offersAfter = 1.5f;
constexpr int rounds = 4;

struct Odds
{
    // Of a hundred.
    int upTo;
    int least;
    int most;
};
constexpr int64_t justWatched = 300;
// The rows are tried in order against a draw of 0 to 99. A 7 meets {9, 6, 8} right after a video
// and gives 6, 7 or 8; otherwise it meets {19, 7, 7} and gives 7.
constexpr Odds afterVideo[] = {{2, 10, 10}, {9, 6, 8}, {29, 6, 6}, {49, 5, 5}, {99, 3, 4}};
constexpr Odds otherwise[] = {{0, 10, 10}, {4, 8, 9}, {19, 7, 7}, {49, 5, 6}, {99, 3, 4}};

} // namespace

int Turntable::lixian(int64_t count)
{
    // Both tables need the same number of rows: arrays of different lengths would decay to
    // pointers here, which find_if doesn't take as a range.
    const auto& table = count < justWatched ? afterVideo : otherwise;
    const int r = Random::game().range(0, 100);
    const Odds& odds = *std::ranges::find_if(table, [r](const Odds& row) { return r <= row.upTo; });
    return Random::game().range(odds.least, odds.most + 1);
}

Turntable::Turntable(UIBase& panel, const Answers& answers)
    : LotteryPanel(panel.resource->get("Lottery")),
      reel(LotteryPanel.get("TextPanrt/Scroll View/Viewport/Content")),
      ZhuanPanGame(panel.resource->get("ZhuanPan")),
      video({.main = "stage",
             .sub = "stage_end_lottery",
             .type = "coin",
             .name = "",
             .idKey = "stage_end_lottery_Synchronised_time",
             .num = [this] { return std::to_string(prize.Nominal()); }},
            [this, Take = answers.Take] {
                Take(prize);
                ShowTaken(prize.After(Prize::steps), "bg/Btn_video");
            })
{
    InputArea::AttachGUIOnClick(panel, "ZhuanPan/bg/Btn_video", [this] { video.Play(); });
    InputArea::AttachGUIOnClick(panel, "ZhuanPan/bg/Btn_Normal", [this, Decline = answers.Decline] {
        if (!video.Withdraw())
            return;
        UIBase::PlayBtnSound();
        Decline();
        ShowTaken(prize.mLotterCoinCount, "bg/Btn_Normal");
    });
    InputArea::AttachGUIOnClick(panel, "Lottery/Btn_Yes", [this, Confirm = answers.Confirm] {
        if (video.Withdraw())
            Confirm();
    });
}

void Turntable::Start(int64_t coins)
{
    prize.mLotterCoinCount = coins;
    PutOutLights();
    LotteryPanel.setActive(true);
    for (const char* const label : {"Boxes/Coins", "jinbi/Text"})
        LotteryPanel.get<Text>(label).setText(shortCoins(coins));
    // The count begins at 2.2 seconds and ends at 3.2, and the offer follows at 3.7.
    After(spinsAfter, &Turntable::Spin);
    After(spinsAfter + spinsFor + offersAfter, &Turntable::Offer);
}

int Turntable::SpinAgain()
{
    ZhuanPanGame.setActive(false);
    PutOutLights();
    // Spin draws at once, so the new multiplier can be returned while the reel is only starting.
    Spin();
    return prize.textNum;
}

void Turntable::Hide()
{
    LotteryPanel.setActive(false);
}

void Turntable::PutOutLights() const
{
    for (size_t field = 0; field < reel.childCount(); ++field)
        reel.child(field).get("Lit").setActive(false);
}

Object& Turntable::Field() const
{
    // Draws go from 3 to 10, so the reel needs children X3 to X10.
    return reel.get("X" + std::to_string(prize.textNum));
}

// Clockwise, until the drawn field is under the pointer, with a tick for each field that passes.
void Turntable::Spin()
{
    prize.textNum = lixian(SDKManager::Synchronised_time - SDKManager::lastTime);
    video.Rename(std::to_string(prize.textNum));

    const float fieldDegrees = 360 / float(reel.childCount());
    auto turn = [this, fieldDegrees, passed = 0L](float degrees) mutable {
        reel.setAngles({0, 0, degrees});
        // With eight fields, each takes 45 degrees and the ticks come at 22.5, 67.5 and so on. A
        // frame that passes several fields gives one tick.
        const long field = std::lround(degrees / fieldDegrees);
        if (std::exchange(passed, field) != field)
            GameAudio::PlayAudio("wheel-tick");
    };
    // The end cancels the field's own angle: for a field at 90 degrees the reel stops at -90 -
    // 1440 = -1530.
    tween::value(*this, reel.angles().z, -Field().angles().z - 360 * rounds, spinsFor, turn)
        .ease(Ease::OutCubic);
    LotteryPanel.get<Animator>("YaoGan").play("YaoGanAnim_1");
    After(spinsFor, &Turntable::CountUp);
}

void Turntable::CountUp()
{
    Field().get("Lit").setActive(true);
    GameAudio::PlayAudio("soure_kapaishengji");
    flyCoins(prize.Nominal(), Field().get("Text").worldPosition(), LotteryPanel.get("jinbi"));
    tween::value(*this, 0, Prize::steps, countsFor, [this](float step) {
        LotteryPanel.get<Text>("jinbi/Text").setText(shortCoins(prize.After(int(step))));
    }).ease(Ease::Linear);
}

void Turntable::Offer()
{
    ZhuanPanGame.setActive(true);
    ZhuanPanGame.get<Text>("bg/CoinCount").setText(shortCoins(prize.mLotterCoinCount));
    ZhuanPanGame.get<Text>("bg/Btn_video/Times").setText("×" + std::to_string(prize.textNum));
    // This is what the steps reach, which can be less than Nominal: 105 coins times 3 are 315, but
    // 210 / 20 is cut to 10, and 20 steps end at 305.
    ZhuanPanGame.get<Text>("bg/Btn_video/CoinCount").setText(shortCoins(prize.After(Prize::steps)));
    video.Offer();
    video.Expose();
}

void Turntable::ShowTaken(int64_t coins, const char* button)
{
    // After a refusal this takes the counted number back to the plain coins.
    LotteryPanel.get<Text>("jinbi/Text").setText(shortCoins(coins));
    flyCoins(coins, ZhuanPanGame.get(button).worldPosition(), LotteryPanel.get("jinbi"));
}

void Turntable::After(float seconds, void (Turntable::*step)())
{
    CoroutineHelper::DelayRunByTime(
        seconds, [this, step] { (this->*step)(); }, this);
}
