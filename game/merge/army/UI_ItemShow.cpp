/*
 * Builds one army card for each child of the row and refreshes them together on request.
 */
#include "game/merge/army/UI_ItemShow.h"

UI_ItemShow::UI_ItemShow(Object& page)
    : UI_UIBase(page.get("Root_itemShow")), popup(page.get("Root_ArmyInfo"))
{
    // A child's index is its army's kind, so their order matters. A deque does not move its items
    // as it grows, and their input handlers hold pointers to them.
    for (size_t kind = 0; kind < ui_compoment.childCount(); ++kind)
        showItemList.emplace_back(ui_compoment.child(kind), int(kind), popup);
}

void UI_ItemShow::UIlEVEUpdate()
{
    for (CompositeShowItem& army : showItemList)
        army.UpdetLevel();
}
