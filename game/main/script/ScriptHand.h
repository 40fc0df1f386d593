#pragma once

#include <functional>
#include <optional>
#include <string>

#include "engine/core/Math.h"

namespace engine {
class Object;
}

// The player's hand in a script: it finds things by their names and touches them as a finger would, tick by
// tick.
class ScriptHand
{
public:
    // step runs one tick of the game.
    explicit ScriptHand(std::function<void()> step) : step(std::move(step)) {}

    // The object at "PANEL:path", or at a path in the scene; nothing when it doesn't exist. Throws for a
    // panel that the game doesn't have.
    static engine::Object* find(const std::string& path);
    static bool isShown(const std::string& path);
    // The object that must exist.
    static engine::Object& get(const std::string& path);
    // Where it can be seen, as a point of the canvas.
    static std::optional<engine::vec2> place(const engine::Object& object);

    // Each returns the path of what took the touch.
    std::string press(const std::string& target);
    std::string release();
    std::string tap(const std::string& target);
    std::string drag(const std::string& from, const std::string& to, double seconds);
    std::string type(const std::string& target, const std::string& text);
    // Waits for a glove and does what it shows: a tap where it rests, or the drag that it repeats.
    // Nothing if none comes in time, or the goal is reached first.
    std::optional<std::string> obey(double seconds, const std::function<bool()>& isThere = {});

private:
    // An object, "540,960", or "+0,-300" and "+-300,0" from where the finger is.
    engine::vec2 point(const std::string& target) const;

    std::function<void()> step;
    engine::vec2 finger{0};
    std::string pressed;
};
