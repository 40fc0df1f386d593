#include "game/data/PlayerDate.h"

#include "game/data/TutorialProgress.h"
#include "game/data/saving/SaveEntries.h"
#include "game/data/troops/ArmyLevels.h"
#include "game/data/troops/BoardCards.h"
#include "game/data/troops/CardLevels.h"

void PlayerDate::Init()
{
    SaveEntries::Load();
    TutorialProgress::Init(mTutorialStep);
    ArmyLevels::Load();
    BoardCards::Load();
    CardLevels::Load();
    StartRun();
}
