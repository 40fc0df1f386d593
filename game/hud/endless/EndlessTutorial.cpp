/*
 * Leads a new player through saved steps and shows the hint of each. The start of a battle, the
 * choice, the opening of the books and the turn of a page each move it on by one, and only from
 * the step just before, so calls that repeat or come out of order change nothing.
 */
#include "game/hud/endless/EndlessTutorial.h"

#include "game/app/core/CoroutineHelper.h"
#include "game/app/host/SDKManager.h"
#include "game/modes/endless/choice/BuffChoice.h"

namespace {

const char* const finishedKey = "Tutorial_EndLess";

// The numbers are saved and also name the hints, Tutorial_Step1 to Tutorial_Step4, so their order
// has to stay.
enum Step
{
    New,
    Greeted,
    Chosen,
    BooksSeen,
    Finished,
};

constexpr float greetsAfter = 1;
constexpr float untilFirstChoice = 4;
constexpr float untilChoice = 1.2f;

} // namespace

float EndlessTutorial::InitTutorialEndLess()
{
    HideHints();
    if (!IsAt(New))
        return untilChoice;
    SDKManager::ServiceEvent("Pattern_PlayGame");
    // HideHints cancels this wait. If that happens within the first second, the step is still New
    // and the next battle greets again.
    CoroutineHelper::DelayRunByTime(
        greetsAfter, [this] { SaveTutorialEndLessStep(Greeted); }, this);
    return untilFirstChoice;
}

bool EndlessTutorial::KnowsBook() const
{
    // Once finishedKey is set, IsAt is false for each step, so a finished tutorial gives true here
    // as well.
    return !IsAt(New) && !IsAt(Greeted);
}

bool EndlessTutorial::ChoiceOpens(BuffChoice& choice)
{
    if (!IsAt(Greeted))
        return false;
    choice.beginnerGuidance();
    SaveTutorialEndLessStep(Chosen);
    return true;
}

void EndlessTutorial::BooksOpen()
{
    if (IsAt(Chosen))
        SaveTutorialEndLessStep(BooksSeen);
}

void EndlessTutorial::PageTurned()
{
    if (!IsAt(BooksSeen))
        return;
    SaveTutorialEndLessStep(Finished);
    Settings::get().set(finishedKey, 1);
}

void EndlessTutorial::HideHints() const
{
    CoroutineHelper::Stop(*this);
    for (size_t i = 0; i < layer.childCount(); ++i)
        layer.child(i).setActive(false);
}

bool EndlessTutorial::IsAt(int step) const
{
    return !Settings::get().has(finishedKey) && mIsTutorialEndLessCount == step;
}

void EndlessTutorial::SaveTutorialEndLessStep(int step)
{
    mIsTutorialEndLessCount = step;
    HideHints();
    layer.get("Tutorial_Step" + std::to_string(step)).setActive(true);
}
