#pragma once

#include <string>

#include "engine/core/Math.h"

namespace engine {
class Object;
}

// The coins that rise from a card when it pays.
class IncomeLabel
{
public:
    explicit IncomeLabel(engine::Object& root);

    void Show(const std::string& coins) const;
    void Hide() const;

private:
    engine::Object& root;
    const engine::vec3 home;
};
