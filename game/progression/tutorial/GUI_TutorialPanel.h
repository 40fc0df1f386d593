#pragma once

#include <memory>

#include "game/app/panels/UIBase.h"

// Lies over the battle screen and the hub, and owns the lessons. It is never closed: without a lesson it
// shows nothing and lets all touches through.
class GUI_TutorialPanel : public UIBase
{
public:
    GUI_TutorialPanel();
    ~GUI_TutorialPanel() override;

    static GUI_TutorialPanel& Open();
    // Nothing for a player who has needed no lesson.
    static GUI_TutorialPanel* Get();

    void Init() override;
    void Run(float SecTime) override;

    // Begins the first battle's lessons, or shows that of the hub if there is room for it.
    void BeginStep();
    void HideHubSteps();
    // The first battle is over.
    void Step5(bool isSucceed, int seconds);
    // The first cards have merged.
    void ExitStep6();

private:
    struct Lessons;

    void OnClickBg_Mask();

    std::unique_ptr<Lessons> lessons;
};
