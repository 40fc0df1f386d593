// Measures the game beside bare versions of the same work. Ends with 1 when something is far too slow.
// bench [game | screens]

#include <cstdio>
#include <string_view>

#include "bench/Bench.h"
#include "bench/Rows.h"
#include "engine/core/Log.h"

int main(int count, char** arguments)
{
    const std::string_view only = count > 1 ? arguments[1] : "";
    engine::log::setQuiet(true);
    if (only == watchedGame) {
        runWatchedGame();
        return 0;
    }
    if (!only.empty() && only != "game" && only != "screens") {
        std::fputs("bench [game | screens]\n", stderr);
        return 2;
    }

    std::printf("%-60s %12s  %12s  %8s   %11s\n", "", "game", "bare", "ratio", "budget");
    if (only != "screens") {
        benchField();
        benchSettings();
        benchGame();
    }
    if (only != "game")
        benchScreens();
    return isFarOver() ? 1 : 0;
}
