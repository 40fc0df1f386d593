#include "game/army/bosses/MonterTypeBoss2.h"

#include "engine/anim/Animator.h"
#include "game/app/core/GameAudio.h"
#include "game/army/Fighter.h"

// However fast he strikes.
static constexpr float bladeSeconds = 1.5f;
static constexpr float cutInterval = 0.5f;
static constexpr float flareSeconds = 0.45f;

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

// His blade only flares when it cuts: a blow that is over before is seen to be a feint.
void MonterTypeBoss2::Slash(const char* effect, std::function<Victims()> victims)
{
    GameAudio::PlayAudio("soure_jianshiattack2", fighter.GetPos(), 1);
    Burn(bladeSeconds, cutInterval, [this, effect, victims = std::move(victims)] {
        fighter.Flash(effect, flareSeconds);
        Hurt(victims(), fighter.strength.attack);
    });
}
