#include "game/army/PlayBase.h"

#include "game/army/Army.h"
#include "game/battle/BattleView.h"
#include "game/battle/ModeLogicBase.h"

void PlayBase::OnRemoved()
{
    army.battle.view.UpdateGameIconArmyCount(army.CountOf(ArmyType::eArmySword_1),
                                             army.CountOf(ArmyType::eArmyShooter_2),
                                             army.CountOf(ArmyType::eArmyMaster_3));
}
