#pragma once

#include "game/army/Fighter.h"

// How buffs show on the field when they act.
namespace buffSigns {

inline constexpr engine::Colour cold{0.56f, 0.78f, 1, 1};
inline constexpr engine::Colour blood = Fighter::Color_DoubleHarm;

// He gains health, or attack.
void healed(const Fighter& fighter);
void strengthened(const Fighter& fighter);
// That much of a hit doesn't reach him.
void absorbed(const Fighter& fighter, float num);
// Words with a number in them rise from him.
void say(const Fighter& fighter, const char* key, float num);

} // namespace buffSigns
