/*
 * Bursts a thrown bomb where Radar brings it down. Land first saves what it needs and returns the
 * shot to its pool, then hurts fighters, fences and the headquarters of the thrower's foe, each
 * within a radius of its own.
 */
#include "game/army/hits/ZhaDan.h"

#include "engine/scene/Object.h"
#include "game/app/core/GameAudio.h"
#include "game/army/Army.h"
#include "game/army/Fighter.h"
#include "game/army/buildings/GuardTowerBase.h"
#include "game/army/buildings/ResistBase.h"
#include "game/army/stage/Battle.h"
#include "game/army/stage/BattlePrefab.h"

namespace {

constexpr float smokeSeconds = 2;

// How far a bomb hurts.
struct Radii
{
    float fighter;
    float fence;
    float headquarters;
};
// A fighter 0.8 away is hurt by the player's bomb but not by the enemy's, whose radius for
// fighters is 0.5.
constexpr Radii playersBomb{1, 0.5f, 2};
constexpr Radii enemysBomb{0.5f, 0.5f, 1};

} // namespace

void ZhaDan::Land()
{
    const vec3 place = object().worldPosition();
    // A copy of the pointer, not a reference: End clears the shot's own shooter, and the thrower
    // is needed for every hit after it.
    const auto thrower = Shooter();
    const float damage = Attack();
    spawnPrefab("eff_zhadanbaozha", place, smokeSeconds);
    GameAudio::PlayAudio("soure_zhadanrenbaozha");
    End();

    const Army& foe = thrower->army.Foe();
    // Chooses the radii and also the damage to fighters: for the player's bomb the battle's rules
    // work it out for each victim, for the enemy's it is the plain attack. Fences and headquarters
    // take the plain attack from both.
    const bool isPlayers = thrower->army.side.isPlayer;
    const Radii& radii = isPlayers ? playersBomb : enemysBomb;
    const auto isNear = [&](const auto& target, float radius) {
        return distance(target->GetPos(), place) < radius;
    };
    // Copied because a death may change the army's list while the loop goes through it.
    const auto fighters = foe.fighters;
    for (const auto& fighter : fighters)
        if (isNear(fighter, radii.fighter))
            fighter->Blood(isPlayers ? foe.battle.Rules().BombHarm(*thrower, *fighter) : damage,
                           thrower.get());
    for (const auto& fence : foe.fences)
        if (isNear(fence, radii.fence))
            fence->Blood(damage, thrower.get());
    // Its fall may end everything, and so comes last.
    if (foe.headquarters && isNear(foe.headquarters, radii.headquarters))
        foe.headquarters->Blood(damage, thrower.get());
}
