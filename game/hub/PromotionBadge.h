#pragma once

#include "engine/core/Handle.h"

namespace engine {
class Object;
}

// Shows on the merge tab, for a moment, whom a victory's box has promoted.
class PromotionBadge : public engine::Tracked
{
public:
    explicit PromotionBadge(engine::Object& head) : head(head) {}

    // A box that is doubled tells twice.
    void Note(int kind, int levels);
    // The hub opens.
    void Show();

private:
    engine::Object& head;
    int promoted = 0;
    int gain = 0;
};
