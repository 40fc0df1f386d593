/*
 * Moves a hand from one board slot to another in an endless loop. Show starts, changes or ends it,
 * and Step6ItemDragAnim restarts itself after each pass.
 */
#include "game/progression/tutorial/DragHand.h"

#include "engine/gui/Image.h"
#include "engine/scene/Object.h"
#include "game/app/core/CoroutineHelper.h"
#include "game/merge/CardLook.h"

static constexpr float comesAfter = 0.3f;
static constexpr float moveSeconds = 1;

void DragHand::Show(std::optional<NewCompositeManager::Pair> pair)
{
    // Stores the new pair and compares the old one, so repeated calls with the same pair don't
    // restart the movement.
    if (std::exchange(shown, pair) == pair)
        return;
    CoroutineHelper::StopEvent(delayIndex);
    mStep6DragAnim.cancel();
    hand.setActive(false);
    if (!pair)
        return;
    CardLook::ShowPicture(hand.get<Image>("Icon"), {NewCompositeManager::Card(pair->first).kind, 1});
    delayIndex = CoroutineHelper::DelayRunByTime(
        comesAfter, [this] { Step6ItemDragAnim(); }, &hand);
}

void DragHand::Step6ItemDragAnim()
{
    hand.setActive(true);
    hand.setWorldPosition(PlaceOf(shown->first));
    // The loop reads shown unchecked; Show cancels both delay and tween before it leaves shown
    // empty.
    mStep6DragAnim =
        tween::worldPosition(hand, PlaceOf(shown->second), moveSeconds).then([this] { Step6ItemDragAnim(); });
}

vec3 DragHand::PlaceOf(int slot) const
{
    return board.get("Slot" + std::to_string(slot)).worldPosition();
}
