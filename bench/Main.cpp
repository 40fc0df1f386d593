// Measures the game beside bare versions of the same work. Ends with 1 when something is far too slow.

#include <cstdio>

#include "bench/Bench.h"
#include "bench/Rows.h"
#include "engine/core/Log.h"

int main()
{
    engine::log::setQuiet(true);
    std::printf("%-50s %12s  %12s  %8s   %11s\n", "", "game", "bare", "ratio", "budget");
    benchField();
    benchSettings();
    benchGame();
    return isFarOver() ? 1 : 0;
}
