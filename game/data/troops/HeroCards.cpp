/*
 * Reads the names and base prices of the kinds from a text table and builds from those names the
 * keys of the troops' titles.
 */
#include "game/data/troops/HeroCards.h"

#include <sstream>

#include "game/app/panels/LocalizationManager.h"
#include "game/data/ConfigTable.h"
#include "game/data/coins/CoinUnit.h"

void HeroCards::Load()
{
    std::string table = ConfigText("datainfo");
    // getline splits at the line feed only, so a carriage return would stay at the end of each
    // price.
    std::erase(table, '\r');
    std::istringstream rows(table);
    std::string heading;
    std::getline(rows, heading);
    for (size_t kind = 0; kind < names.size(); ++kind) {
        std::getline(rows, names[kind], ',');
        std::getline(rows, CompositeCoins[kind]);
        if (!CoinUnit::IsAllNumInStr(CompositeCoins[kind]))
            log::error("The table datainfo has no price for kind " + std::to_string(kind));
    }
}

std::string HeroCards::ChangeNameByLevelType(int level, int kind)
{
    // Levels 1 to 15 give rank 1, and 16 begins rank 2.
    const int rank = (level - 1) / 15 + 1;
    return localText(names.at(kind) + "-" + std::to_string(rank));
}
