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
    float Injury() const override { return injury; }
    // A blast that throws everybody around him off his feet. No mage has learned it yet.
    void Attack3();

protected:
    bool MayChase() const override;
    float Sight() const override;
    void Charge() override;
    void Wait() override;
    void BeginAttack(BattleTarget& target) override;
    void Strike(BattleTarget& target) override;
    void RunAttack() override { Stop(); }
    void StrikeSpecially() override;
    const char* ClipOf(PlayStateType state) const override;
    bool IsReady() const override;
    float ClipSpeed() const override { return 1; }

private:
    // The better its army, the stronger it looks.
    std::string Spell(const BattleTarget& target) const;
    // He walks up to nobody.
    bool IsGuardingShaman() const;
    // A shaman's spell comes to nothing when its target is out of range by then.
    bool Fizzles(const BattleTarget& target) const;
    bool LosesFoe();
    void Impact(BattleTarget& headquarters);

    // When it may cast again, by the battle's clock.
    float coolingTime = 0;
    // Seconds for which a guarding mage has been after foes.
    float eGuardTime = 0;
    float injury = 1;
};
