#pragma once

#include <string>

#include "game/app/core/Single.h"
#include "game/data/AutoContainer.h"

// Makes up player names of two words. A word comes back only after all the others.
class NameCreator : public Single<NameCreator>
{
public:
    std::string RandomName();

private:
    // Rows of content/texts/names.txt.
    static constexpr int words = 28;

    AutoContainer firstName{words};
    AutoContainer lastName{words};
};
