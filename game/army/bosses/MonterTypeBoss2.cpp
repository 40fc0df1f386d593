#include "game/army/bosses/MonterTypeBoss2.h"

#include "engine/anim/Animator.h"
#include "game/app/core/GameAudio.h"
#include "game/army/Fighter.h"
#include "game/army/stage/BattlePrefab.h"

// However fast he strikes.
static constexpr float bladeSeconds = 1.5f;
static constexpr float cutInterval = 0.5f;
static constexpr float flareSeconds = 0.45f;

void MonterTypeBoss2::EventGamePlay()
{
    const std::string& clip = fighter.GetAnimator().state();
    if (clip == "Attack2")
        Slash("jianshi_boss_attack2", [this] { return Around(fighter.GetPos(), 2); });
    else if (clip == "Attack1")
        Slash("jianshi_boss_attack1", [this] { return Before(15, 1.5f); });
    else
        Slash("jianshi_boss_attack", [this] { return Before(4, 4); });
}

// His blade only flares when it cuts: a blow that is over before is seen to be a feint. The flare stays where
// it has cut, even if he turns away at once.
void MonterTypeBoss2::Slash(const char* effect, std::function<Victims()> victims)
{
    GameAudio::PlayAudio("soure_jianshiattack2", fighter.GetPos(), 1);
    Burn(bladeSeconds, cutInterval, [this, effect, victims = std::move(victims)] {
        spawnPrefab(effect, fighter.GetPos(), flareSeconds).setRotation(fighter.GetObj().worldRotation());
        Hurt(victims(), fighter.strength.attack);
    });
}
