#pragma once

#include <exception>
#include <string>

// The whole game, for a window and for scripts.
class Game
{
public:
    struct Options
    {
        // What the packer made.
        std::string assets{};
        // Where the player's entries are kept; nowhere if empty.
        std::string store{};
        // The player skips the tutorial, as most tests and tools want him to.
        bool isTaught = false;
        // The network is asked for the date. Scripts, tests and tools keep their own.
        bool asksForDate = false;
        // Keys that help to build the game, see DevKeys.
        bool dev = false;
    };

    // Shows the loader. From then on every engine::step() is a tick of the game.
    static void Start(const Options& options);
    // Why it can't start or go on, in the player's language.
    static std::string Explain(const std::exception& failure);
};
