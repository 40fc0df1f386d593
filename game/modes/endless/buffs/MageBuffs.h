#pragma once

#include <unordered_map>
#include <vector>

class Fighter;
class ModeLogicBase;

// What buffs make of the player's mages, and the bombers whom they summon.
class MageBuffs
{
public:
    explicit MageBuffs(ModeLogicBase& battle) : battle(battle) {}

    void NextLevel() { summonedAt.clear(); }

    // Each tick: when a bomber is due, he begins the spell for it. And that spell's end.
    void Prepare(Fighter& mage);
    void Summon(const Fighter& mage);
    void Fell(const Fighter& mage) { summonedAt.erase(&mage); }

    // His spell's hit, and what is left of a hit on him.
    static float Sharpen(const Fighter& mage, const Fighter& monster, float num);
    static float Absorb(const Fighter& mage, float num);

    // Some mages are safe for a moment, and one takes revenge.
    void BomberJoined() const;
    void BomberFell() const;

private:
    bool IsBomberDue(const Fighter& mage) const;
    // So many of those who are alive, by chance.
    std::vector<Fighter*> Draw(int count) const;

    ModeLogicBase& battle;
    // His age at his last bomber.
    std::unordered_map<const Fighter*, float> summonedAt;
};
