#pragma once

#include <array>

#include "engine/core/Handle.h"

namespace engine {
class Object;
}

// Shows on the merge tab, for a moment, whose level has risen while the hub was closed.
class PromotionBadge : public engine::Tracked
{
public:
    explicit PromotionBadge(engine::Object& head);

    // The hub closes, and it opens.
    void Remember();
    void Show();

private:
    engine::Object& head;
    std::array<int, 4> levelsBefore;
};
