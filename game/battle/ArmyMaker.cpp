#include "game/battle/ArmyMaker.h"

#include "game/army/PlayBase.h"
#include "game/battle/BattlePrefab.h"
#include "game/battle/GameModeManager.h"
#include "game/battle/ModeLogicBase.h"
#include "game/data/ArmyManager.h"

namespace {

constexpr float normalScale = 1.3f;
constexpr float beside = 1.5f;
// Troops of the same kind don't walk in step.
constexpr float mostHaste = 2;

} // namespace

Fighter* ArmyMaker::CreateArmy(ArmyType type)
{
    if (!battle.IsEnd)
        return nullptr;
    Army& army = battle.player;
    const ArmyInfo& info = ArmyManager::Instance().GetArmyInfo(int(type));
    const float level = info.Level();
    Random& random = Random::game();

    const vec3 place(random.range(0, 2) ? beside : -beside, 0, army.side.spawn);
    Object& body = spawnPrefab(GameModeManager::GetObj(type, false), place);
    const auto fighter = std::make_shared<PlayBase>(army, type, body, normalScale);
    fighter->SetMessage({.attack = info.mCurAttack(level),
                         .hp = info.mCurHp(level),
                         .moveSpeed = info.MoveSpeed + mostHaste * random.range(0.0f, 1.0f),
                         .attackSpeed = info.mCurAttackSpeed(level),
                         .attackRang = info.AttackRange,
                         .rayDistans = info.AttackRayDistance,
                         .creatHaveCount = info.CreatHaveCount});
    army.Add(fighter);
    return fighter.get();
}
