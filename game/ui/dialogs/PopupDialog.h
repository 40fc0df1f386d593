#pragma once

#include <functional>
#include <string_view>

#include "engine/core/Handle.h"

class UIBase;

namespace engine {
class Object;
}

// A question over whatever is on the screen, as a child of a panel. It takes one answer for each opening, so
// that a hurried second tap does nothing. Its animator has a clip to come and one to go.
class PopupDialog
{
public:
    struct Clips
    {
        const char* enter = "Enter";
        const char* exit = "Exit";
    };

    PopupDialog(UIBase& panel, std::string_view path) : PopupDialog(panel, path, Clips()) {}
    PopupDialog(UIBase& panel, std::string_view path, Clips clips);

    void Answer(std::string_view button, std::function<void()> answer);

    bool IsOpen() const { return isOpen; }
    void Show();
    void Hide();
    // Without its exit clip.
    void HideAtOnce();

    engine::Object& object;

private:
    UIBase& panel;
    Clips clips;
    bool isOpen = false;
};
