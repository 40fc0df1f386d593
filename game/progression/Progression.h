#pragma once

// Ties tasks, expeditions and the sign-in to the game's clock and to the hub's menu.
class Progression
{
public:
    // After the hub's.
    static void Connect();

    // Once the profile is read, and in every tick from then on.
    static void Init();
    static void Update();
};
