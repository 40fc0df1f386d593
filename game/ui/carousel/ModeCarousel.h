#pragma once

#include <string>
#include <vector>

#include "engine/anim/Tween.h"
#include "engine/core/Ease.h"
#include "engine/scene/Component.h"
#include "game/ui/carousel/ModeCarouselItem.h"

// The modes of battle as a ring of cards, which turns under the finger and always comes to rest with a card
// in the middle. That card is at the scale of 1.1. Its children are the cards: the classic mode, the endless
// one, and any others.
class ModeCarousel : public engine::Behaviour
{
public:
    // Stands at the saved mode at once.
    void OpenEndless();
    // Whether that card rests in the middle.
    bool IsCentered(const std::string& card) const;

    // On to the next card of the ring, or back; the mode stays as it is.
    void OnBtnRightClick() { Step(1); }
    void OnBtnLeftClick() { Step(listCarouselItems.size() - 1); }
    // Stops where it is.
    void DisableLerpTween() { glide.cancel(); }
    // The endless card shines although it is locked, and that is stored.
    void ShowOnceTimeEff();

    void read(const pugi::xml_node& node) override;
    void wake() override;

private:
    void Follow(float moved);
    void Release(float dragged);
    void OnClickCarouselItem(size_t index);
    void Step(size_t cards);
    void GlideTo(size_t index);
    void Lay(float newTurn);
    void UpdateSelection();

    size_t Nearest() const;
    // The turn, nearest to the present one, at which a card is in the middle.
    float TurnOf(size_t index) const;

    // Over the way round, from 0 to 1.
    engine::Curve positionCurve;
    engine::Curve scaleCurve;

    std::vector<ModeCarouselItem> listCarouselItems;
    size_t center = 0;
    // Grows by 1 for each time round.
    float turn = 0;
    engine::TweenHandle glide;
};
