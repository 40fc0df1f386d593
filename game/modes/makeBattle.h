#pragma once

#include <memory>

#include "game/app/ModeType.h"

class BattleView;
class ModeLogicBase;

// A new battle of that mode; nothing for a mode that has none.
std::unique_ptr<ModeLogicBase> makeBattle(ModeType type, BattleView& view);
