/*
 * Runs pieces of work in child processes, at most atOnce side by side, and gathers from their exit
 * codes whether all went well.
 */
#include "tools/player/Processes.h"

#include <cstdio>

#include <sys/wait.h>
#include <unistd.h>

#include "engine/core/Log.h"

void Processes::Start(const std::function<void()>& work)
{
    if (running >= atOnce)
        AwaitOne();
    // The child inherits a copy of unwritten output and would print it a second time.
    std::fflush(stdout);
    if (fork() == 0) {
        engine::log::guarded("player", work);
        End();
    }
    ++running;
}

bool Processes::Finish()
{
    while (running > 0)
        AwaitOne();
    return isSound;
}

void Processes::End()
{
    std::fflush(stdout);
    _exit(engine::log::errorCount() > 0);
}

void Processes::AwaitOne()
{
    int status = 0;
    const bool hasEnded = wait(&status) > 0;
    isSound &= hasEnded && status == 0;
    --running;
}
