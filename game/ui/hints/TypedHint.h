#pragma once

#include "engine/scene/Scheduler.h"
#include "game/ui/hints/HintLine.h"

// A line that appears letter by letter, stays for a moment and fades.
class TypedHint
{
public:
    explicit TypedHint(engine::Object& plate) : line(plate) {}

    bool IsShown() const;
    // The height is that above the middle of the screen.
    void Show(const std::string& hint, float size, float height);

private:
    static engine::Routine Type(engine::Handle<engine::Text> words, engine::Handle<engine::Object> plate,
                                std::string hint);

    HintLine line;
};
