#include "game/hub/start/UI_GameMode.h"

#include "game/app/Hooks.h"
#include "game/app/host/SDKManager.h"
#include "game/hub/GUI_CompoundPanel.h"
#include "game/hub/start/ChallengePage.h"
#include "game/ui/carousel/ModeCarousel.h"

// How the choice is stored, in the order of ModeType.
static constexpr int storedChoices[] = {1, 3, 2, 4};

static void storeChoice()
{
    Settings::get().set("NowGameMode", storedChoices[size_t(Hooks::get().battle.CurModeType)]);
}

UI_GameMode::UI_GameMode(GUI_CompoundPanel& hub, ChallengePage& page)
    : UI_UIBase(hub.resource->get("Root_GameMode")), page(page),
      dialog(hub, "Root_GameMode", {"Root_GameMode_Enit", "Root_GameMode_Exit"}),
      carousel(ui_compoment.get<ModeCarousel>("ModeCarousel"))
{
    hub.OnButton("Root_Bottom/Buttom/Btn_GameMode", [this] { OnClickBtn_GameMode(); });
    dialog.OnButton("ModeCarousel/Btn_Normal", [this] { OnClickNormal(); });
    dialog.OnButton("Btn_back", [this] { Close(); });
    dialog.OnButton("Mask", [this] { Close(); });
}

void UI_GameMode::ShowStartGameMode()
{
    storeChoice();
}

void UI_GameMode::OnClickBtn_GameMode()
{
    SDKManager::ServiceEvent("Button_1_Pattern");
    carousel.OpenEndless();
    dialog.Show();
    page.ShowHideBottomTop(false);
}

void UI_GameMode::OnClickNormal()
{
    // The first tap on a card beside it only brings it to the middle.
    if (carousel.IsCentered("Btn_Normal"))
        Close();
}

void UI_GameMode::Close()
{
    storeChoice();
    dialog.Hide();
    page.ShowHideBottomTop(true);
}
