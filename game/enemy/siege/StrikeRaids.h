#pragma once

class EnemyAttacked;
class Fighter;

// On strike levels a few monsters come out of the ground behind the player's army once it storms ahead. Only
// if that raid never came about, a larger group cuts off its way later.
class StrikeRaids
{
public:
    explicit StrikeRaids(EnemyAttacked& director) : director(director) {}

    void Run();
    // The warning alone: a banner, and the camera is out of the player's hands.
    void AttackQiXi() const;
    // Raiders who pass everybody by and go for the headquarters. No level has them yet.
    void LaunchAttackTower();

private:
    // Whenever a monster has joined.
    void Consider();
    // The battle waits while the camera flies to where it will happen.
    void BeginRaid();
    void LaunchRaid();
    void SendRaiders(void (Fighter::*order)());
    void LaunchStrike();

    EnemyAttacked& director;
    // The player has been near the headquarters.
    bool IsQixiTance = false;
    int monstersSeen = 0;
    // Each of the two is decided on once.
    bool IsCanRaid = false;
    bool IsCanRaidInterdict = false;
    // The first one has come about.
    bool Is_StartQixi = false;
    // Raiders are there, and the player still sees the warning.
    bool IsOverMidline = false;
};
