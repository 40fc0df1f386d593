#pragma once

#include "game/hub/HubDialog.h"

class GUI_CompoundPanel;

namespace engine {
class InputField;
class Text;
} // namespace engine

// Where the player names himself, or lets the game do it.
class NameDialog
{
public:
    NameDialog(GUI_CompoundPanel& hub, std::function<void()> named);

    void Show();

private:
    void OnClickSureRootNameCreator();

    GUI_CompoundPanel& hub;
    const std::function<void()> named;
    HubDialog dialog;
    engine::InputField& Input_Name;
    engine::Text& Txt_NameCreatorTips;
};
