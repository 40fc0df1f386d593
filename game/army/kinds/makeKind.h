#pragma once

#include <memory>

class Fighter;
class FighterType;

// The behaviour that belongs to a fighter's kind and side.
std::unique_ptr<FighterType> makeKind(Fighter& fighter);
