#pragma once

#include <optional>
#include <vector>

#include "engine/core/Handle.h"
#include "game/hud/endless/EndLessItem.h"

class BuffChoice;
class BuffDescription;
class EndlessTopBar;
class UIBase;

// Shows a BuffChoice and tells it what the player does: the cards, then the offer to double the picks, then
// their flight into the book while the next level begins.
class BuffPanel
{
public:
    BuffPanel(UIBase& screen, const EndlessTopBar& top, BuffDescription& description);

    enum class Guidance
    {
        None,
        Glove,
    };
    void Show(BuffChoice& choice, int64_t pot, Guidance guidance);
    void Hide();

private:
    void UpdateBuffItem();
    void ShowPicks();
    void Frame(const char* frame, std::optional<int> card) const;
    bool IsOut(int card) const;
    engine::vec3 PlaceOf(std::optional<int> card) const;

    void ClickEndLessItem(int card);
    void OnClickAdCard(int card);
    void OnClickAdEndLessChangeBtn();
    void OnClickAdEndLessMoreBtn();
    void PointAtSecondCard() const;
    void OnClickEndLessSureBtn();

    void ShowDouble();
    void OnClickAdEndLessDoubleBtn();
    void OnClickBuffDoubleSureBtn();

    const EndlessTopBar& top;
    BuffDescription& description;
    engine::Object& Root_EndLess;
    engine::Object& Root_Buff;
    engine::Object& Root_BuffDouble;
    std::vector<EndLessItem> List_EndLess;
    // It goes when the next level begins.
    engine::Handle<BuffChoice> choice;
    bool isGuided = false;
};
