/*
 * Looks buffs up in the table that ArmyManager holds, giving pointers into its `buffDateList`
 * instead of copies, so they last only as long as that list stays unchanged.
 */
#include "game/modes/endless/buffs/BuffCatalogue.h"

#include "game/data/troops/ArmyManager.h"

const BuffDate* BuffCatalogue::Find(int id)
{
    const std::vector<BuffDate>& all = ArmyManager::Instance().buffDateList;
    const auto found = std::ranges::find(all, id, &BuffDate::buffId);
    return found == all.end() ? nullptr : &*found;
}

std::vector<const BuffDate*> BuffCatalogue::Of(Bufftype category)
{
    std::vector<const BuffDate*> buffs;
    for (const BuffDate& buff : ArmyManager::Instance().buffDateList)
        if (buff.buffType == category)
            buffs.push_back(&buff);
    return buffs;
}
