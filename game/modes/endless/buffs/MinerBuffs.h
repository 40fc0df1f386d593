#pragma once

class Army;
class Fighter;

// What each of the player's miners does for those who fight.
class MinerBuffs
{
public:
    explicit MinerBuffs(Army& army) : army(army) {}

    void NextLevel() { count = 0; }
    void Joined();
    // Nothing hurts them, and monsters leave them alone.
    static bool AreOutOfReach();

    // Miners who have come on this level, as far as they count.
    int Instans_KuangBing() const { return count; }

private:
    static void KuangBingAddAttack(Fighter& fighter);
    static void KuangBingAddHp(Fighter& fighter);

    Army& army;
    int count = 0;
};
