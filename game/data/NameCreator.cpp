/*
 * Draws a first and a last word from two bags and lets a localized pattern join them.
 */
#include "game/data/NameCreator.h"

#include "game/app/panels/LocalizationManager.h"

std::string NameCreator::RandomName()
{
    // An empty bag is refilled before the draw, as GetItem would return -1 and there would be no
    // text for it. Each bag is refilled on its own.
    for (AutoContainer* bag : {&firstName, &lastName})
        if (!bag->CheckHaveItem())
            bag->Reset();

    const std::string first = localText("name-first-" + std::to_string(firstName.GetItem()));
    const std::string last = localText("name-last-" + std::to_string(lastName.GetItem()));
    return localText("name-whole", {first, last});
}
