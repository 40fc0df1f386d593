#include "game/army/kinds/MasterType.h"

#include "game/app/core/GameAudio.h"
#include "game/army/Army.h"
#include "game/army/Fighter.h"
#include "game/army/buildings/GuardTowerBase.h"
#include "game/army/buildings/JianTaBase.h"
#include "game/army/buildings/ResistBase.h"
#include "game/army/hits/SkillMessage.h"
#include "game/army/kinds/LuckBonus.h"
#include "game/army/stage/Battle.h"

static constexpr int highestSpell = 9;
// A spell on a headquarters strikes those who stand that near at once.
static constexpr float impactRadius = 0.5f;
static constexpr float blastRadius = 2;
static constexpr float blastAttack = 1.5f;
// A guarding mage follows a foe no longer.
static constexpr float longestPursuit = 100.5f / 60;

bool MasterType::IsGuardingShaman() const
{
    return !army.side.isPlayer && !IsOnAttack();
}

// In his own half he even casts on his way home.
bool MasterType::MayChase() const
{
    return IsGuardingShaman() ? IsInOwnHalf() : FighterType::MayChase();
}

float MasterType::Sight() const
{
    return IsGuardingShaman() ? fighter.strength.attackRang : FighterType::Sight();
}

bool MasterType::LosesFoe()
{
    if (IsGuardingShaman())
        return fighter.foe && DistanceTo(*fighter.foe.get()) >= Sight();
    eGuardTime = fighter.foe && !IsOnAttack() && eGuardTime < longestPursuit ? eGuardTime + delta : 0;
    return eGuardTime >= longestPursuit;
}

void MasterType::Charge()
{
    if (LosesFoe())
        fighter.foe = nullptr;
    FighterType::Charge();
}

// A guarding mage without a foe waits for his next spell in his place.
void MasterType::Wait()
{
    FighterType::Wait();
    if (army.side.isPlayer && !IsOnAttack() && !fighter.foe)
        fighter.stateType = PlayStateType::charge;
}

bool MasterType::IsReady() const
{
    return army.battle.clock.now > coolingTime;
}

void MasterType::BeginAttack(BattleTarget& target)
{
    FighterType::BeginAttack(target);
    // It doesn't tire of towers.
    if (&target != fighter.tower.get())
        coolingTime = army.battle.clock.now + fighter.strength.attackSpeed;
}

std::string MasterType::Spell(const BattleTarget& target) const
{
    const bool isElite = fighter.IsLeader() && !dynamic_cast<const JianTaBase*>(&target);
    return Graded(army.side.isPlayer ? "effskill_"
                  : isElite          ? "jingyingguai_fashi_"
                                     : "effskillmonster_",
                  0, highestSpell);
}

bool MasterType::Fizzles(const BattleTarget& target) const
{
    const bool needsRange = dynamic_cast<const Fighter*>(&target) || dynamic_cast<const ResistBase*>(&target);
    return !army.side.isPlayer && needsRange && DistanceTo(target) > Reach(target);
}

void MasterType::Strike(BattleTarget& target)
{
    if (Fizzles(target))
        return;
    SkillMessage::Cast(Spell(target), target, fighter.shared_from_this());
    // Fire is only heard where it meets walls or wheels.
    if (army.side.isPlayer)
        GameAudio::PlayAudio("soure_leidianmofa", target.GetPos(), 1);
    else if (!dynamic_cast<Fighter*>(&target) && !dynamic_cast<JianTaBase*>(&target))
        GameAudio::PlayAudio("soure_huoyanmufa", target.GetPos(), 1);
    if (&target == army.Foe().headquarters.get())
        Impact(target);
    // A cart takes the spell, and then the impact where it stands.
    else if (&target == fighter.cart.get())
        target.Blood(2 * fighter.strength.attack, &fighter);
}

void MasterType::Impact(BattleTarget& headquarters)
{
    const float attack = fighter.strength.attack;
    // Their fall may change the army.
    const auto foes = army.Foe().fighters;
    for (const auto& foe : foes)
        if (foe->DistanceTo(headquarters) < impactRadius)
            foe->Blood(attack, &fighter);
    // Lightning needs time to get through walls, fire doesn't.
    if (!army.side.isPlayer)
        headquarters.Blood(attack, &fighter);
}

void MasterType::Attack3()
{
    const auto foes = army.Foe().fighters;
    for (const auto& foe : foes)
        if (DistanceTo(*foe) < blastRadius) {
            foe->Blood(blastAttack * fighter.strength.attack, &fighter);
            foe->Knock(foe->GetPos() - fighter.GetPos(), Blow::Throw);
        }
}

void MasterType::StrikeSpecially()
{
    coolingTime = army.battle.clock.now + fighter.strength.attackSpeed;
    army.battle.Rules().Summon(fighter);
}

const char* MasterType::ClipOf(PlayStateType state) const
{
    return state == PlayStateType::runAttack ? "Attack" : FighterType::ClipOf(state);
}

void MasterType::EventEnd()
{
    FighterType::EventEnd();
    if (fighter.stateType == PlayStateType::attack)
        fighter.stateType = PlayStateType::charge;
}

void MasterType::BreezeUp(int tier, int luckyNumber)
{
    const LuckBonus luck(luckyNumber);
    fighter.strength.attack = fighter.Base().attack * (tier >= 1 ? 1 + float(luck.power) / 100 : 1);
    // What it has learned to bear it doesn't forget.
    if (tier >= 2)
        injury = 1 - float(luck.protection) / 100;
    fighter.strength.attackSpeed = fighter.Base().attackSpeed - (tier >= 3 ? luck.focus : 0);
}
