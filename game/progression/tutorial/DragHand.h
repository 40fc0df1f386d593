#pragma once

#include <optional>

#include "engine/anim/Tween.h"
#include "game/merge/NewCompositeManager.h"

// The glove that carries a card onto its twin, over and over.
class DragHand
{
public:
    DragHand(engine::Object& hand, const engine::Object& board) : hand(hand), board(board) {}

    // Nothing hides it. The pair that it shows already changes nothing.
    void Show(std::optional<NewCompositeManager::Pair> pair);

private:
    void Step6ItemDragAnim();
    engine::vec3 PlaceOf(int slot) const;

    engine::Object& hand;
    const engine::Object& board;
    std::optional<NewCompositeManager::Pair> shown;
    engine::TweenHandle mStep6DragAnim;
    int delayIndex = 0;
};
