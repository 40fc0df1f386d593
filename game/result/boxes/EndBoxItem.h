#pragma once

#include "engine/core/Handle.h"
#include "engine/core/Math.h"
#include "game/result/boxes/EndBoxes.h"

namespace engine {
class Object;
}

// One box on the screen: closed, or open with its content in its place.
class EndBoxItem
{
public:
    explicit EndBoxItem(engine::Object& box) : box(box) {}

    void ResetInfo();
    bool isClick() const { return isOpen; }
    engine::vec3 Place() const;

    // A glove points at it.
    void ShowTutorialTips(bool isShow);
    // It calls for attention.
    void Shake();
    // It was tapped without a key, and says so until there are keys again.
    void AskForKey();
    void ForgetKey();

    // The lid flies up; ShowContent follows.
    void Open(EndBoxType content);
    // Returns the coins that it shows.
    int64_t ShowContent(const EndBoxes& boxes, EndBoxes::Worth worth);

private:
    void PlayBoxAnim(const char* clip);

    engine::Object& box;
    EndBoxType content = EndBoxType::None;
    bool isOpen = false;
};
