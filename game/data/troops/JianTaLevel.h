#pragma once

// The strength of arrow towers of a level.
struct JianTaLevel
{
    float hp = 1000;
    float attack = 80;

    // The player's, which he can buy levels for.
    static JianTaLevel Play(float level);
    // Those of the enemy grow with his monsters.
    static JianTaLevel Monter(float level);
    static float MonterLevel();
};
