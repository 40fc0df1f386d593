#pragma once

#include "game/army/buildings/Building.h"

// A piece of an army's fence. It lies ready until a miner raises it.
class ResistBase : public Building
{
public:
    ResistBase(Army& army, engine::Object& object, float hp);

    void Raise();
    // It stands, or has stood.
    bool IsRaised() const { return isRaised; }

    void Blood(float num, Fighter* attacker) override;

private:
    void ShowHit(float num) override;
    void Dead() override;

    bool isRaised = false;
};
