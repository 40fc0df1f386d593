#include "game/data/PlayerDate.h"

#include "game/data/ArmyLevels.h"
#include "game/data/BoardCards.h"
#include "game/data/player/SaveEntries.h"

void PlayerDate::Init()
{
    SaveEntries::Load();
    if (mTaskDateTime == DateTime())
        mTaskDateTime = DateTime::Now();
    ArmyLevels::Load();
    BoardCards::Load();
    StartRun();
}
