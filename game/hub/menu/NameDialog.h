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
    explicit NameDialog(GUI_CompoundPanel& hub);

    void Show();

private:
    void OnClickSureRootNameCreator();

    GUI_CompoundPanel& hub;
    HubDialog dialog;
    engine::InputField& Input_Name;
    engine::Text& Txt_NameCreatorTips;
};
