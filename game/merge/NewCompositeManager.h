#pragma once

#include <array>
#include <optional>
#include <string>
#include <utility>

#include "game/app/core/Single.h"
#include "game/app/saving/StoredInt.h"
#include "game/merge/BoardView.h"

// The rules of the merge board. Each operation changes and stores all that follows from it at once, coins,
// cards and army levels, and then tells the view.
class NewCompositeManager : public Single<NewCompositeManager>
{
public:
    static constexpr int MAX_GRID_COUNT = 16;
    using Pair = std::pair<int, int>;

    // Nothing is busy or paused with a new one.
    void SetView(BoardView& shown);

    // --- new cards, from any source

    // Puts it into the first free slot; an empty price makes it a gift. When there is no room or the coins
    // are short, nothing changes and the player is told. A card without a kind is an archer, level -1 is 3.
    bool SpawnItem(const std::string& price, BoardCard card);
    bool IsFullGrid() const { return !FreeSlot(); }
    // The same question for a player who wants a card: he is told when there is no room.
    bool JudgeRoom() const;
    void AddBuyCompositeAllCount();

    // --- coins

    static bool IsEnoughCoins(const std::string& price);
    // Takes the price, or reports that the coins are short.
    bool Pay(const std::string& price) const;
    // Buys the next level of the buy button, if there is one.
    bool BuySpawnBtnLevel() const;

    // --- cards on the board

    static BoardCard Card(int slot);
    static bool CanMerge(int origin, int target);
    // Two cards that CanMerge.
    void CompositeItem(int origin, int target, Merger merger);
    // Also with an empty slot.
    void ExchangeItem(int origin, int target);
    // Sells a card; the answer is what it brought.
    std::string RecycleItem(int slot);

    // The first two cards that can merge, in the order of the board; and the first two that are not busy.
    static std::optional<Pair> FirstPair();
    std::optional<Pair> DetectedComposite() const;
    // Two slots hold the same, if only nothing.
    static bool IsCanCompound();

    // --- what is still being shown

    // The card is held or on its way, or has not quite left. Nothing else may happen to its slot.
    bool isUsing(int slot) const { return busy.at(size_t(slot)); }
    void Hold(int slot) { busy.at(size_t(slot)) = true; }
    void Release(int slot) { busy.at(size_t(slot)) = false; }
    // An army takes no card while another one is flying to it.
    void BeginFlight(int kind) { ++flights.at(size_t(kind)); }
    void EndFlight(int kind) { --flights.at(size_t(kind)); }

    // --- automatic work: merging, buying, free cards and both boosts' seconds

    bool IsPaused() const { return isPaused; }
    void Pause() { isPaused = true; }
    void Resume();

private:
    std::optional<int> FreeSlot() const;
    // The card meets its army; the one to beat is that level.
    Arrival Settle(int slot, BoardCard card, int levelToBeat);

    engine::Handle<BoardView> view;
    std::array<bool, MAX_GRID_COUNT> busy{};
    std::array<int, 4> flights{};
    bool isPaused = false;

    StoredInt buyCompositeAllCount{"buyCompositeAllCount"};
    StoredInt UpCoinsPriceCount{"UpCoinsPriceCount"};
};
