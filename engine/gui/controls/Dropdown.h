#pragma once

#include <cstddef>
#include <functional>

#include "engine/scene/Component.h"

namespace engine {

// A choice of one among several. Its button opens and closes the child "List", whose buttons are the entries;
// the child "Text" repeats the "Text" of the chosen one.
class Dropdown : public Component
{
public:
    size_t value() const { return chosen; }
    void setValue(size_t entry);
    // Whoever changed it.
    std::function<void(size_t)> onValueChanged;

    void wake() override;

private:
    size_t chosen = 0;
};

} // namespace engine
