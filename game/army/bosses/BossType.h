#pragma once

#include <functional>

#include "game/army/kinds/FighterType.h"

// What the bosses have in common: strikes that hit everybody in a place, a show now and then while they wait,
// and the rampage when they are nearly beaten.
class BossType : public FighterType
{
public:
    using FighterType::FighterType;

    void Start() override;
    void EventGamePlay() override = 0;
    void EventEnd() override;
    bool StandsFirm() const override { return true; }
    float Injury() const override;

protected:
    void Prepare(float SecTime) override;
    // Also on its way home.
    bool MayChase() const override { return IsOnAttack() || IsInOwnHalf(); }
    void Attack() override;
    void Sit() override;
    void Crash() override;
    const char* ClipOf(PlayStateType state) const override;

    // It shows what it can, for nobody in particular.
    virtual void Show() = 0;
    // How long it waits for the next show, drawn anew each time.
    virtual int DrawIdleSeconds() const = 0;
    // Its shield is up, and a moment later it hits harder.
    virtual void BaoZou() = 0;
    // It grows, but only once.
    void PowerUp();
    virtual void Grow();

    // --- whom its strikes hit
    using Victims = std::vector<std::shared_ptr<Fighter>>;
    Victims Around(engine::vec3 place, float radius) const;
    // Before it, that far and that far to each side.
    bool IsBefore(const BattleTarget& target, float depth, float halfWidth) const;
    Victims Before(float depth, float halfWidth) const;
    void Hurt(const Victims& victims, float attack);
    // Off their feet.
    void Throw(const Victims& victims, float attack);
    // The ground trembles under a blow.
    void Tremble(float after);

    // A place that goes on hurting until the blow is over, for no more than so many seconds. Its beat carries
    // on from blow to blow, so that quick blows hurt too, if not each of them.
    void Burn(float seconds, float interval, std::function<void()> hit);

private:
    struct Area
    {
        float left = 0;
        float interval = 1;
        float sinceHit = 0;
        std::function<void()> hit;
    };

    void RunArea();
    void StartBaoZou();
    void DropShield();

    Area burning;
    // By the battle's clock: it has done nothing since then, and shows off after so many seconds.
    float xiuXianTime = 0;
    int xiuXianRandomTime = 0;
    float showEnds = 0;
    // Its rampage is still to come.
    bool Is_kuanBao = true;
    bool hasShield = false;
    bool isPowerUpDue = true;
};
