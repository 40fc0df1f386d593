/*
 * Picks the battle class that belongs to a mode and builds it on the given view; the caller owns
 * the result.
 */
#include "game/modes/makeBattle.h"

#include "game/modes/endless/ModeLogic_endless.h"
#include "game/modes/normal/ModeLogic_1.h"
#include "game/modes/reward/ModeLogic_Reward.h"

std::unique_ptr<ModeLogicBase> makeBattle(ModeType type, BattleView& view)
{
    switch (type) {
    case ModeType::nomalType:
        return std::make_unique<ModeLogic_1>(view);
    case ModeType::rewardType:
        return std::make_unique<ModeLogic_Reward>(view);
    case ModeType::endlessType:
        return std::make_unique<ModeLogic_endless>(view);
    default:
        return nullptr;
    }
}
