#pragma once

#include "game/army/Fighter.h"

// What a kind of battle makes of the fighters of both sides. By default it makes nothing of them.
class BattleRules
{
public:
    virtual ~BattleRules() = default;

    // --- a fighter's life
    // The last word on what one of the player's begins with.
    virtual void Strengthen(Fighter&, Fighter::Strength&) {}
    virtual void Joined(Fighter&) {}
    // Before it acts.
    virtual void Tick(Fighter&, float /*SecTime*/) {}
    // Its attack is about to hit.
    virtual void Struck(Fighter&) {}
    // Whether it may think of running a foe down.
    virtual bool MayCrash(const Fighter&) const { return true; }
    // The special attack of a mage.
    virtual void Summon(Fighter&) {}
    // It has left its army, dead or called back. Those who are dismissed don't count.
    virtual void Fell(Fighter&) {}

    // --- a hit; nobody is behind the bolt of a tower
    // It passes him by altogether.
    virtual bool IsSpared(Fighter& /*victim*/) { return false; }
    // What it is about to take from him.
    virtual float BeforeHit(Fighter& /*victim*/, float num, Fighter* /*attacker*/) { return num; }
    virtual void AfterHit(Fighter& /*victim*/, float /*num*/, Fighter* /*attacker*/) {}

    // --- what a bomber's bomb does to somebody near it, and what his own end does
    virtual float BombHarm(const Fighter& bomber, const Fighter&) const { return bomber.strength.attack; }
    virtual float BlastHarm(const Fighter& bomber, const Fighter&) const { return bomber.strength.attack; }

    // What a hit takes from a headquarters.
    virtual float HeadquartersHarm(float num) const { return num; }

    // The player's bombers guard and stand still as his other troops do.
    virtual bool DoBombersObey() const { return false; }
    // Nobody does anything special, and the player's troops don't run away.
    virtual bool IsForBeginners() const { return false; }
};
