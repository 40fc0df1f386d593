#pragma once

#include <optional>

#include "game/army/kinds/FighterType.h"

// A miner: hammers gold out of a field of its side and carries it home. The first one of an army raises its
// fences before.
class MillType : public FighterType
{
public:
    explicit MillType(Fighter& fighter);

    void Start() override;
    void EventGamePlay() override;
    void EventEnd() override;
    void WasHit(float num, Fighter* attacker) override;

    int Load() const { return GoldNum; }
    // He was hurt too badly, and flees.
    bool Is_millBeak() const { return isFleeing; }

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
    void MillAbout();
    bool HasReachedWork() const;
    void ChooseField();

    // The load, and how much it can carry.
    int GoldNum = 0;
    float OnfildNum = 0;
    // He raises the fences of his army, and which is the next.
    bool Is_zao;
    size_t Idex = 0;
    // Beside his field.
    engine::vec3 workplace{0};

    bool isFleeing = false;
    // In his shelter, by the battle's clock. Afterwards he never keeps still again, and goes from place to
    // place.
    float restsUntil = 0;
    bool IsMoveRotate = false;
    std::optional<engine::vec3> hideout;
};
