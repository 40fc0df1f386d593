/*
 * Sets up a ready-made obstacle and makes each of its parts, except the ornaments, a fence of the
 * player's army with hit points of its own.
 */
#include "game/modes/dormant/Reward_Scene.h"

#include "game/army/buildings/ResistBase.h"
#include "game/battle/ModeLogicBase.h"
#include "game/battle/field/SceneModeManager.h"

static constexpr vec3 mGameAwardObsArmyPos{0, 0, 17};
// Its last children are only there to be looked at.
static constexpr size_t ornaments = 2;

void Reward_Scene::StartGameAwardObsArmy(ModeLogicBase& battle)
{
    Object& obstacle = SceneModeManager::Instance().Show("gameaward_obs_army");
    obstacle.setWorldPosition(mGameAwardObsArmyPos);
    Army& army = battle.player;
    // Adding to i avoids a subtraction that would wrap round with fewer than two children. Of five
    // children, 0 to 2 become fences.
    for (size_t i = 0; i + ornaments < obstacle.childCount(); ++i) {
        army.fences.push_back(
            std::make_unique<ResistBase>(army, obstacle.child(i), battle.Terms().FenceHp()));
        army.fences.back()->Raise();
    }
}
