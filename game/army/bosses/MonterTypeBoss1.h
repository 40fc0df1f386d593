#pragma once

#include <optional>

#include "game/army/bosses/BossType.h"

// The ape-man. He goes where his army goes, sweeps everybody before him aside and slams the ground.
class MonterTypeBoss1 : public BossType
{
public:
    using BossType::BossType;

    void EventGamePlay() override;
    void EventEnd() override;
    bool IsHurling() const override;
    const char* DeathSound() const override { return "soure_bosszhongji"; }

protected:
    void Attack() override;
    void Face(const BattleTarget& target) override;
    void BeginAttack(BattleTarget& target) override;
    void Wait() override;
    float Sight() const override;
    const char* ClipOf(PlayStateType state) const override;
    void Show() override;
    int DrawIdleSeconds() const override;
    void BaoZou() override;
    void Grow() override;

private:
    void Sweep(const char* effect);
    // A sweep that hits towers and the headquarters too.
    void Smash();
    void Slam();
    void BeatChest(int times);

    // On attack he needs a second to turn to his prey, and strikes meanwhile.
    struct Turn
    {
        engine::quat from;
        engine::quat to;
        float seconds = 0;
    };
    std::optional<Turn> turn;
};
