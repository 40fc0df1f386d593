#include "game/battle/MonterMaker.h"

#include "game/battle/BattlePrefab.h"
#include "game/battle/GameModeManager.h"
#include "game/battle/ModeLogicBase.h"
#include "game/data/ArmyManager.h"
#include "game/data/LevelIncreNumManager.h"
#include "game/data/PlayerDate.h"
#include "game/enemy/MonterBase.h"

static constexpr float beside = 1.5f;
// Before this level monsters are a share of those of level 1.
static constexpr int firstRealLevel = 4;

Fighter::Strength MonterMaker::StrengthOf(ArmyType type)
{
    const ArmyInfo& info = ArmyManager::Instance().GetMonterArmyInfo(int(type));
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

Fighter& MonterMaker::Make(ArmyType type, const std::string& body, vec3 place, float scale,
                           const Fighter::Strength& strength)
{
    const auto fighter = std::make_shared<MonterBase>(battle.enemy, type, spawnPrefab(body, place), scale);
    fighter->SetMessage(strength);
    battle.enemy.Add(fighter);
    return *fighter;
}

Fighter* MonterMaker::MoterCreateArmy(ArmyType type)
{
    if (!battle.IsEnd)
        return nullptr;
    const vec3 place(Random::game().range(0, 2) ? beside : -beside, 0, battle.enemy.side.spawn);
    const int grade = LevelIncreNumManager::Instance().MonsterGrade;
    return &Make(type, GameModeManager::GetMonter(type, grade), place, normalScale, StrengthOf(type));
}
