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

const Side& levelSide(const Side& usual, LevelAttackType type)
{
    static const Side rushingPlayer = inGoldRush(Side::player);
    static const Side rushingEnemy = inGoldRush(Side::enemy);
    static const Side crowd = asCrowd(Side::enemy);
    static const Side waves = inWaves(Side::enemy);

    switch (type) {
    case LevelAttackType::LevelSnatch:
        return usual.isPlayer ? rushingPlayer : rushingEnemy;
    case LevelAttackType::LevelAwave:
        return usual.isPlayer ? usual : crowd;
    case LevelAttackType::LevelDefemd:
        return usual.isPlayer ? usual : waves;
    default:
        return usual;
    }
}
