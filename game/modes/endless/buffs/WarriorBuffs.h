#pragma once

#include <unordered_map>

class Army;
class Fighter;

// What buffs make of the player's warriors while they fight.
class WarriorBuffs
{
public:
    explicit WarriorBuffs(const Army& army) : army(army) {}

    void NextLevel() { records.clear(); }

    // He gets faster with every second, and now and then with a blow.
    void Quicken(Fighter& warrior, float SecTime);
    void Frenzy(Fighter& warrior);
    // The first hit makes him invincible for a while.
    bool Brace(Fighter& warrior);
    // What is left of a hit.
    float Absorb(const Fighter& warrior, float num) const;

    // He heals those around him, and a monster's end heals all of them.
    void Fell(const Fighter& warrior);
    void FoeFell() const;

private:
    struct Record
    {
        float addMoveSpeedTime = 0;
        // Times that he has got faster.
        int addMoveSpeedCount = 0;
        // Times that his frenzy has grown.
        int addAttackMoveCount = 0;
        bool Is_batiFirst = true;
    };

    const Army& army;
    std::unordered_map<const Fighter*, Record> records;
};
