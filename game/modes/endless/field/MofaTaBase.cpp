/*
 * Shoots an orb at the nearest living foe within reach and lets it burst where he stood when it
 * left. Each tick first moves the orb in flight and then, if a target is near and the pause is
 * over, launches the next. The aim is not corrected on the way, so whoever leaves the circle in
 * time goes unhurt.
 */
#include "game/modes/endless/field/MofaTaBase.h"

#include "game/app/core/GameAudio.h"
#include "game/app/core/PoolManager.h"
#include "game/army/Army.h"
#include "game/army/Fighter.h"
#include "game/army/stage/BattlePrefab.h"

namespace {

constexpr float betweenOrbs = 1.5f;
constexpr float flightSeconds = 0.2f;
constexpr float burstRadius = 2;
constexpr float burstSeconds = 1;
// Of their whole health.
constexpr float harm = 0.5f;

} // namespace

MofaTaBase::MofaTaBase(const Army& foe, vec3 pos)
    : foe(foe), pos(pos), startPos(spawnPrefab("mo_fata", pos).get("eff_nengliangqiu").worldPosition())
{
}

void MofaTaBase::Run(float SecTime)
{
    if (orb)
        MofaQiuMove(SecTime);
    const Fighter* const target = Nearest();
    // The time is added only when there is a target, so the pause stands still while nobody is
    // near.
    if (!target || (mTime += SecTime) < betweenOrbs)
        return;
    mTime = 0;
    Rest();
    orb = &spawnPrefab("nengliangzidan", startPos);
    endPos = target->GetPos();
}

const Fighter* MofaTaBase::Nearest() const
{
    const Fighter* nearest = nullptr;
    float least = mRaydis;
    for (const auto& fighter : foe.fighters)
        if (const float way = distance(fighter->GetPos(), pos); fighter->IsAlive() && way < least) {
            nearest = fighter.get();
            least = way;
        }
    return nearest;
}

void MofaTaBase::MofaQiuMove(float SecTime)
{
    // Each tick takes its share of the whole way: at 0.05 seconds a tick that is a quarter, so
    // four ticks bring the orb down. The end is known by height alone, which needs a start above
    // the target.
    orb->setWorldPosition(orb->worldPosition() + (endPos - startPos) * (SecTime / flightSeconds));
    if (orb->worldPosition().y <= endPos.y)
        Burst();
}

void MofaTaBase::Burst()
{
    Rest();
    spawnPrefab("mofazidanbaozha", endPos, burstSeconds);
    GameAudio::PlayAudio("soure_leidianmofa", endPos, 1);
    // No shield and no dodging helps against it.
    for (const auto& fighter : foe.fighters)
        if (distance(fighter->GetPos(), endPos) < burstRadius)
            fighter->Hp -= fighter->MaxHp * harm;
}

void MofaTaBase::Rest()
{
    // The handle is emptied before the object goes back to the pool, so a second call finds no orb
    // to give back.
    if (const Handle<Object> flying = std::exchange(orb, nullptr))
        PoolManager::Instance().Unspawn(*flying);
}
