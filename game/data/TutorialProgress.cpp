/*
 * Settles at the start which lesson comes next, and stores the steps from Merge on.
 */
#include "game/data/TutorialProgress.h"

#include "game/data/PlayerDate.h"

void TutorialProgress::Init(int step)
{
    const bool isStored = step >= TutorialStep::Merge;
    const bool hasJumped =
        Settings::get().has("GameLevelKey") || (!isStored && PlayerDate::mPlayLevel >= firstAfterLesson);
    // Without a jump, a step of 7 goes on at 7, while 3 begins again at 1.
    wasUnfinished = !hasJumped && step < TutorialStep::Done;
    mCurtTutorialStep = !wasUnfinished ? TutorialStep::Done : isStored ? step : TutorialStep::Intro;
}

void TutorialProgress::Reach(int step)
{
    mCurtTutorialStep = step;
    if (step >= TutorialStep::Merge)
        PlayerDate::SaveTutorialStep(step);
}
