#pragma once

#include <string>

#include <sys/types.h>

// The game as a process of its own, told what to do line by line.
class GameProcess
{
public:
    // Runs this program again with these arguments.
    explicit GameProcess(const std::string& argument);
    ~GameProcess();

    // Sends a line and returns the answer. Throws when the game says that it failed, or has ended.
    std::string ask(const std::string& line);
    // An end without warning.
    void kill();
    // An orderly end. Throws when it is none.
    void quit();

private:
    int join();
    std::string readLine();

    pid_t process = -1;
    int input = -1;
    int output = -1;
    std::string buffer;
};
