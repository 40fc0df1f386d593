/*
 * Opens one panel on demand and passes each request on to the part that shows it. Hints go to a
 * board that may refuse them, and the panel is raised only if it accepts; questions raise the
 * panel first and then show their dialog. The parts exist from Init on, and the methods that use
 * them rely on that.
 */
#include "game/ui/hints/GUI_HintPanel.h"

#include "game/app/host/SDKManager.h"
#include "game/app/panels/ABUIManagerDepend.h"
#include "game/data/GiftCodes.h"
#include "game/ui/dialogs/EndlessReminder.h"
#include "game/ui/dialogs/ExitDialog.h"
#include "game/ui/dialogs/GUI_QuitPanel.h"
#include "game/ui/dialogs/SuperSoldierPrompt.h"
#include "game/ui/dormant/BreakPrompt.h"
#include "game/ui/hints/HintBoard.h"

static const char* const ownName = "GUI_HintPanel";

struct GUI_HintPanel::Parts
{
    explicit Parts(UIBase& panel)
        : hints(*panel.resource), exit(panel), endless(panel), superSoldiers(panel), rest(panel)
    {
    }

    HintBoard hints;
    ExitDialog exit;
    EndlessReminder endless;
    SuperSoldierPrompt superSoldiers;
    BreakPrompt rest;
};

// Defined here, where Parts is complete: the unique_ptr in the header can't destroy a type that is
// merely declared.
GUI_HintPanel::GUI_HintPanel() = default;
GUI_HintPanel::~GUI_HintPanel() = default;

GUI_HintPanel& GUI_HintPanel::Open()
{
    if (GUI_HintPanel* panel = ABUIManagerDepend::Instance().OpenUI<GUI_HintPanel>(ownName, true))
        return *panel;
    // A reference can't stand for a missing panel, so failure has to leave by exception.
    throw std::runtime_error("the hint panel can't be opened");
}

void GUI_HintPanel::Connect()
{
    // Each call looks the panel up anew through Open, so nothing here holds on to a panel that may
    // be gone.
    SDKManager::TipDue = [](const std::string& tips) { Open().ShowHint(tips, HintAnimType::eNetWorkTips); };
    SDKManager::CDKEYCallBackFail = [](const std::string& message) {
        Open().ShowHint(message, HintAnimType::eBoxCoinTips);
    };
    GiftCodes::ProgressReplaced = [] {
        ABUIManagerDepend::Instance().OpenUI<GUI_QuitPanel>("GUI_QuitPanel", false);
    };
}

void GUI_HintPanel::Init()
{
    parts = std::make_unique<Parts>(*this);
}

// --- hints

void GUI_HintPanel::ShowHint(const std::string& hint, HintAnimType hintAnimType)
{
    if (parts->hints.Show(hint, hintAnimType))
        PushUp();
}

void GUI_HintPanel::ShowCompositeFullHint(const std::string& hint, Colour color, int fontSize)
{
    // The caller doesn't learn whether the hint was dropped; ShowAutoComposite tells.
    if (parts->hints.ShowColoured(hint, color, float(fontSize),
                                  {.rise = 50, .riseSeconds = 0.5f, .foldSeconds = 0.2f}))
        PushUp();
}

bool GUI_HintPanel::ShowAutoComposite(const std::string& hint, Colour color, int fontSize)
{
    if (!parts->hints.ShowColoured(hint, color, float(fontSize),
                                   {.rise = 70, .riseSeconds = 0.7f, .foldSeconds = 0.3f}))
        return false;
    PushUp();
    return true;
}

// --- questions

void GUI_HintPanel::ShowExitGamePanel()
{
    PushUp();
    parts->exit.Show();
}

bool GUI_HintPanel::IsExitAsked()
{
    // Looks the panel up without opening it, so the question alone brings nothing to the screen.
    // With no panel the answer is false.
    const auto* const panel = ABUIManagerDepend::Instance().GetUI<GUI_HintPanel>(ownName);
    return panel && panel->parts->exit.IsOpen();
}

void GUI_HintPanel::ShowRootEndLess()
{
    PushUp();
    parts->endless.Show();
}

void GUI_HintPanel::ShowBuffAdPushPanel()
{
    PushUp();
    parts->superSoldiers.Show();
}

void GUI_HintPanel::HideShowBuffAdPushPanel()
{
    parts->superSoldiers.HideAtOnce();
}

void GUI_HintPanel::ShowAwaitMinutesPushPanel()
{
    PushUp();
    parts->rest.Show();
}

void GUI_HintPanel::PushUp()
{
    ABUIManagerDepend::Instance().PushUp(ownName);
}
