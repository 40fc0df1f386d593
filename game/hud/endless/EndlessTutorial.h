#pragma once

#include "engine/core/Handle.h"
#include "game/app/saving/StoredInt.h"

class BuffChoice;

namespace engine {
class Object;
}

// Four hints lead through the first endless battle: the mode, the choice, the skill books, their second page.
class EndlessTutorial : public engine::Tracked
{
public:
    explicit EndlessTutorial(engine::Object& layer) : layer(layer) {}

    // Returns the seconds that the player gets before the first choice.
    float InitTutorialEndLess();
    bool KnowsBook() const;

    // True for the choice that teaches, whose cards are then the beginner's.
    bool ChoiceOpens(BuffChoice& choice);
    void BooksOpen();
    void PageTurned();
    void HideHints() const;

private:
    bool IsAt(int step) const;
    void SaveTutorialEndLessStep(int step);

    engine::Object& layer;
    StoredInt mIsTutorialEndLessCount{"mIsTutorialEndLessCount", {.most = 4}};
};
