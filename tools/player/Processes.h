#pragma once

#include <functional>

// A process can start the game only once, so each run of it gets its own.
class Processes
{
public:
    explicit Processes(int atOnce) : atOnce(atOnce) {}

    // Waits until there is room for one more.
    void Start(const std::function<void()>& work);
    // Waits for all. False if one has crashed or logged an error.
    bool Finish();

    // Ends this process where it stands: nothing is stored or cleared up any more.
    [[noreturn]] static void End();

private:
    void AwaitOne();

    const int atOnce;
    int running = 0;
    bool isSound = true;
};
