/*
 * Picks the side an army fights by on a given kind of level. The variants are copies of the two
 * usual sides with one field changed, made on the first call and shared from then on. Whoever
 * calls gets a reference to one of them or to its own argument back, so that argument has to live
 * as long as the result is used.
 */
#include "game/modes/normal/levelSide.h"

namespace {

// A crowd waits nearer to the middle.
constexpr float crowdsGuard = 65;
// Waves first get clear of their portal.
constexpr float beforePortal = 76;

Side inGoldRush(Side side)
{
    side.isGoldRush = true;
    return side;
}

Side asCrowd(Side side)
{
    side.guard = crowdsGuard;
    return side;
}

Side inWaves(Side side)
{
    side.firstStrike = beforePortal;
    return side;
}

} // namespace

const Side& levelSide(const Side& usual, const LevelKind& kind)
{
    static const Side rushingPlayer = inGoldRush(Side::player);
    static const Side rushingEnemy = inGoldRush(Side::enemy);
    static const Side crowd = asCrowd(Side::enemy);
    static const Side waves = inWaves(Side::enemy);

    // Asked first, so a gold rush wins over a crowd or waves. It is also the one kind that changes
    // the player's side.
    if (kind.isGoldRush)
        return usual.isPlayer ? rushingPlayer : rushingEnemy;
    if (usual.isPlayer)
        return usual;
    return kind.enemy == LevelKind::Enemy::Crowd   ? crowd
           : kind.enemy == LevelKind::Enemy::Waves ? waves
                                                   : usual;
}
