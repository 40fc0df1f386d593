#pragma once

class Fighter;

// What buffs put on the tips of the player's arrows.
namespace archerBuffs {

// The hit, or all that the monster has left.
float deter(const Fighter& archer, const Fighter& monster, float num);
// Stun, slowness, fear, a curse or silence, each by its own chance.
void afflict(const Fighter& archer, Fighter& monster);

} // namespace archerBuffs
