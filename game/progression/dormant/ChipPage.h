#pragma once

#include <vector>

class MenuWindow;

namespace engine {
class Object;
}

// The skin window's second tab: the chips that the player owns, and the popup that composes them.
class ChipPage
{
public:
    ChipPage(MenuWindow& window, engine::Object& page);

    void ShowSkinChip();

private:
    void ShowSkinChipDetails(int id);
    void CombineSkinChip();

    engine::Object& page;
    engine::Object& details;
    // By slot.
    std::vector<int> shownIds;
    int detailedId = 0;
};
