#pragma once

#include <functional>
#include <string>
#include <vector>

#include "game/app/core/clTimerBetweenValue.h"
#include "game/app/panels/UIBase.h"
#include "game/result/boxes/EndBoxItem.h"

// Nine boxes, the keys that open them and the sum of their coins, as the template part "victory" has them. It
// only shows: whoever owns the EndBoxes decides when they are paid.
class KeyBoxes : public engine::Tracked
{
public:
    static constexpr int mMaxKeyCount = 3;

    // The root is the victory's path in its panel. keysSpent runs whenever the last key was turned.
    KeyBoxes(UIBase& panel, const std::string& root, std::function<void()> keysSpent);

    // All closed, with three keys. The contents have to stay as long as they are shown.
    void OnEnterBoxItem(const EndBoxes& contents);
    void ResetKeyMaxCount();
    void Run(float SecTime);

    bool HasKey() const { return mCurKeyCount > 0; }
    bool IsUntouched() const { return opened == 0; }
    // Opens the first boxes for a player who doesn't.
    void AutoGetBox();
    // No more taps until the next victory.
    void Lock() { isLocked = true; }
    // The open boxes show what the video has made of them.
    void ShowDoubled();

private:
    void OnClickOpenBox(EndBoxItem& box);
    void Open(EndBoxItem& box);
    void Reveal(EndBoxItem& box, EndBoxes::Worth worth);
    bool IsTaught() const;
    void ShowKeys();
    void PlayBoxAnimShow();

    const engine::Object& stage;
    const std::function<void()> keysSpent;
    std::vector<EndBoxItem> mEndBoxItemList;
    const EndBoxes* contents = nullptr;
    int opened = 0;
    int mCurKeyCount = 0;
    // Boxes of this victory that the player has opened as a lesson.
    int mCurClickTutorialCount = 0;
    bool isLocked = false;

    // What came out of the boxes so far.
    int64_t sum = 0;
    clTimerBetweenValue<float> shownSum;
    float untilShake = 0;
};
