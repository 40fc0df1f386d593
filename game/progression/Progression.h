#pragma once

// Ties tasks, expeditions and the sign-in to the game's clock and to the hub's menu.
class Progression
{
public:
    // After the hub's.
    static void Connect();
};
