#pragma once

#include <optional>
#include <set>
#include <string>

#include <nlohmann/json.hpp>

#include "engine/core/Math.h"

class ScriptEar;

// Finds out how the controls on the screen answer a tap, without changing the game: each is tapped in a copy
// of the process, and compared with a copy that nobody touches.
class TapTrial
{
public:
    explicit TapTrial(ScriptEar& ear) : ear(ear) {}

    // Of the controls that weren't tried before, it names those that don't give way under the finger
    // ("stiff") and those that don't click once ("silent", "stuttering"); "ok" when there are none.
    std::string tryNewControls();

private:
    // What is wrong, by the path of each control.
    nlohmann::json tryEach() const;
    nlohmann::json watch(std::optional<engine::vec2> tap) const;

    ScriptEar& ear;
    std::set<std::string> tried;
};
