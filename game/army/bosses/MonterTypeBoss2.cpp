#include "game/army/bosses/MonterTypeBoss2.h"

#include "engine/anim/Animator.h"
#include "game/app/core/GameAudio.h"
#include "game/army/Fighter.h"

static constexpr float bladeSeconds = 1.5f;
static constexpr float cutInterval = 0.5f;

void MonterTypeBoss2::EventGamePlay()
{
    const std::string& clip = fighter.GetAnimator().state();
    if (clip == "Attack2")
        Slash("eff_attack2", [this] { return Around(fighter.GetPos(), 2); });
    else if (clip == "Attack1")
        Slash("eff_attack1", [this] { return Before(15, 1.5f); });
    else
        Slash("eff_attack", [this] { return Before(4, 4); });
}

void MonterTypeBoss2::Slash(const char* effect, std::function<Victims()> victims)
{
    GameAudio::PlayAudio("soure_jianshiattack2", fighter.GetPos(), 1);
    fighter.Flash(effect, bladeSeconds);
    Burn(bladeSeconds, cutInterval,
         [this, victims = std::move(victims)] { Hurt(victims(), fighter.strength.attack); });
}
