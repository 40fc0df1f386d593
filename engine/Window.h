#pragma once

#include <string>

#include "engine/core/Math.h"
#include "engine/render/Pace.h"
#include "engine/render/Picture.h"
#include "engine/render/SpeedWatch.h"

union SDL_Event;
struct SDL_WindowEvent;

namespace engine {

// Shows the game on the desktop and carries the player's hand to it. A wide window shows the portrait view
// in its middle.
class Window
{
public:
    // Throws when there is no display, with what a person can do about it.
    explicit Window(const std::string& title);

    // Ticks and draws until the game has quit.
    void run();

    // One tick and its picture, at the speed of a clock. For a script that plays by itself: the person in
    // front of it can only watch.
    void showTick();

private:
    void readEvents();
    void handle(const SDL_Event& event);
    void handleKey(int code, int modifiers, bool repeats);
    void handleWindow(const SDL_WindowEvent& event);
    void setMinimised(bool on);
    void fitView();
    // Between SDL's positions in the window and the canvas.
    vec2 toCanvas(vec2 point) const;
    vec2 fromCanvas(vec2 point) const;
    void followTyping();

    // How many ticks the time since the last call is worth.
    int takeTicks();
    void draw();

    // The part of the window that shows the game.
    picture::Place view;
    // How many pixels a unit of SDL's mouse positions has.
    float density = 1;

    bool minimised = false;
    bool focused = true;
    bool typing = false;

    uint64_t lastTime = 0;
    Pace pace;
    SpeedWatch speed;
};

} // namespace engine
