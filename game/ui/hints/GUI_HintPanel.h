#pragma once

#include <memory>
#include <string>

#include "engine/core/Math.h"
#include "game/app/panels/UIBase.h"
#include "game/ui/hints/HintAnimType.h"

// What the game tells the player in passing, and the questions that can come up on any screen. The panel lies
// over all others and stays open once it was needed.
class GUI_HintPanel : public UIBase
{
public:
    GUI_HintPanel();
    ~GUI_HintPanel() override;

    // The panel, which opens if it has to.
    static GUI_HintPanel& Open();
    // Shows what the host has to say.
    static void Connect();

    void Init() override;

    // A hint whose place is still taken is dropped.
    void ShowHint(const std::string& hint, HintAnimType hintAnimType);
    // In white, one of HintColours.h or any other; only one of these at a time.
    void ShowCompositeFullHint(const std::string& hint, engine::Colour color, int fontSize);
    // The same, higher and longer; false when it was dropped.
    bool ShowAutoComposite(const std::string& hint, engine::Colour color, int fontSize);

    void ShowExitGamePanel();
    static bool IsExitAsked();
    // Before an endless run that no longer pays the full reward.
    void ShowRootEndLess();
    // Before a video that brings super soldiers.
    void ShowBuffAdPushPanel();
    void HideShowBuffAdPushPanel();
    void ShowAwaitMinutesPushPanel();

private:
    struct Parts;

    static void PushUp();

    std::unique_ptr<Parts> parts;
};
