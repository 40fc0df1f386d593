#include <cstdio>

#include "bench/Rows.h"
#include "engine/core/Log.h"

int main()
{
    engine::log::setQuiet(true);
    std::printf("%-46s %12s  %12s  %8s   %11s\n", "one core", "game", "bare", "ratio", "budget");
    benchField();
    benchSettings();
    benchGame();
    return 0;
}
