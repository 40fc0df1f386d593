#pragma once

#include <vector>

#include "engine/core/Math.h"
#include "engine/scene/Component.h"

// A boss's health: lines of equal length on top of each other, each in its own colour. Damage runs down the
// uppermost one; a pale layer behind it shows how hard the last blows were. Its children are the full line
// "Down" below the current one, the layer "Blood", the current line "Up", and "Level", the lines left.
// It fades by its group.
class MultiHpBar : public engine::Behaviour
{
public:
    void read(const pugi::xml_node& node) override;
    void update(float SecTime) override;

    void Init(float perLineNum, float CurHp);
    void InitWithSub(float perLineNum, float CurHp, float subValue);
    // Health a second, of the line and of the layer behind it.
    void InitSpeed(float hpBarSpeed, float bloodSpeed);
    void SubHp(float subValue);
    // The lines that it shows as left.
    int GetCurLevel() const { return LinesOf(mCurHp); }
    // Whether it fades out when nothing has happened for a while. The next damage brings it back.
    void SetHideState(bool isAutoHide);
    // Only says so in the log.
    static void OnFinish();

private:
    // How many lines a value needs. The last one is above as many as it needs less one.
    int LinesOf(float value) const;
    float FillOf(float value, int line) const;
    void Calculate();
    void Fade(float SecTime);

    std::vector<engine::Colour> mColors;
    float mHpBarSpeed = 0;
    float mBloodSpeed = 0;
    // Heavy damage runs faster.
    float mSpeedRate = 1;
    float mPerLineHp = 1;
    int mMaxLevel = 0;

    float mCurHp = 0;
    float mCurBlood = 0;
    float mAimHp = 0;

    bool mIsAutoHide = false;
    // Quiet seconds until it fades.
    float mCurHideTime = 0;
};
