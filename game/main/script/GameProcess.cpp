/*
 * Starts the running program once more as a child and talks to it over two pipes. ask writes one
 * line and blocks in readLine until one line has come back, so the two sides take turns. kill and
 * quit both end in join, which collects the child and sets process to -1; the destructor then has
 * only the pipes to close.
 */
#include "game/main/script/GameProcess.h"

#include <csignal>
#include <cstring>
#include <stdexcept>

#include <spawn.h>
#include <sys/wait.h>
#include <unistd.h>

extern char** environ;

GameProcess::GameProcess(const std::string& argument)
{
    // The game may end while a line is on its way; that is an error answer, not the end of the script.
    std::signal(SIGPIPE, SIG_IGN);

    int toGame[2];
    int fromGame[2];
    if (pipe(toGame) != 0 || pipe(fromGame) != 0)
        throw std::runtime_error(std::string("no pipe to the game: ") + std::strerror(errno));

    posix_spawn_file_actions_t actions;
    posix_spawn_file_actions_init(&actions);
    posix_spawn_file_actions_adddup2(&actions, toGame[0], STDIN_FILENO);
    posix_spawn_file_actions_adddup2(&actions, fromGame[1], STDOUT_FILENO);
    // The child needs only the two copies made above. Were its toGame[1] left open, it would hold
    // its own input open and never see the end of it.
    for (const int end : {toGame[0], toGame[1], fromGame[0], fromGame[1]})
        posix_spawn_file_actions_addclose(&actions, end);

    std::string program = "drive";
    std::string copy = argument;
    char* arguments[] = {program.data(), copy.data(), nullptr};
    const int failed = posix_spawn(&process, "/proc/self/exe", &actions, nullptr, arguments, environ);
    posix_spawn_file_actions_destroy(&actions);
    close(toGame[0]);
    close(fromGame[1]);
    input = toGame[1];
    output = fromGame[0];
    if (failed)
        throw std::runtime_error(std::string("the game does not start: ") + std::strerror(failed));
}

GameProcess::~GameProcess()
{
    // A signal sent to -1, which join leaves behind, would go to every process that may be
    // signalled.
    if (process > 0)
        kill();
    close(input);
    close(output);
}

std::string GameProcess::ask(const std::string& line)
{
    const std::string whole = line + "\n";
    const bool isHeard = write(input, whole.data(), whole.size()) == ssize_t(whole.size());
    // A game that can't even start says why before it ends.
    const std::string answer = readLine();
    if (!isHeard && !answer.starts_with("error: "))
        throw std::runtime_error("the game has ended");
    if (answer.starts_with("error: "))
        throw std::runtime_error(answer.substr(7));
    return answer;
}

std::string GameProcess::readLine()
{
    // One read can bring part of a line or more than one, so what follows the first line break
    // waits in buffer for the next call.
    for (;;) {
        const size_t end = buffer.find('\n');
        if (end != std::string::npos) {
            const std::string line = buffer.substr(0, end);
            buffer.erase(0, end + 1);
            return line;
        }
        char piece[4096];
        const ssize_t count = read(output, piece, sizeof piece);
        if (count <= 0)
            throw std::runtime_error("the game has ended");
        buffer.append(piece, size_t(count));
    }
}

void GameProcess::kill()
{
    ::kill(process, SIGKILL);
    join();
}

void GameProcess::quit()
{
    ask("quit");
    // The end of its input ends the game's reading loop. With input at -1, the destructor can't
    // close a number that another file has got since.
    close(std::exchange(input, -1));
    if (const int status = join(); status != 0)
        throw std::runtime_error("the game failed at its end");
}

int GameProcess::join()
{
    int status = 0;
    waitpid(process, &status, 0);
    process = -1;
    return status;
}
