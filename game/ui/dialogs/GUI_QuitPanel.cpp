#include "game/ui/dialogs/GUI_QuitPanel.h"

#include "engine/platform/Application.h"
#include "game/ui/InputArea.h"

// Makes a click on the panel's Quit object end the application.
void GUI_QuitPanel::Init()
{
    InputArea::AttachGUIOnClick(resource->get("Quit"), [] { Application::get().quit(); });
}
