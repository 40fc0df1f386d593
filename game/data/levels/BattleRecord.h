#pragma once

// What the end of a normal battle changes in the profile, and with that in the difficulty of the next ones.
class BattleRecord
{
public:
    static void Count(bool isSucceed, int seconds);
};
