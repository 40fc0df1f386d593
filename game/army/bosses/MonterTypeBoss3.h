#pragma once

#include "game/army/bosses/PostGuardian.h"

// The fire brute. He pounds the ground, breathes fire and sets the place of a foe ablaze.
class MonterTypeBoss3 : public PostGuardian
{
public:
    explicit MonterTypeBoss3(Fighter& fighter) : PostGuardian(fighter, 2, 1.5f, "Attack") {}

    void EventGamePlay() override;
    bool IsHurling() const override;
    const char* DeathSound() const override { return "soure_penhuoguaidead"; }

private:
    void Pound();
    void SetAblaze();

    // Where his last fire was.
    engine::vec3 bossAttack1pos{0};
};
