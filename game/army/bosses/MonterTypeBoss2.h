#pragma once

#include "game/army/bosses/PostGuardian.h"

// The revenant. Where his blade has been, it goes on hurting for a while.
class MonterTypeBoss2 : public PostGuardian
{
public:
    explicit MonterTypeBoss2(Fighter& fighter) : PostGuardian(fighter, 3, 2, "Attack1") {}

    void EventGamePlay() override;
    const char* DeathSound() const override { return "soure_jianshidead"; }

private:
    void Slash(const char* effect, std::function<Victims()> victims);
};
