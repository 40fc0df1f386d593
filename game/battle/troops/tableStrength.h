#pragma once

#include "game/army/Fighter.h"

struct ArmyInfo;
struct BossInfo;

// What the tables say of a kind in every mode: all but its attack, its health and how fast it strikes.
Fighter::Strength tableStrength(const ArmyInfo& info);
Fighter::Strength tableStrength(const BossInfo& info, int level);

// From 0 to just under 1, by chance: what keeps fighters of one kind from walking in step.
float drawHaste();

const ArmyInfo& troopInfo(ArmyType type);
const BossInfo& bossInfo(ArmyType type);
