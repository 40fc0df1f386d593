/*
 * Plays the animations that follow a change on the board and frees the slots involved when they
 * end. Spawn and Merge announce the card to its army, animate it and pass it to
 * FlyToShowItemByType. A card that stays shows its army's raise at once; any other flies there,
 * and ReachArmy then shows what the slot holds now. The callbacks run later, so they copy the
 * arrival but refer to this object and its slots, which must outlive them.
 */
#include "game/merge/cards/CardMoves.h"

#include "game/app/core/GameAudio.h"
#include "game/merge/BoardHooks.h"
#include "game/merge/BoardHost.h"
#include "game/merge/NewCompositeManager.h"
#include "game/merge/army/UI_ItemShow.h"
#include "game/ui/movements/AnimationControl.h"

static constexpr const char* voices[] = {"sound_dashu2", "sound_qingnian2", "sound_shaonian2",
                                         "sound_zhengtai2"};
static constexpr float shrinkSeconds = 0.2f;

static NewCompositeManager& board()
{
    return NewCompositeManager::Instance();
}

CardMoves::CardMoves(const BoardHost& host, BoardSlots& slots, UI_ItemShow& armies)
    : host(host), slots(slots), armies(armies)
{
}

void CardMoves::Spawn(const Arrival& arrival, Action placed)
{
    // The army is told to wait before anything moves. ShowRaise ends that wait with ReceiveCard
    // under the same condition, so the two calls stay paired.
    Announce(arrival);
    Play("soure_kapaichuxian");
    At(arrival.slot).Init(arrival.card);
    AnimationControl::Instance()->SinglePlaceAnim(At(arrival.slot).Item(), [=, this] {
        // A card that flies on keeps its slot taken; ReachArmy or SlideHome releases it.
        if (arrival.fate == Arrival::Fate::Stays)
            board().Release(arrival.slot);
        FlyToShowItemByType(arrival);
        placed();
    });
}

void CardMoves::Merge(int origin, const Arrival& arrival, Merger merger, Action settled)
{
    Announce(arrival);
    Play("soure_kapaizuhe");
    NewCompositeItem& target = At(arrival.slot);
    // The origin goes to the front after the target, so that the moving card passes above the one
    // it joins.
    target.Slot().toFront();
    At(origin).Slot().toFront();

    // The target is captured by reference, so the vector of slots must not grow or shrink while a
    // merge runs.
    const auto landed = [=, this, &target] {
        At(origin).Init({});
        board().Release(origin);
        target.Init(arrival.card);
        target.Sparkle();
        // A quick hand may take it again while it still pulses.
        if (arrival.fate == Arrival::Fate::Stays)
            board().Release(arrival.slot);
    };
    const auto pulsed = [=, this] {
        FlyToShowItemByType(arrival);
        settled();
    };
    AnimationControl::Instance()->CompositeAnim(At(origin).Item(), target.Item(), merger == Merger::Automatic,
                                                landed, pulsed);
}

void CardMoves::Place(int slot) const
{
    // Shows the stored card, so the board must have been changed before this call.
    At(slot).Init(NewCompositeManager::Card(slot));
    AnimationControl::Instance()->PlaceItemAnim(At(slot).Item(), cardReturned);
}

void CardMoves::SlideHome(int slot) const
{
    // Held until the slide ends, so that nothing else uses the slot meanwhile. The release comes
    // before cardReturned, whose listener thus finds the slot free.
    board().Hold(slot);
    At(slot).Lower();
    AnimationControl::Instance()->RestoreAnim(At(slot).Item(), [this, slot] {
        board().Release(slot);
        cardReturned();
    });
}

// --- from the board to the army

void CardMoves::Announce(const Arrival& arrival) const
{
    if (arrival.hasRaisedArmy)
        armies.Of(arrival.card.kind).AwaitCard();
}

void CardMoves::FlyToShowItemByType(const Arrival& arrival)
{
    if (arrival.fate == Arrival::Fate::Stays)
        return ShowRaise(arrival);

    const int kind = arrival.card.kind;
    // Matched by EndFlight in ReachArmy, for the same kind.
    board().BeginFlight(kind);
    if (arrival.fate == Arrival::Fate::Feeds) {
        Play(voices[kind]);
        Play("soure_kapaishengji");
    }
    Object& card = At(arrival.slot).Item();
    // Raises the whole slot, so that the card flies over its neighbours.
    At(arrival.slot).Slot().toFront();
    AnimationControl::Instance()->MoveToTarget(card, armies.Of(kind).GetPos(), [=, this, &card] {
        tween::scale(card, 0, shrinkSeconds).then([=, this] { ReachArmy(arrival); });
    });
}

void CardMoves::ReachArmy(const Arrival& arrival)
{
    const int slot = arrival.slot;
    Object& card = At(slot).Item();
    // Read before Init, which puts the card back at rest in its slot and would lose the place.
    const vec3 atArmy = card.position();
    board().EndFlight(arrival.card.kind);
    At(slot).Init(NewCompositeManager::Card(slot));

    // In a swap, the card now stored in the slot grows from nothing at the army and then slides
    // home, where the slot is released. Otherwise nothing more moves and it is released at once.
    if (arrival.fate == Arrival::Fate::Swaps) {
        card.setPosition(atArmy);
        card.setScale(0);
        tween::scale(card, 1, shrinkSeconds).then([this, slot] { SlideHome(slot); });
    } else {
        board().Release(slot);
    }
    ShowRaise(arrival);
}

void CardMoves::ShowRaise(const Arrival& arrival) const
{
    if (!arrival.hasRaisedArmy)
        return;
    CompositeShowItem& army = armies.Of(arrival.card.kind);
    if (arrival.isMilestone) {
        army.ShowFireworks();
        BoardHooks::get().MilestoneShown();
    }
    army.ReceiveCard();
}

void CardMoves::Play(const char* sound) const
{
    // Cards go on merging while the hub is closed, but then without sound.
    if (host.IsOpen())
        GameAudio::PlayAudio(sound);
}
