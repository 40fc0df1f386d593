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
    void RunAttack() override { Stop(); }
    void Strike(BattleTarget& target) override;
    void StrikeSpecially() override;
    const char* ClipOf(PlayStateType state) const override;

private:
    void TakeAim();
    // So many arrows at once that fly flat and apart.
    void Volley(const std::string& arrow, int arrows);

    // By the battle's clock: nobody shoots in step with the others.
    float aimsUntil = 0;
};
