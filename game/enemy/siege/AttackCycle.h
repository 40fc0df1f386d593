#pragma once

class Army;
class EnemyAttacked;
class MinerQuota;

// The attacks of a siege, one after the other: a raid by some, or an offensive of all that ends with a
// retreat. Between them the enemy gathers his army again.
class AttackCycle
{
public:
    AttackCycle(EnemyAttacked& director, MinerQuota& quota);

    // The next move is decided.
    void EnemyInto();
    void Run(float SecTime);

    bool IsStartAttack() const { return hasStarted; }
    // The headquarters may call for help in this cycle.
    bool IsConvene() const { return mayCall; }

private:
    int OffensiveSize() const;
    int RaidSize();
    int RetreatThreshold() const;
    // Enough are there for the next move.
    bool IsReady() const;

    void Raid();
    void Gather();
    void Attack(float SecTime);
    void Retreat(int seconds);
    void NextCycle(int seconds, bool& isDue);

    EnemyAttacked& director;
    Army& monsters;
    Army& player;
    MinerQuota& quota;

    bool hasStarted = false;
    bool mayCall = false;
    // The next move is a raid.
    bool IsHarassType = false;
    bool isRaidOut = false;
    // So many take part in the next move; none as long as it isn't decided.
    int CurrentHarassNumber = 0;
    // Raids and offensives up to now; the raids differ.
    int GeneralOffensive = 0;

    // The offensive has its orders and sets out in a moment.
    bool isLaunched = false;
    // So few fall back; drawn once in each offensive.
    int EnemyBack = -1;
    float AttavkTime = 0;
    // The next cycle is on its way, after a raid and after a retreat.
    bool IsShaoRaoAttack = false;
    bool IsNomalAttack = false;
};
