/*
 * Grows the parcel button into view when the clock says that a parcel is due, and shrinks it away
 * when it is not. TabOpened places the button and judges at once, while Run compares the clock
 * with the last known state and acts only on a change.
 */
#include "game/merge/parcel/ParcelIcon.h"

#include "game/merge/BoardHooks.h"
#include "game/merge/common/pageHelpers.h"
#include "game/merge/parcel/ParcelClock.h"
#include "game/ui/dialogs/HubWindows.h"

static constexpr float growSeconds = 0.2f;

ParcelIcon::ParcelIcon(Object& hub, const BoardHost& host)
    : Root_express(hub.get("Root_Top/Top/Root_express")), boardPlace(hub.get("Root_Top/Top/Pos_express")),
      fromBoardPlace(Root_express.position() - boardPlace.position())
{
    // The clock starts with zero as its due time, so without this a parcel would be due at once.
    ParcelClock::Instance().Restart();
    onTap(host, Root_express.get("Btn_express"), [this] {
        if (isShown)
            BoardHooks::get().ParcelTapped();
    });
}

void ParcelIcon::TabOpened(HubTab opened)
{
    tab = opened;
    if (tab != HubTab::Shop) {
        const bool isOverBoard = tab == HubTab::Merge;
        Root_express.setPosition(boardPlace.position() + (isOverBoard ? vec3(0) : fromBoardPlace));
        Root_express.get("Btn_express/Body")
            .setScale(isOverBoard ? boardPlace.size().x / Root_express.size().x : 1);
    }
    Judge();
}

void ParcelIcon::Judge()
{
    isDue = ParcelClock::Instance().IsDue();
    ShowHideExpress(isDue && tab != HubTab::Shop && !HubWindows::Instance().IsAnyOpen());
}

void ParcelIcon::Return()
{
    if (tab != HubTab::Merge)
        Judge();
}

void ParcelIcon::Run()
{
    if (isDue == ParcelClock::Instance().IsDue())
        return;
    // On the board a parcel that comes due is noted here but stays hidden until the next judging.
    isDue = !isDue;
    isDue ? Return() : Hide();
}

void ParcelIcon::ShowHideExpress(bool isLargen)
{
    if (isShown == isLargen)
        return;
    isShown = isLargen;
    growth.cancel();
    Root_express.setActive(true);
    growth = tween::scale(Root_express, isShown ? 1 : 0, growSeconds).then([this] {
        Root_express.setActive(isShown);
    });
}
