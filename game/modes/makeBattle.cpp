#include "game/modes/makeBattle.h"

#include "game/modes/endless/ModeLogic_endless.h"
#include "game/modes/normal/ModeLogic_1.h"

std::unique_ptr<ModeLogicBase> makeBattle(ModeType type, BattleView& view)
{
    switch (type) {
    case ModeType::nomalType:
        return std::make_unique<ModeLogic_1>(view);
    case ModeType::endlessType:
        return std::make_unique<ModeLogic_endless>(view);
    default:
        return nullptr;
    }
}
