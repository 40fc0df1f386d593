#pragma once

#include "game/army/kinds/FighterType.h"

// A bomber. Whatever his army does, he runs at the foe and throws bombs at whom he meets. In the end he goes
// off himself, unless the foe has given up before: then he is called back. One with a lifetime
// stays until it is over.
class ZhaDanRenType : public FighterType
{
public:
    using FighterType::FighterType;

    void PlayDead() override;
    bool StandsFirm() const override { return true; }

protected:
    bool IsOnAttack() const override { return !Obeys() || FighterType::IsOnAttack(); }
    float Sight() const override;
    void Prepare(float SecTime) override;
    void Charge() override;
    void Strike(BattleTarget& target) override;

private:
    bool wasAttacked = false;
    // He was called back.
    bool Is_zhaDanRenBreak = false;
};
