#pragma once

#include "game/army/kinds/FighterType.h"

// Fights with a bow: an archer or a shooter monster.
class ShooterType : public FighterType
{
public:
    using FighterType::FighterType;

    void Start() override;
    void BreezeUp(int tier, int luckyNumber) override;

protected:
    void Attack() override;
    void Engage(const BattleTarget& prey) override;
    void RunAttack() override;
    void Strike(BattleTarget& target) override;
    void StrikeSpecially() override;
    const char* ClipOf(PlayStateType state) const override;
    // A monster needs a moment after each shot.
    void Reload();

private:
    // So many arrows at once that fly flat and apart.
    void Volley(const std::string& arrow, int arrows);

    // A monster's own seconds from a shot until he may draw again, and when that is by the battle's clock.
    float maxAttackTime = 0;
    float aimsUntil = 0;
    // Who guards goes on for a moment once his foe is in range, so that nobody shoots in step with the
    // others.
    float timeAttackRandom = 0;
};
