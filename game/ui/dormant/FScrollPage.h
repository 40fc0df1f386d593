#pragma once

#include <functional>
#include <vector>

#include "engine/anim/Tween.h"
#include "engine/scene/Component.h"

// A row or a column of pages that follows the finger and comes to rest with one of them in the middle, larger
// than the others. The pages are the children of "Content", whatever places the template gives them.
class FScrollPage : public engine::Behaviour
{
public:
    // Lays the pages out and glides to one of them. Without numbers of their own they count from 0.
    void Init(int defultID, std::vector<int> itemIDs = {});
    // The first page for a number that none has.
    void MoveToItemID(int itemID);

    // Another page than before has come to rest in the middle.
    std::function<void(int itemID)> OnScrollPitch;

    void read(const pugi::xml_node& node) override;
    void update(float SecTime) override;

private:
    engine::Object& Content() const;
    void MoveTo(float newPlace);
    int Nearest() const;
    void MoveScrollItem(float fingerMoved);
    void LetGo();

    std::vector<int> ids;
    // From the first page towards the last.
    engine::vec2 direction{1, 0};
    // From one page to the next, in units.
    float step = 0;
    // From 0 to 1: how much the pages lag behind the finger, and how soon they stop after it.
    float SlideCoefficient = 0;
    // What the page in the middle is larger.
    float PicthScale = 0;

    // Of the first page.
    float place = 0;
    engine::TweenHandle glide;
    int NowItemID = -1;

    bool isHeld = false;
    // The tick in which the finger last moved, and how far.
    int64_t lastMoved = 0;
    float pace = 0;
    float coastSeconds = 0;
};
