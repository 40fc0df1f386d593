#include "game/hub/start/UI_GameMode.h"

#include "game/app/host/SDKManager.h"
#include "game/hub/GUI_CompoundPanel.h"
#include "game/ui/InputArea.h"
#include "game/ui/carousel/ModeCarousel.h"

static constexpr int classicMode = 1;

UI_GameMode::UI_GameMode(GUI_CompoundPanel& hub)
    : hub(hub), dialog(hub, "Root_GameMode"), carousel(dialog.object.get<ModeCarousel>("ModeCarousel"))
{
    InputArea::AttachGUIOnClick(hub, "Root_Bottom/Buttom/Btn_GameMode", [this] { OnClickBtn_GameMode(); });
    dialog.Answer("ModeCarousel/Btn_Normal", [this] { OnClickNormal(); });
    dialog.Answer("Btn_back", [this] { Close(); });
    dialog.Answer("Mask", [this] { Close(); });
}

void UI_GameMode::OnClickBtn_GameMode()
{
    if (!hub.IsCanOnClick())
        return;
    UIBase::PlayBtnSound();
    SDKManager::ServiceEvent("Button_1_Pattern");
    Settings::get().set("NowGameMode", classicMode);
    carousel.OpenEndless();
    dialog.Show();
}

void UI_GameMode::OnClickNormal()
{
    // The first tap on a card beside it only brings it to the middle.
    if (carousel.IsCentered("Btn_Normal"))
        Close();
}

void UI_GameMode::Close()
{
    UIBase::PlayBtnSound();
    dialog.Hide();
}
