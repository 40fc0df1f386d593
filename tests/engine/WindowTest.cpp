#include "tests/Common.h"

#include <SDL2/SDL.h>

#include "engine/Engine.h"
#include "engine/Window.h"
#include "engine/assets/Assets.h"
#include "engine/gui/Canvas.h"
#include "engine/gui/controls/Button.h"
#include "engine/gui/controls/InputField.h"
#include "engine/platform/Application.h"
#include "engine/platform/Input.h"

namespace {

std::string story;

void push(SDL_EventType type, SDL_WindowEventID what = SDL_WINDOWEVENT_NONE)
{
    SDL_Event event{};
    event.type = type;
    event.window.event = Uint8(what);
    SDL_PushEvent(&event);
}

// A part of the view, from the upper left corner.
void pushButton(SDL_EventType type, vec2 part)
{
    int width = 0, height = 0;
    SDL_GetWindowSize(SDL_GL_GetCurrentWindow(), &width, &height);
    SDL_Event event{};
    event.type = type;
    event.button.button = SDL_BUTTON_LEFT;
    event.button.x = int(part.x * float(width));
    event.button.y = int(part.y * float(height));
    SDL_PushEvent(&event);
}

void pushKey(SDL_Keycode code)
{
    SDL_Event event{};
    event.type = SDL_KEYDOWN;
    event.key.keysym.sym = code;
    SDL_PushEvent(&event);
}

// While the window is minimised no tick comes that could bring it back.
Uint32 restore(Uint32, void*)
{
    push(SDL_WINDOWEVENT, SDL_WINDOWEVENT_RESTORED);
    return 0;
}

// A hand on the desktop, with one action every few ticks.
struct Hand : Behaviour
{
    std::vector<std::function<void()>> actions;
    size_t ticks = 0;

    void update(float) override
    {
        const Input& input = Input::get();
        story += input.wasKeyPressed(Key::Back) ? "back " : input.wasKeyPressed(Key::K) ? "k " : "";
        // More ticks than a slow machine catches up with between two looks at its events.
        constexpr size_t pause = 8;
        if (ticks++ % pause == 0 && ticks / pause < actions.size())
            actions[ticks / pause]();
    }
};

void useAWindow()
{
    setenv("SDL_VIDEODRIVER", "offscreen", 1);
    setenv("SDL_AUDIODRIVER", "dummy", 1);
    registerElements();
    Window window("test");

    Template("scene", R"(<Object><Canvas scale="0.01">
        <Button name="Button" box="0 1820 100 100"/>
        <Image name="Field" box="0 0 1080 200"><input/><Text name="Text"/></Image>
    </Canvas></Object>)")
        .instantiateScene();
    Object& canvas = Canvas::get().object();
    canvas.get<Button>("Button").onClick([] { story += "click "; });

    int64_t pausedAt = 0;
    Application& application = Application::get();
    application.onPause = [&](bool on) {
        const int64_t now = Clock::get().frame();
        story += on ? "pause " : "resume after " + std::to_string(now - pausedAt) + " tick ";
        pausedAt = now;
    };
    application.onFocus = [](bool on) { story += on ? "focus " : "blur "; };
    application.onQuit = [] { story += "quit"; };

    Object::create("hand").add<Hand>().actions = {
        [] {
            pushButton(SDL_MOUSEBUTTONDOWN, {0.05f, 0.98f});
        },
        [] {
            pushButton(SDL_MOUSEBUTTONUP, {0.05f, 0.98f});
        },
        [] { pushKey(SDLK_k); },
        [] { pushKey(SDLK_ESCAPE); },
        // Another window gets in the way of a click.
        [] {
            pushButton(SDL_MOUSEBUTTONDOWN, {0.05f, 0.98f});
        },
        [] { push(SDL_WINDOWEVENT, SDL_WINDOWEVENT_FOCUS_LOST); },
        [] {
            push(SDL_WINDOWEVENT, SDL_WINDOWEVENT_MINIMIZED);
            SDL_AddTimer(300, restore, nullptr);
        },
        [] { push(SDL_WINDOWEVENT, SDL_WINDOWEVENT_FOCUS_GAINED); },
        [] {
            pushButton(SDL_MOUSEBUTTONDOWN, {0.5f, 0.05f});
        },
        [] {
            pushButton(SDL_MOUSEBUTTONUP, {0.5f, 0.05f});
        },
        // Now it is a letter of a text.
        [] { pushKey(SDLK_k); },
        [] {
            push(SDL_QUIT);
            push(SDL_QUIT);
        },
    };
    window.run();
    std::fprintf(stderr, "story: %s, %d errors", story.c_str(), log::errorCount());
    std::exit(0);
}

} // namespace

// In a process of its own, since a process has either a window or none.
TEST(WindowDeathTest, CarriesThePlayersHandAndTellsTheGameWhatHappens)
{
    GTEST_FLAG_SET(death_test_style, "threadsafe");
    EXPECT_EXIT(useAWindow(), testing::ExitedWithCode(0),
                "story: click k back blur pause resume after 1 tick focus quit, 0 errors");
}
