/*
 * Opens the window, starts the game in it and runs until the window is done. Wrong arguments end
 * with 2, a failure with 1.
 */
#include <cstdio>
#include <exception>
#include <string_view>

#include "engine/Window.h"
#include "engine/platform/System.h"
#include "game/main/Game.h"

int main(int count, char** words)
{
    const bool dev = count == 2 && std::string_view(words[1]) == "--dev";
    if (count > 1 && !dev) {
        std::fprintf(stderr, "usage: tinkermarch [--dev]\n");
        return 2;
    }

    try {
        // Made before Start, and gone again before the handler below runs, as it belongs to the
        // try block.
        engine::Window window("Tinkermarch");
        Game::Start({.assets = engine::System::programFolder() + "assets/",
                     .store = engine::System::playerFolder("tinkermarch"),
                     .asksForDate = true,
                     .dev = dev});
        window.run();
    } catch (const std::exception& failure) {
        // The raw text goes to the console, the translated one to the player.
        std::fprintf(stderr, "%s\n", failure.what());
        engine::System::showFailure("Tinkermarch", Game::Explain(failure));
        return 1;
    }
    return 0;
}
