#pragma once

#include <array>
#include <vector>

#include "game/app/core/clTimerBetweenValue.h"
#include "game/app/panels/UIBase.h"
#include "game/result/EndBoxes.h"

// The boxes after a won battle: three keys open three of nine. Their contents belong to the player from the
// beginning, in the order in which he will open them, so that nobody who leaves early loses anything.
class KeyBoxes : public engine::Tracked
{
public:
    explicit KeyBoxes(UIBase& panel);

    // What the battle has paid; a box holds some times that.
    void OnEnterBoxItem(int coins);
    void Run(float SecTime);

private:
    void OnClickOpenBox(int id);
    void UpdateAwardShow(int id, EndBoxType content);
    void ShowKeys();
    void UpdateWait(float SecTime);
    void Shake(float SecTime);
    void Play(int id, const char* clip);

    const engine::Object& stage;
    std::vector<engine::Object*> boxes;
    std::array<EndBoxType, EndBoxes::BoxNumber> contents{};
    std::vector<int> closed;
    int mCurKeyCount = 0;
    int coins = 0;
    int PromoteId = 0;

    // What came out of the boxes so far.
    int sum = 0;
    clTimerBetweenValue<float> shownSum;

    float mCurWaitTime = 0;
    float mCurPlayAnimTime = 0;
};
