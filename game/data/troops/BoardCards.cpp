/*
 * Keeps the merge board in one settings text and sums up what its cards add to an attack. Save
 * writes kind and level of each slot, and Load turns the text into the bar-separated form that
 * saved::numbers reads. A text with the wrong count of numbers leaves the board as it was.
 */
#include "game/data/troops/BoardCards.h"

#include "game/data/saving/SavedValue.h"
#include "game/data/troops/ArmyLevels.h"

namespace {

const std::string boardKey = "AllItemFromBoard";

bool isCard(const BoardCard& card)
{
    return card.kind >= 0 && card.kind < BoardCard::none && card.level >= 1 &&
           card.level <= ArmyLevels::highest;
}

} // namespace

void BoardCards::Load()
{
    std::string text = Settings::get().getText(boardKey);
    if (text.empty())
        return;

    // "2_3|4_0|…" is a list of kinds and levels.
    std::ranges::replace(text, '_', '|');
    // Save drops the last bar, but numbers wants one after each number.
    const auto stored = saved::numbers(text + "|");
    if (!stored || stored->size() != 2 * cards.size()) {
        log::error("Damaged save entry " + boardKey);
        return;
    }
    for (size_t i = 0; i < cards.size(); ++i) {
        const BoardCard card{(*stored)[2 * i], (*stored)[2 * i + 1]};
        // One impossible card empties its own slot, not the whole board.
        cards[i] = isCard(card) ? card : BoardCard();
    }
}

void BoardCards::Save()
{
    std::string text;
    for (const BoardCard& card : cards)
        text += std::to_string(card.kind) + "_" + std::to_string(card.level) + "|";
    text.pop_back();
    Settings::get().set(boardKey, text);
}

int BoardCards::AttackBonus(int kind)
{
    int bonus = 0;
    for (const BoardCard& card : cards)
        if (card.kind == kind && card.level < 50)
            bonus += 5 + card.level / 5;
    return bonus;
}
