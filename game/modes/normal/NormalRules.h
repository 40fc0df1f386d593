#pragma once

#include "game/army/stage/BattleRules.h"
#include "game/modes/normal/LuckyNumber.h"

// On numbered levels the dice count, and what the player has earned by videos. Bombers take no hits, and the
// stronger a monster is, the more they hurt it.
class NormalRules : public BattleRules
{
public:
    // The levels before this one are for beginners: their monsters are a share of those of level 1.
    static constexpr int firstForAll = 4;

    explicit NormalRules(Army& player) : luckyNumber(player), player(player) {}

    void Strengthen(Fighter& fighter, Fighter::Strength& strength) override;
    void Joined(Fighter& fighter) override;
    void Tick(Fighter& fighter, float SecTime) override;
    void Fell(Fighter& fighter) override;
    bool IsSpared(Fighter& victim) override;
    float BombHarm(const Fighter& bomber, const Fighter& victim) const override;
    float BlastHarm(const Fighter& bomber, const Fighter& victim) const override;
    bool IsForBeginners() const override;

    LuckyNumber luckyNumber;

private:
    const Army& player;
};
