#include "game/data/PlayerDate.h"

#include "game/data/player/SaveEntries.h"
#include "game/data/troops/ArmyLevels.h"
#include "game/data/troops/BoardCards.h"
#include "game/data/troops/CardLevels.h"

void PlayerDate::Init()
{
    SaveEntries::Load();
    if (mTaskDateTime == DateTime())
        mTaskDateTime = DateTime::Now();
    // There are no lessons yet, so everybody counts as taught.
    if (mTutorialStep == 0)
        SaveTutorialStep(8);
    ArmyLevels::Load();
    BoardCards::Load();
    CardLevels::Load();
    StartRun();
}
