#pragma once

// What is stored when the player leaves, and made good when he returns.
class Session
{
public:
    // From now on the application's events lead here.
    static void Connect();

private:
    static void Leave();
    static void Return();
};
