#pragma once

#include <string>

#include "engine/core/Math.h"

namespace engine {
class Object;
class Text;
} // namespace engine

// A line of words on a plate that is as large as they need.
class HintLine
{
public:
    // The words are its child "Txt_Hint".
    explicit HintLine(engine::Object& plate);

    // Makes room for these words, which may still have to be written.
    void Fit(const std::string& hint, float size);

    engine::Object& plate;
    engine::Text& words;
};
