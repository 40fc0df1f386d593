#pragma once

// What a lucky number is worth to each kind of troops, tier by tier. The battle goes by it, and the player
// reads it.
struct LuckBonus
{
    explicit LuckBonus(int number);

    // Warriors: chances in a hundred.
    int critical;
    int rebound;
    int dodge;
    // Archers: attack speed; per cent more attack, and the arrows of one shot; metres of range.
    float quickness;
    int archery;
    int arrows;
    float range;
    // Mages: per cent more attack; per cent less damage taken; seconds less between two spells.
    int power;
    int protection;
    float focus;
};
