/*
 * Points the standard error descriptor at /dev/null, and back at its kept duplicate in the end.
 */
#include "engine/platform/StderrMute.h"

#include <cstdio>

#include <fcntl.h>
#include <unistd.h>

namespace engine {

StderrMute::StderrMute()
{
    std::fflush(stderr);
    kept = dup(STDERR_FILENO);
    const int nowhere = open("/dev/null", O_WRONLY);
    if (nowhere >= 0) {
        dup2(nowhere, STDERR_FILENO);
        close(nowhere);
    }
}

StderrMute::~StderrMute()
{
    // Buffered text must go out before the stream is back, or it would still appear.
    std::fflush(stderr);
    if (kept >= 0) {
        dup2(kept, STDERR_FILENO);
        close(kept);
    }
}

} // namespace engine
