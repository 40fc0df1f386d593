#pragma once

#include <string>

#include "game/army/kinds/FighterType.h"

// Lets the ground burn under its foes: a mage or a shaman.
class MasterType : public FighterType
{
public:
    using FighterType::FighterType;

    void EventEnd() override;
    void BreezeUp(int tier, int luckyNumber) override;

protected:
    void Prepare(float SecTime) override;
    void BeginAttack(BattleTarget& target) override;
    void Strike(BattleTarget& target) override;
    void RunAttack() override { Stop(); }
    void StrikeSpecially() override;
    const char* ClipOf(PlayStateType state) const override;
    bool IsReady() const override;
    float ClipSpeed() const override { return 1; }

private:
    // The better its army, the stronger it looks.
    std::string Spell() const;

    // When it may cast again, by the battle's clock.
    float coolingTime = 0;
    bool hadFoe = false;
};
