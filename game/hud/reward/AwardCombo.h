#pragma once

#include "engine/core/Handle.h"

class Combo;

namespace engine {
class Object;
}

// The kills in a row with the time that is left for the next one, and the three boxes that they light up.
class AwardCombo : public engine::Tracked
{
public:
    AwardCombo(engine::Object& counter, engine::Object& boxes) : counter(counter), boxes(boxes) {}

    void Reset();
    void Show(const Combo& combo);
    void Hide();
    void ShowBoxes(const Combo& combo);

private:
    void Light(int index);
    engine::Object& Box(int index) const;

    engine::Object& counter;
    engine::Object& boxes;
    int shownKills = 0;
    int litBoxes = 0;
};
