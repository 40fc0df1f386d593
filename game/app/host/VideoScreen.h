#pragma once

#include <functional>
#include <optional>

#include "engine/scene/Component.h"

namespace engine {
class Image;
class Text;
} // namespace engine

// What stands in for a video where there is none: a countdown over the whole screen. It runs on real time,
// since the game stands still behind it.
class VideoScreen : public engine::Behaviour
{
public:
    void read(const pugi::xml_node& node) override;
    void wake() override;
    void update(float) override;

    float SecondsLeft() const { return secondsLeft; }
    // As the player's finger on the close button would.
    void Close();

    // Called once, when the screen was closed.
    std::function<void(bool watched)> onClose;
    // Closes by itself after so many seconds.
    std::optional<float> closesAfter;

private:
    bool IsOver() const { return secondsLeft <= 0; }
    void ShowTimeLeft();

    float length = 0;
    float secondsLeft = 0;
    engine::Image* bar = nullptr;
    engine::Text* countdown = nullptr;
};
