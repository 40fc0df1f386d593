/*
 * Draws one chest button from the player's data: UpdateShow after a change of chests, UpdateTime
 * for the running clock.
 */
#include "game/hub/levels/BoxPropItem.h"

#include "engine/gui/text/Text.h"
#include "game/app/core/Global.h"
#include "game/data/PlayerDate.h"

void BoxPropItem::UpdateShow()
{
    const HubBox& chest = PlayerDate::mBoxProp[size_t(mId)];
    slot.setActive(chest.Count > 0);
    slot.get("RootTime").setActive(!chest.WaitOpen);
    slot.get("Open").setActive(chest.WaitOpen);
    slot.get<Text>("Count").setText("x" + std::to_string(chest.Count));
    UpdateTime();
}

void BoxPropItem::UpdateTime()
{
    const int seconds = PlayerDate::mBoxProp[size_t(mId)].SecondsLeft();
    // The text is rewritten when the second changes, not each tick. The initial -1 lets a first 0
    // through.
    if (std::exchange(shownSeconds, seconds) != seconds)
        slot.get<Text>("RootTime/Time").setText(Global::FormatIntToStringDate(seconds));
}
