#pragma once

#include "game/hub/HubDialog.h"

// Tells the number of the players' chat group.
class GroupDialog
{
public:
    explicit GroupDialog(UIBase& hub);

    void Show() { dialog.Show(); }

private:
    HubDialog dialog;
};
