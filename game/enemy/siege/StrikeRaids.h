#pragma once

class EnemyAttacked;

// On strike levels a few monsters come out of the ground behind the player's army once it storms ahead, and
// later a larger group cuts off its way.
class StrikeRaids
{
public:
    explicit StrikeRaids(EnemyAttacked& director) : director(director) {}

    void Run();

private:
    // The battle waits while the camera flies to where it will happen.
    void ShowRaid();
    void LaunchRaid();
    void LaunchStrike();

    EnemyAttacked& director;
    // The player has been near the headquarters.
    bool IsQixiTance = false;
    bool IsRaid = false;
    bool IsRaidInterdict = false;
    // Raiders are there, and the player still sees the warning.
    bool IsOverMidline = false;
};
