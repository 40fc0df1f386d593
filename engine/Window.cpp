/*
 * Runs the game in a desktop window. The loop in run reads events, works out how many ticks are
 * due, runs them and draws one picture for them all. fitView decides which part of the window the
 * picture fills, and drawing and the conversion of points both rely on its result, so it has to
 * run again whenever the window's size or display changes. lastTime is shared by the loop,
 * showTick and setMinimised, and whoever lets time pass that mustn't be made up sets it anew.
 */
#include "engine/Window.h"

#include <GLES3/gl3.h>
#include <SDL2/SDL.h>

#include "engine/Engine.h"
#include "engine/audio/SoundDevice.h"
#include "engine/core/Clock.h"
#include "engine/gui/Canvas.h"
#include "engine/gui/controls/InputField.h"
#include "engine/platform/Application.h"
#include "engine/platform/Input.h"
#include "engine/platform/Screen.h"
#include "engine/platform/System.h"
#include "engine/render/Quality.h"
#include "engine/render/gpu/Device.h"
#include "engine/scene/Object.h"

namespace engine {

// Shapes are height by width, from about 1.78 to 2.4.
static constexpr float widestShape = 1920.0f / 1080;
static constexpr float tallestShape = 2592.0f / 1080;

Window::Window(const std::string& title)
{
    const Device& device = Device::openWindow(title);
    SDL_GL_SetSwapInterval(1);
    // Letters that are still to become a Chinese word are shown by the desktop.
    SDL_SetHint(SDL_HINT_IME_INTERNAL_EDITING, "1");
    // SDL may begin with text input switched on. followTyping acts only on a change, so it
    // wouldn't switch it off.
    SDL_StopTextInput();
    SoundDevice::get().open();
    System::get().connect();
    if (device.isSoftware())
        Quality::beginCoarse();
    fitView();
}

void Window::run()
{
    // Time that passed before the loop, such as for loading, gives no ticks.
    lastTime = SDL_GetPerformanceCounter();
    double sincePicture = 0;
    while (!Application::get().hasQuit()) {
        readEvents();
        if (minimised) {
            // With no place to put it, SDL leaves the event in its queue, and readEvents takes it
            // in the next turn.
            SDL_WaitEventTimeout(nullptr, 200);
            continue;
        }
        // takeTicks overwrites lastTime, so the old value is kept to tell how long this turn was.
        // Turns without a tick add up until the next picture.
        const uint64_t before = lastTime;
        const int ticks = takeTicks();
        sincePicture += double(lastTime - before) / double(SDL_GetPerformanceFrequency());
        for (int i = 0; i < ticks && !Application::get().hasQuit(); ++i)
            step();
        if (ticks > 0) {
            followTyping();
            draw();
            speed.countPicture(ticks);
            Screen::get().countPicture(std::exchange(sincePicture, 0));
        } else {
            SDL_Delay(1);
        }
    }
    SDL_HideWindow(Device::get().window());
}

// Shows a single tick and its picture outside the loop in run, and returns no sooner than a tick's
// length after lastTime.
void Window::showTick()
{
    // Pumping first brings in what the system still holds, so that the flush drops that input too.
    SDL_PumpEvents();
    SDL_FlushEvents(SDL_FIRSTEVENT, SDL_LASTEVENT);
    step();
    draw();
    Screen::get().countPicture(Clock::tick);

    const auto length = uint64_t(Clock::tick * double(SDL_GetPerformanceFrequency()));
    while (SDL_GetPerformanceCounter() - lastTime < length)
        SDL_Delay(1);
    // Set anew after the wait, so a tick that took too long isn't made up later.
    lastTime = SDL_GetPerformanceCounter();
}

// --- time

int Window::takeTicks()
{
    const uint64_t now = SDL_GetPerformanceCounter();
    // The exchange hands back the last time and leaves the present one for the next call, so no
    // time is counted twice.
    return pace.ticksFor(double(now - std::exchange(lastTime, now)) / double(SDL_GetPerformanceFrequency()));
}

// --- picture

void Window::fitView()
{
    SDL_Window* const window = Device::get().window();
    glm::ivec2 pixels, units;
    SDL_GL_GetDrawableSize(window, &pixels.x, &pixels.y);
    SDL_GetWindowSize(window, &units.x, &units.y);
    // A window without any extent would lead to a division by zero below.
    pixels = glm::max(pixels, glm::ivec2(1));
    // SDL gives the mouse in window units but the picture is in pixels: 1000 pixels on 500 units
    // make a density of 2.
    density = float(pixels.x) / float(std::max(1, units.x));

    const float shape = std::clamp(float(pixels.y) / float(pixels.x), widestShape, tallestShape);
    // Only one side shrinks. 1600 x 1600 pixels have shape 1, which becomes 1.78, so the view is
    // 900 x 1600 with margins of 350 left and right. 1000 x 3000 becomes 1000 x 2400 with 300
    // above and below.
    view.size = glm::min(
        pixels, glm::ivec2(std::lround(float(pixels.y) / shape), std::lround(float(pixels.x) * shape)));
    view.corner = (pixels - view.size) / 2;

    SDL_DisplayMode display{};
    // SDL gives a negative index on failure, and the first display is asked instead. If that fails
    // too, the rate stays 0.
    SDL_GetCurrentDisplayMode(std::max(0, SDL_GetWindowDisplayIndex(window)), &display);
    speed.setDisplay(display.refresh_rate);
    // The game's rules see a phone of that shape, so that they don't depend on the window's size.
    Screen::get().setSize(int(Screen::canvasWidth), int(std::lround(Screen::canvasWidth * shape)));
}

void Window::draw()
{
    glm::ivec2 worldSize = view.size;
    // A mostHeight of 0 sets no limit. Otherwise the width follows the height: a view of 900 x
    // 1600 drawn 800 high is 450 wide.
    if (const int most = Quality::get().mostHeight) {
        const int height = std::min({view.size.y, most, Screen::get().renderSize().y});
        worldSize = {std::max(1, view.size.x * height / view.size.y), height};
    }

    const Colour margin(0.17f, 0.12f, 0.09f, 1);
    glBindFramebuffer(GL_FRAMEBUFFER, 0);
    // A scissor left over from the last picture would keep part of the margins from being cleared.
    glDisable(GL_SCISSOR_TEST);
    glClearColor(margin.r, margin.g, margin.b, 1);
    glClear(GL_COLOR_BUFFER_BIT);
    picture::draw(view, worldSize);
    SDL_GL_SwapWindow(Device::get().window());
}

// --- the player's hand

// The margins above and below are equal, so it doesn't matter from which edge the corner is counted.
vec2 Window::toCanvas(vec2 point) const
{
    // With a density of 2, a view of 900 x 1600 and its corner at 350, 0, the point 400, 400 is
    // pixel 800, 800. That is 450, 800 within the view, the middle of the canvas. Points in the
    // margins fall outside the canvas.
    return (point * density - vec2(view.corner)) / vec2(view.size) * Screen::get().canvasSize();
}

vec2 Window::fromCanvas(vec2 point) const
{
    // The same steps backwards, so a change to one of the two needs the same in the other.
    return (point / Screen::get().canvasSize() * vec2(view.size) + vec2(view.corner)) / density;
}

void Window::readEvents()
{
    SDL_Event event;
    while (SDL_PollEvent(&event))
        handle(event);
}

static std::optional<Key> keyOf(SDL_Keycode code)
{
    static constexpr std::pair<SDL_Keycode, Key> keys[] = {
        {SDLK_ESCAPE, Key::Back},
        {SDLK_AC_BACK, Key::Back},
        {SDLK_BACKSPACE, Key::Backspace},
        {SDLK_RETURN, Key::Enter},
        {SDLK_KP_ENTER, Key::Enter},
        {SDLK_SPACE, Key::Space},
        {SDLK_a, Key::A},
        {SDLK_d, Key::D},
        {SDLK_f, Key::F},
        {SDLK_k, Key::K},
        {SDLK_m, Key::M},
        {SDLK_n, Key::N},
        {SDLK_o, Key::O},
        {SDLK_p, Key::P},
        {SDLK_r, Key::R},
        {SDLK_s, Key::S},
        {SDLK_x, Key::X},
        {SDLK_z, Key::Z},
    };
    for (const auto& [sdl, key] : keys)
        if (sdl == code)
            return key;
    return std::nullopt;
}

void Window::handle(const SDL_Event& event)
{
    Input& input = Input::get();
    switch (event.type) {
    case SDL_QUIT:
        Application::get().quit();
        // Also when the window is minimised and no tick would come.
        step();
        break;
    case SDL_WINDOWEVENT:
        handleWindow(event.window);
        break;
    case SDL_MOUSEMOTION:
        input.movePointer(toCanvas({event.motion.x, event.motion.y}));
        break;
    case SDL_MOUSEBUTTONDOWN: {
        const vec2 point = toCanvas({event.button.x, event.button.y});
        // Only a press has to begin inside the picture. Moves and releases count in the margins
        // too, so a drag that leaves the picture can still end.
        const bool isInMargin = !Box2{vec2(0), Screen::get().canvasSize()}.contains(point);
        if (event.button.button == SDL_BUTTON_LEFT && !isInMargin)
            input.pressPointer(point);
        break;
    }
    case SDL_MOUSEBUTTONUP:
        if (event.button.button == SDL_BUTTON_LEFT)
            input.releasePointer();
        break;
    case SDL_MOUSEWHEEL:
        input.turnWheel(event.wheel.preciseX, event.wheel.preciseY);
        break;
    case SDL_KEYDOWN:
        handleKey(event.key.keysym.sym, event.key.keysym.mod, event.key.repeat);
        break;
    case SDL_TEXTINPUT:
        input.typeText(event.text.text);
        break;
    }
}

void Window::handleKey(int code, int modifiers, bool repeats)
{
    Input& input = Input::get();
    // SDL sends no text for this shortcut, so the copied text is typed here. V isn't in the table
    // of keys and presses nothing else.
    if (typing && code == SDLK_v && (modifiers & (KMOD_CTRL | KMOD_GUI)))
        input.typeText(System::get().copiedText());

    const std::optional<Key> key = keyOf(code);
    // This relies on the order of Key: whatever comes from Space on also arrives as text. An empty
    // optional is less than any key, so an unknown code is no letter.
    const bool isLetter = key >= Key::Space;
    // While somebody types, letters come only through SDL_TEXTINPUT, or a typed M would also act
    // as a key. A key held down counts once, except Backspace, which goes on deleting.
    if (key && !(typing && isLetter) && (!repeats || key == Key::Backspace))
        input.pressKey(*key);
}

void Window::handleWindow(const SDL_WindowEvent& event)
{
    switch (event.event) {
    case SDL_WINDOWEVENT_SIZE_CHANGED:
    case SDL_WINDOWEVENT_DISPLAY_CHANGED:
        fitView();
        break;
    case SDL_WINDOWEVENT_MINIMIZED:
    case SDL_WINDOWEVENT_HIDDEN:
        setMinimised(true);
        break;
    case SDL_WINDOWEVENT_RESTORED:
    case SDL_WINDOWEVENT_MAXIMIZED:
    case SDL_WINDOWEVENT_SHOWN:
        setMinimised(false);
        break;
    case SDL_WINDOWEVENT_FOCUS_GAINED:
    case SDL_WINDOWEVENT_FOCUS_LOST: {
        const bool now = event.event == SDL_WINDOWEVENT_FOCUS_GAINED;
        // Only a real change is passed on, not a second event of the same sort.
        if (std::exchange(focused, now) != now)
            Application::get().focus(now);
        // The button comes up over another window.
        if (!now)
            Input::get().cancelPointer();
        break;
    }
    }
}

void Window::setMinimised(bool on)
{
    // Hiding and minimising can both be reported for one act, and the game should be paused only
    // once.
    if (std::exchange(minimised, on) == on)
        return;
    Application::get().pause(on);
    // The game hears of it in its last tick.
    if (on)
        step();
    SoundDevice::get().hold(on);
    // Without this, the time spent minimised would count as time to be made up by ticks.
    lastTime = SDL_GetPerformanceCounter();
    pace.restart();
}

void Window::followTyping()
{
    const InputField* const field = InputField::focused();
    const bool isTyping = field != nullptr;
    // SDL is told only when typing begins or ends, though this runs before every picture of the
    // loop.
    if (std::exchange(typing, isTyping) != isTyping)
        isTyping ? SDL_StartTextInput() : SDL_StopTextInput();
    if (!field)
        return;

    // Where the list of Chinese words opens.
    const Object& object = field->object();
    // The box's y grows upwards, so its top left is min.x with max.y. SDL wants that corner and a
    // size in window units, with y growing downwards.
    const vec2 corner = fromCanvas(Canvas::get().fromLocal(object, {object.box().min.x, object.box().max.y}));
    const vec2 size =
        fromCanvas(Canvas::get().fromLocal(object, {object.box().max.x, object.box().min.y})) - corner;
    const SDL_Rect place{int(corner.x), int(corner.y), int(size.x), int(size.y)};
    SDL_SetTextInputRect(&place);
}

} // namespace engine
