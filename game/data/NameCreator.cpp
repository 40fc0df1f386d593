#include "game/data/NameCreator.h"

#include "game/app/panels/LocalizationManager.h"

std::string NameCreator::RandomName()
{
    for (AutoContainer* bag : {&firstName, &lastName})
        if (!bag->CheckHaveItem())
            bag->Reset();

    const LocalizationManager& texts = LocalizationManager::Instance();
    const std::string first = texts.GetValue("name-first-" + std::to_string(firstName.GetItem()));
    const std::string last = texts.GetValue("name-last-" + std::to_string(lastName.GetItem()));
    return texts.GetValue("name-whole", {first, last});
}
