#pragma once

#include "game/ui/dialogs/PopupDialog.h"

class GUI_CompoundPanel;
class HubCounters;

namespace engine {
class InputField;
class Text;
} // namespace engine

// Where the player names himself, or lets the game do it.
class NameDialog
{
public:
    NameDialog(GUI_CompoundPanel& hub, HubCounters& counters);

    void Show();

private:
    void OnClickSureRootNameCreator();

    HubCounters& counters;
    PopupDialog dialog;
    engine::InputField& Input_Name;
    engine::Text& Txt_NameCreatorTips;
};
