#pragma once

#include "game/army/BattleTarget.h"
#include "game/army/buildings/GameModeHpShow.h"

namespace engine {
class Object;
}

// What stands on the battlefield and can fall: a fence, an arrow tower, a headquarters. Its object has the
// children "mode", "HpShow" and "effdead"; see parts/field/building.xml.
class Building : public BattleTarget
{
public:
    Building(Army& army, engine::Object& object, float hp);

    void Run(float SecTime) { hpShow.Run(SecTime); }

    engine::vec3 GetPos() const override;
    // What isn't raised yet is no target.
    bool IsAlive() const override;
    void Blood(float num, Fighter* attacker) override;

    // Its whole health is another one now; the damage that it has taken stays. Ruins stay as they are.
    void Grow(float maxHp);
    // That share of its damage is mended.
    void Heal(float share);

    engine::Object& GetObj() const { return *mObj; }
    void HideHpShow() { hpShow.ShowHp(false); }

protected:
    // What a hit takes from it.
    virtual float Harm(float num) const { return num; }
    // What the player sees and hears of a hit, beside its bar.
    virtual void ShowHit(float /*num*/) {}
    // The last hit has just been dealt.
    virtual void Dead() = 0;
    // Hides the model and shows how it breaks.
    void Crumble();

    engine::Handle<engine::Object> mObj;
    GameModeHpShow hpShow;
};
