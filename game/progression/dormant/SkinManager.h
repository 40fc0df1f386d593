#pragma once

#include <string>
#include <vector>

#include "engine/core/Math.h"
#include "game/app/ModeType.h"
#include "game/app/core/Single.h"
#include "game/progression/dormant/SkinConfig.h"

// Other looks for warriors, archers and mages, composed from chips and raised by more of them. No battle
// drops chips and no card wears a skin yet; only the skin window reads the table.
class SkinManager : public Single<SkinManager>
{
public:
    static constexpr int highestLevel = 5;

    void InfoSkinConfig();

    const std::vector<SkinInfo>& Skins() const { return SkinList; }
    const std::vector<SkinChipInfo>& Chips() const { return SkinChipList; }

    // 0 for a skin that the player doesn't own.
    int Level(int id) const;
    bool IsUnlocked(int id) const;
    // The level that a skin is shown at: the first one while it is locked.
    const SkinLevel& ShownLevel(int id) const;
    engine::Colour NameColour(int id) const;
    engine::Colour PlateColour(int id) const;

    // The skin that a kind wears: 0 warrior, 1 archer, 2 mage.
    const SkinInfo& Chosen(int kind) const;
    // Only one that is unlocked.
    void Choose(int id);
    // The sprite of a card with the chosen skin, by the board's kinds: miner, warrior, archer, mage.
    std::string GetSkinIcon(int cardKind) const;

    int ChipCount(int id) const;
    // What the next level takes; at the highest, what that took.
    int GetUpLevelSkinChipNum(int id) const;
    bool CanCombine(int id) const;
    // False, and nothing changes, when it can't.
    bool CombineSkinChip(int id);
    void AddNewSkinChip(int id, int number);
    // The chips that a battle leaves behind.
    void SkinDrops(ModeType mode);

private:
    void SkinSave() const;

    std::vector<SkinInfo> SkinList;
    std::vector<SkinChipInfo> SkinChipList;
    std::vector<SkinColours> levelColours;
};
