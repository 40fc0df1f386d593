/*
 * Drops a free card onto the board at intervals that depend on the best army's level. The card is
 * chosen by comparing the lowest level of each kind on the board, so that it has a good chance of
 * finding a twin.
 */
#include "game/merge/buying/AutoSpawnFree.h"

#include "game/app/core/Utils.h"
#include "game/data/troops/ArmyLevels.h"
#include "game/data/troops/BoardCards.h"
#include "game/data/troops/CardLevels.h"
#include "game/merge/NewCompositeManager.h"
#include "game/merge/common/pageHelpers.h"

// By the best army's level: 1 to 5, 6 to 10, and so on.
static constexpr float freeSeconds[] = {35, 35, 50, 65, 80, 95, 110, 125, 140};

AutoSpawnFree::AutoSpawnFree()
{
    repeat(*this, FreeTime, [] {
        NewCompositeManager& board = NewCompositeManager::Instance();
        // A full board is skipped here because SpawnItem would tell the player about it, though he
        // asked for nothing.
        if (!board.IsPaused() && !board.IsFullGrid())
            board.SpawnItem("", NewCard());
    });
}

float AutoSpawnFree::FreeTime()
{
    // Whole division groups five levels: 5 gives index 0 and 35 seconds, 11 gives index 2 and 50.
    // From 41 on the last entry holds. The level must be at least 1, as 0 would wrap around to
    // that last entry.
    return freeSeconds[std::min(size_t(ArmyLevels::GetMaxLevel() - 1) / 5, std::size(freeSeconds) - 1)];
}

BoardCard AutoSpawnFree::NewCard()
{
    const int drawn = Utils::GetRandomInt(0, ArmyLevels::UnlockedKinds() - 1);
    // Takes the first kind in slot order that is lower than the drawn one, not the lowest of all:
    // against a drawn 6, kinds at 4 and then 2 give 4.
    for (const BoardCard& card : BoardCards::cards)
        if (!card.IsEmpty() && LowerLevel(card.kind) < LowerLevel(drawn))
            return {card.kind, LowerLevel(card.kind)};
    return {drawn, LowerLevel(drawn)};
}

int AutoSpawnFree::LowerLevel(int kind)
{
    std::optional<int> lowest;
    for (const BoardCard& card : BoardCards::cards)
        if (card.kind == kind)
            lowest = std::min(card.level, lowest.value_or(card.level));
    // A kind without a card on the board counts with the level of the buy button.
    return lowest.value_or(CardLevels::spawnBtnLevel());
}
