#pragma once

#include <cstdint>
#include <functional>

#include "game/app/panels/UIBase.h"
#include "game/result/ResultVideo.h"

// The lucky wheel. It spins by itself and draws a multiplier for the coins of the boxes; a video pays the
// difference.
class Turntable : public engine::Tracked
{
public:
    struct Prize
    {
        // The coins are counted up in so many equal steps, and what they don't reach isn't paid.
        static constexpr int steps = 20;

        int64_t mLotterCoinCount = 0;
        int textNum = 1;

        int64_t Nominal() const { return mLotterCoinCount * textNum; }
        int64_t After(int step) const
        {
            return mLotterCoinCount + (Nominal() - mLotterCoinCount) / steps * step;
        }
        // What the video adds.
        int64_t GetLotterCoinCoint() const { return After(steps) - mLotterCoinCount; }
    };
    // Draws the multiplier. The odds differ right after a video: count is the milliseconds since.
    static int lixian(int64_t count);

    struct Answers
    {
        std::function<void()> Decline;
        // The video was watched.
        std::function<void(const Prize&)> Take;
        // "Lottery/Btn_Yes", which the template hides.
        std::function<void()> Confirm;
    };
    Turntable(UIBase& panel, const Answers& answers);

    void Start(int64_t coins);
    // With no offer at its end. Returns the multiplier.
    int SpinAgain();
    void Hide();

private:
    void PutOutLights() const;
    void Spin();
    void CountUp();
    void Offer();
    void ShowTaken(int64_t coins, const char* button);
    void After(float seconds, void (Turntable::*step)());
    engine::Object& Field() const;

    engine::Object& LotteryPanel;
    engine::Object& reel;
    engine::Object& ZhuanPanGame;
    ResultVideo video;
    Prize prize;
};
