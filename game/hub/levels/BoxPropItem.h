#pragma once

namespace engine {
class Object;
}

// The button of one kind of chests, with their number and the time until the first of them is ready.
class BoxPropItem
{
public:
    BoxPropItem(engine::Object& slot, int id) : slot(slot), mId(id) {}

    void UpdateShow();
    // Every tick.
    void UpdateTime();

private:
    engine::Object& slot;
    int mId;
    int shownSeconds = -1;
};
