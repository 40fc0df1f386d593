/*
 * Adds an answered flag to a popup window and reports its opening and closing to HubWindows.
 */
#include "game/hub/HubDialog.h"

#include "game/app/panels/UIBase.h"
#include "game/ui/dialogs/HubWindows.h"

HubDialog::HubDialog(UIBase& hub, std::string_view path, PopupDialog::Clips clips) : dialog(hub, path, clips)
{
}

void HubDialog::OnButton(std::string_view path, std::function<void()> action)
{
    dialog.Answer(path, [this, action = std::move(action)] {
        // Checked at each tap. Close buttons pass through here too, so after TakeAnswer the window
        // goes away only when code calls Hide.
        if (!isAnswered)
            action();
    });
}

void HubDialog::CloseWith(std::string_view button)
{
    OnButton(button, [this] { Hide(); });
}

void HubDialog::Show()
{
    isAnswered = false;
    dialog.Show();
    HubWindows::Instance().Opened(Root());
}

void HubDialog::Hide()
{
    dialog.Hide();
    HubWindows::Instance().Closed(Root());
}
