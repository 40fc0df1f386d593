#pragma once

#include <optional>

#include "game/army/kinds/FighterType.h"

// A miner: hammers gold out of a field of its side and carries it home. The first one of an army raises its
// fences before.
class MillType : public FighterType
{
public:
    using FighterType::FighterType;

    void Start() override;
    void EventGamePlay() override;
    void EventEnd() override;

    int Load() const { return GoldNum; }

protected:
    // He has his own work.
    bool IsOnAttack() const override { return false; }
    void Prepare(float SecTime) override;
    void Charge() override;
    void Attack() override;
    void Sit() override;
    float ClipSpeed() const override;

private:
    void Build();
    void Mine();
    void Bank();
    void Hide();
    void ChooseField();

    // The load, and how much it can carry.
    int GoldNum = 0;
    float OnfildNum = 0;
    // The next fence to raise.
    size_t Idex = 0;
    // Beside his field.
    engine::vec3 workplace{0};
    // While he hides from the foe: where, and until when he rests there, by the battle's clock.
    std::optional<engine::vec3> hideout;
    float restsUntil = 0;
};
