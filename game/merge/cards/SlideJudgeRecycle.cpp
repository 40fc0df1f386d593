/*
 * Tracks whether the finger is over the bin and carries out a sale when a card is dropped there.
 * Enter and exit events keep the flag and the frame line in step; the drop itself is noticed by
 * SliderJudgeItem, which asks for the flag and then calls RecycleItem.
 */
#include "game/merge/cards/SlideJudgeRecycle.h"

#include "engine/anim/Animator.h"
#include "engine/gui/touch/PointerRelay.h"
#include "game/app/core/GameAudio.h"
#include "game/data/coins/CoinUnit.h"
#include "game/merge/BoardHost.h"
#include "game/merge/NewCompositeManager.h"
#include "game/ui/hints/GUI_HintPanel.h"
#include "game/ui/hints/HintColours.h"

static constexpr int refundSize = 45;

SlideJudgeRecycle::SlideJudgeRecycle(Object& root, BoardHost& host) : root(root), host(host)
{
    PointerRelay& relay = PointerRelay::of(root);
    // The handlers keep a pointer to this object, so it must not be moved or copied elsewhere
    // while they are set.
    relay.set(PointerEvent::Enter, [this](const PointerEvent&) { Hover(true); });
    relay.set(PointerEvent::Exit, [this](const PointerEvent&) { Hover(false); });
}

void SlideJudgeRecycle::Hover(bool isOver)
{
    hasFinger = isOver;
    root.get("Img_line").setActive(isOver);
}

void SlideJudgeRecycle::RecycleItem(int slot) const
{
    // The sale comes first because it yields the refund that the hint and the flying coins show.
    // The slot's picture isn't touched here; the caller clears it.
    const std::string refund = NewCompositeManager::Instance().RecycleItem(slot);
    GameAudio::PlayAudio("soure_shaoliangjinbi");
    GUI_HintPanel::Open().ShowCompositeFullHint("+" + shortCoins(refund), hintColours::magenta, refundSize);
    host.FlyCoinsAnim(refund, root.worldPosition());
    Shake();
}

void SlideJudgeRecycle::Shake() const
{
    root.get<Animator>("").play("RecycleBinAinm_1");
}
