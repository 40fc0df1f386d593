#pragma once

#include "game/hub/HubDialog.h"

namespace engine {
class InputField;
}

// Where a gift code is typed, and the small window that leads there. Nothing shows their button yet.
class GiftCodeDialog
{
public:
    explicit GiftCodeDialog(UIBase& hub);

    void Show();
    void ShowEntrance() { root_PIM.Show(); }

private:
    void OnClickGiftBtn() const;

    HubDialog root_PIM;
    HubDialog root_LiBao;
    engine::InputField& redeemCode;
};
