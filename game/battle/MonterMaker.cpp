#include "game/battle/MonterMaker.h"

#include "game/battle/BattlePrefab.h"
#include "game/battle/GameModeManager.h"
#include "game/battle/ModeLogicBase.h"
#include "game/data/ArmyManager.h"
#include "game/data/LevelIncreNumManager.h"
#include "game/data/PlayerDate.h"
#include "game/enemy/MonterBase.h"

namespace {

constexpr float normalScale = 1.3f;
constexpr float beside = 1.5f;
// Before this level monsters are a share of those of level 1.
constexpr int firstRealLevel = 4;

Fighter::Strength strengthOf(const ArmyInfo& info)
{
    const int level = PlayerDate::mPlayLevel;
    const bool isFirst = level < firstRealLevel;
    const float share = isFirst ? 0.65f + 0.1f * float(level - 1) : 1;
    const float grade = isFirst ? 1 : LevelIncreNumManager::Instance().GetMonsterGrader();
    return {.attack = share * info.mCurMonsterAttack(grade),
            .hp = share * info.mCurMonsterHp(grade),
            .moveSpeed = info.MoveSpeed,
            .attackSpeed = share * info.mCurMonsterAttackSpeed(grade),
            .attackRang = info.AttackRange,
            .rayDistans = info.AttackRayDistance,
            .creatHaveCount = info.CreatHaveCount};
}

} // namespace

Fighter* MonterMaker::MoterCreateArmy(ArmyType type)
{
    if (!battle.IsEnd)
        return nullptr;
    Army& army = battle.enemy;
    const vec3 place(Random::game().range(0, 2) ? beside : -beside, 0, army.side.spawn);
    const int grade = LevelIncreNumManager::Instance().MonsterGrade;
    Object& body = spawnPrefab(GameModeManager::GetMonter(type, grade), place);
    const auto fighter = std::make_shared<MonterBase>(army, type, body, normalScale);
    fighter->SetMessage(strengthOf(ArmyManager::Instance().GetMonterArmyInfo(int(type))));
    army.Add(fighter);
    return fighter.get();
}
