#pragma once

#include <functional>

#include "game/hud/endless/EndLessItem.h"

class UIBase;

// One card at its largest, over everything else: to be read, or to be had for a video.
class BuffDescription
{
public:
    explicit BuffDescription(UIBase& screen);

    // With the key of a remark, if there is one.
    void Tell(const BuffDate& buff, EndLessBuffType type, const char* remark = "");

    struct Offer
    {
        // The key of the button's words.
        const char* label;
        bool isDouble = false;
        std::function<void()> accepted;
        std::function<void()> declined{};
    };
    void Ask(const BuffDate& buff, EndLessBuffType type, Offer offer);

    void Hide();

private:
    void Show(const BuffDate& buff, EndLessBuffType type, Offer asked);
    void Answer(std::function<void()> answer);

    engine::Object& Root_Des;
    const EndLessItem Item_DesItem;
    Offer offer{};
};
