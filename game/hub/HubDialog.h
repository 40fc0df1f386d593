#pragma once

#include <functional>
#include <string_view>

#include "game/ui/dialogs/PopupDialog.h"

// A window of the hub that comes and goes by its own clips. It counts among the hub's open windows, and its
// buttons click.
class HubDialog
{
public:
    HubDialog(UIBase& hub, std::string_view path, PopupDialog::Clips clips = {});

    // The button acts only while the window is open and has no answer yet.
    void OnButton(std::string_view path, std::function<void()> action);
    void CloseWith(std::string_view button);

    void Show();
    void Hide();
    // The window stays, but takes no more taps: its reward is still on the way.
    void TakeAnswer() { isAnswered = true; }

    bool IsOpen() const { return dialog.IsOpen(); }
    bool IsAsking() const { return IsOpen() && !isAnswered; }

    engine::Object& Root() const { return dialog.object; }

private:
    PopupDialog dialog;
    bool isAnswered = false;
};
