#include "game/army/kinds/ShooterType.h"

#include "engine/scene/Object.h"
#include "game/app/core/GameAudio.h"
#include "game/army/Army.h"
#include "game/army/Fighter.h"
#include "game/army/hits/Shot.h"
#include "game/army/stage/Battle.h"

namespace {

constexpr float longestAim = 0.4f;
constexpr float betweenArrows = 9;
constexpr int specialVolley = 7;
constexpr int leadersVolley = 3;
// Of their looks.
constexpr int lastVolley = 9;
constexpr int lastMonstersVolley = 4;
// Split arrows come down beside the first one.
constexpr float beside[] = {0, 0.5f, -0.5f, -1, 1};

// By the lucky number.
struct Luck
{
    float attack;
    int arrows;
};
constexpr Luck lucks[] = {{1.05f, 1}, {1.08f, 1}, {1.08f, 2}, {1.09f, 2}, {1.1f, 2}, {1.12f, 3}};

} // namespace

void ShooterType::Start()
{
    TakeAim();
}

void ShooterType::TakeAim()
{
    aimsUntil = army.battle.clock.now + Random::game().range(0.0f, longestAim);
}

void ShooterType::Attack()
{
    if (Is_Attack && army.battle.clock.now < aimsUntil)
        return Stop();
    FighterType::Attack();
}

const char* ShooterType::ClipOf(PlayStateType state) const
{
    return state == PlayStateType::runAttack ? "Attack" : FighterType::ClipOf(state);
}

void ShooterType::Strike(BattleTarget& target)
{
    GameAudio::PlayAudio("soure_gongjiansheji", fighter.GetPos(), 1);
    TakeAim();
    if (fighter.IsLeader())
        return Volley(Graded("jingyingguai_gongjian_", 1, lastVolley), leadersVolley);
    const int arrows =
        &target == fighter.foe.get() ? std::min(fighter.strength.zizpiqijian, int(std::size(beside))) : 1;
    for (int i = 0; i < arrows; ++i)
        Shot::Fire(!army.side.isPlayer ? "monterflybow"
                   : i == 0            ? "bow"
                                       : "bow_fen",
                   fighter.GetPos(), target.GetPos() + vec3(beside[i], 0, 0), fighter.strength.attack,
                   fighter.shared_from_this());
}

void ShooterType::StrikeSpecially()
{
    GameAudio::PlayAudio("soure_gongjiansheji", fighter.GetPos(), 1);
    if (fighter.foe)
        LookAt(fighter.foe->GetPos());
    Volley(army.side.isPlayer ? Graded("bow_army", 1, lastVolley)
                              : Graded("monterflybow", 1, lastMonstersVolley),
           specialVolley);
}

void ShooterType::Volley(const std::string& arrow, int arrows)
{
    constexpr vec3 breast(0, 0.4f, 0);
    const vec3 from = fighter.GetPos() + breast;
    for (int i = 0; i < arrows; ++i) {
        const float yaw = betweenArrows * (float(i) - float(arrows - 1) / 2);
        const vec3 way = fighter.GetObj().worldRotation() * fromAngles({0, yaw, 0}) * vec3(0, 0, 1);
        Shot::Fire(arrow, from, from + way, fighter.strength.attack, fighter.shared_from_this());
    }
}

void ShooterType::BreezeUp(int tier, int luckyNumber)
{
    const Luck luck = tier >= 2 ? lucks[luckyNumber - 1] : Luck{1, 1};
    const Fighter::Strength& base = fighter.base;
    Fighter::Strength& strength = fighter.strength;
    strength.attackSpeed = base.attackSpeed + (tier >= 1 ? float(luckyNumber) * 0.06f : 0);
    strength.attack = base.attack * luck.attack;
    strength.zizpiqijian = luck.arrows;
    strength.attackRang = base.attackRang + (tier >= 3 ? float(luckyNumber) * 0.5f : 0);
    // Nobody shoots farther than he sees.
    strength.rayDistans = std::max(base.rayDistans, strength.attackRang + 1);
}
