#pragma once

// Asks on any screen whether to leave the game. A battle waits for the answer.
class BackKey
{
public:
    // Listens for the answer.
    static void Connect();
    static void Pressed();
};
