#pragma once

#include <array>

// Chooses the kinds of bought cards: mostly one of the two weakest armies, and then never thrice the same.
class SpawnItemTypeRule
{
public:
    SpawnItemTypeRule() { SelectAlternativeItemAry(); }

    int GetControlledItemType();

private:
    void SelectAlternativeItemAry();
    bool IsUpdateAlternativeItemAry() const;
    void Count(int kind);

    // The favoured kinds and the other two.
    std::array<int, 2> nowAlternativeItemAry{};
    std::array<int, 2> otherItemAry{};
    int lastSpawnItemType = -1;
    int lastSpawnItemTime = 0;
};
