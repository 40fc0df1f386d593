#pragma once

#include "engine/core/Handle.h"
#include "game/result/BattleResult.h"

// One kind of result on GUI_EndPanel: what it pays, what it shows and how the player takes it. It ends with
// the panel's EndBack.
class ResultLayout : public engine::Tracked
{
public:
    virtual ~ResultLayout() = default;

    // The panel's clip that brings it in.
    virtual const char* Clip() const = 0;
    // Pays what was earned, and switches on its own objects; the panel has hidden all.
    virtual void Begin(const BattleResult& result) = 0;
    virtual void Run(float /*SecTime*/) {}
    // What its plain button does.
    virtual void Claim() = 0;
};
