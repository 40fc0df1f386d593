/*
 * Gathers the endless run into one JSON object, read from the buffs, the records and, while there
 * is one, the battle. Without Utils the result is null, and nothing else is asked.
 */
#include "game/modes/endless/endlessState.h"

#include "game/app/core/Utils.h"
#include "game/modes/endless/EndlessRecord.h"
#include "game/modes/endless/ModeLogic_endless.h"
#include "game/modes/endless/buffs/BuffManager.h"

GameState::Json endlessState()
{
    // The loader has not read the profile yet.
    if (!Utils::Instance())
        return nullptr;
    const BuffManager& buffs = BuffManager::Instance();
    GameState::Json owned = GameState::Json::object();
    int stacks = 0;
    for (const BuffDate& buff : buffs.PlayBuffDate()) {
        // A buff with 2 stacks and one with 3 give two entries here and 5 in the sum.
        owned[buff.BuffName] = buff.buffCount;
        stacks += buff.buffCount;
    }
    const ModeLogic_endless* const battle = ModeLogic_endless::Current();
    // Both pointers may be null, and the fields that need them then show 0.
    const EndlessModeManager* const waves = battle ? battle->Waves() : nullptr;
    return {{"level", EndlessLevel::Current().number},
            {"checkpoint", BuffManager::GetNextNum()},
            {"best", EndlessRecord::MaxEndlessLevel()},
            {"buffs", owned},
            {"stacks", stacks},
            {"pins", buffs.everyList()},
            {"carried", buffs.usePlayList().size()},
            {"wave", waves ? waves->CurrentLevelNum() : 0},
            {"monsters", waves ? waves->MonstersLeft() : 0},
            {"cards", battle && battle->Choice() ? battle->Choice()->Cards().size() : 0}};
}
