#include "game/army/kinds/MasterType.h"

#include "game/app/core/GameAudio.h"
#include "game/army/Army.h"
#include "game/army/Fighter.h"
#include "game/army/buildings/JianTaBase.h"
#include "game/army/hits/SkillMessage.h"
#include "game/army/stage/Battle.h"

static constexpr int highestSpell = 9;
static constexpr float longestPause = 1.5f;

void MasterType::Prepare(float)
{
    // Mages who came together don't all cast at once.
    const bool hasFoe = bool(fighter.foe);
    if (!std::exchange(hadFoe, hasFoe) && hasFoe)
        coolingTime = std::max(coolingTime, army.battle.clock.now + Random::game().range(0.0f, longestPause));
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

std::string MasterType::Spell() const
{
    const bool isPlayer = army.side.isPlayer;
    if (!isPlayer && fighter.IsLarge())
        return "effskillmonster_elite";
    return (isPlayer ? "effskill_" : "effskillmonster_") +
           std::to_string(std::min(fighter.strength.grade / 10, highestSpell));
}

void MasterType::Strike(BattleTarget& target)
{
    SkillMessage::Cast(Spell(), target, fighter.shared_from_this());
    GameAudio::PlayAudio(army.side.isPlayer ? "soure_leidianmofa" : "soure_huoyanmufa", target.GetPos(), 1);
}

void MasterType::StrikeSpecially()
{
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
    const float bonus = float(luckyNumber + 1) * 0.05f;
    fighter.strength.attack = fighter.base.attack * (tier >= 1 ? 1 + bonus : 1);
    // What it has learned to bear it doesn't forget.
    if (tier >= 2)
        fighter.Injury = 1 - bonus;
    fighter.strength.attackSpeed = fighter.base.attackSpeed - (tier >= 3 ? float(luckyNumber) * 0.1f : 0);
}
