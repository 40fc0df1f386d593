#pragma once

#include <functional>

#include "game/app/panels/UIBase.h"
#include "game/result/ResultVideo.h"

class EndBoxes;

// The window that asks after the claim whether a video should double all open boxes.
class DoubleAward
{
public:
    struct Answers
    {
        std::function<void()> Decline;
        // The video was watched.
        std::function<void()> Take;
    };
    DoubleAward(UIBase& panel, const Answers& answers);

    void Show(const EndBoxes& boxes);

private:
    void Hide();

    engine::Object& window;
    ResultVideo video;
};
