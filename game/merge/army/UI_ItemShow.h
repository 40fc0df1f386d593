#pragma once

#include <deque>

#include "game/merge/army/ArmyInfoPopup.h"
#include "game/merge/army/CompositeShowItem.h"

// The row of the four armies above the board.
class UI_ItemShow : public UI_UIBase
{
public:
    explicit UI_ItemShow(engine::Object& page);

    CompositeShowItem& Of(int kind) { return showItemList.at(size_t(kind)); }
    // Levels and locks may have changed while the row was not seen.
    void UIlEVEUpdate();

private:
    ArmyInfoPopup popup;
    std::deque<CompositeShowItem> showItemList;
};
