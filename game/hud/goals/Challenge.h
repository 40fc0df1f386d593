#pragma once

#include <optional>

#include "game/hud/HudPart.h"
#include "game/hud/goals/Goal.h"

class ModeLogicBase;

namespace engine {
class Object;
}

// Draws the battle's goal a few seconds after its start, shows how far the player is, and pays him once.
class Challenge : public HudPart
{
public:
    explicit Challenge(GUI_GamePanel& panel);

    void ReSetGame() override;
    void Run(float) override;
    void ShowStateImg(bool isShow) override;
    void Decided() override;

    // In place of the one that it has or would draw.
    void SetGoal(const Goal& next);

private:
    void CheckChallenge(ModeLogicBase& battle);
    void UpdateCurChallengeCount(int count);
    void FinishChallenge(ModeLogicBase& battle);
    void ShowBox();

    engine::Object& mChallenge;
    engine::Object& mChallengeAward;
    const float lowerPlace;

    // The battle's time.
    float drawsAt = 0;
    std::optional<Goal> goal;
    // As it is shown.
    int mCurChallengeCount = 0;
    bool isFinishChallenge = false;
};
