#pragma once

#include "game/app/saving/StoredInt.h"
#include "game/hud/HudPart.h"

namespace engine {
class Object;
}

// On the second level a glove points at the miners and then at the warriors, until the player has recruited
// three of each. Whoever recruits few warriors is reminded of them.
class RecruitPointers : public HudPart
{
public:
    explicit RecruitPointers(GUI_GamePanel& panel);

    void ReSetGame() override;
    void Run(float) override;
    void ShowStateImg(bool isShow) override;
    void Recruited(int uiId) override;

private:
    static constexpr int taught = 3;

    static bool IsItsLevel();
    void Point();

    engine::Object& Tutorial_CreateArmy0;
    engine::Object& Tutorial_CreateArmy1;
    // Presses, in all battles together.
    StoredInt miners{"Tutorial_CreateArmy0", {.most = taught}};
    StoredInt warriors{"Tutorial_CreateArmy1", {.most = taught}};

    bool hasBegun = false;
    int warriorsInBattle = 0;
    int reminders = 0;
    bool isReminding = false;
};
