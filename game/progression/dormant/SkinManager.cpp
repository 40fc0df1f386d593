/*
 * Keeps levels, unlocks, chip counts and worn skins in stored integers and combines them with the
 * tables for prices, names and colours. InfoSkinConfig has to run before the lookups in those
 * tables. AddNewSkinChip changes the chip counts, and CombineSkinChip pays with them for an unlock
 * or a higher level. An id is also a position in the skin table and holds kind and family: id 7 is
 * kind 1 of family 2.
 */
#include "game/progression/dormant/SkinManager.h"

#include <algorithm>

#include "game/app/saving/StoredInt.h"
#include "game/data/ConfigTable.h"
#include "game/data/PlayerDate.h"

// --- what is stored

static constexpr int firstChips = 10;
// In the order of SkinInfo::Kind, which is the index here.
static constexpr const char* chosenKeys[] = {"SoliderId", "ArcherId", "MageId"};

// The first family is the player's from the start.
static int atFirst(int id)
{
    return id < SkinInfo::kinds ? 1 : 0;
}

static StoredInt storedLevel(int id)
{
    // Ids 0 to 2 have levels from 1 to 5, the others from 0, which stands for not owned.
    return {"Skin_" + std::to_string(id), {.least = atFirst(id), .most = SkinManager::highestLevel}};
}

static StoredInt storedUnlock(int id)
{
    return {"SkinLock_" + std::to_string(id), {.least = atFirst(id), .most = 1}};
}

static StoredInt storedChips(int id)
{
    return {"SkinChip_" + std::to_string(id), {.initial = firstChips}};
}

void SkinManager::InfoSkinConfig()
{
    SkinList = ConfigTable<SkinInfo>("SkinConfig", "SkinCountList");
    SkinChipList = ConfigTable<SkinChipInfo>("SkinConfig", "SkinChipCountList");
    levelColours = ConfigTable<SkinColours>("SkinConfig", "levelColours");
    SkinSave();
}

// Writes down the defaults.
void SkinManager::SkinSave() const
{
    // Each value is read and written back, so progress that is already stored stays as it is.
    for (const SkinInfo& skin : SkinList) {
        storedLevel(skin.ID) = Level(skin.ID);
        storedUnlock(skin.ID) = int(IsUnlocked(skin.ID));
        storedChips(skin.ID) = ChipCount(skin.ID);
    }
}

// --- skins

int SkinManager::Level(int id) const
{
    return storedLevel(id);
}

bool SkinManager::IsUnlocked(int id) const
{
    return storedUnlock(id) == 1;
}

const SkinLevel& SkinManager::ShownLevel(int id) const
{
    // Levels count from 1 and the list from 0: levels 0 and 1 both give entry 0, level 5 gives
    // entry 4.
    return SkinList.at(size_t(id)).skinLevelList.at(size_t(std::max(Level(id), 1) - 1));
}

static Colour colourOf(const std::string& text)
{
    Colour colour = white;
    parseColour(text, colour);
    return colour;
}

Colour SkinManager::NameColour(int id) const
{
    return colourOf(levelColours.at(size_t(ShownLevel(id).SkinLevelSize - 1)).name);
}

Colour SkinManager::PlateColour(int id) const
{
    return colourOf(levelColours.at(size_t(ShownLevel(id).SkinLevelSize - 1)).plate);
}

const SkinInfo& SkinManager::Chosen(int kind) const
{
    // The stored id may belong to another kind or be locked. Then the kind's skin of the first
    // family is used, whose id equals the kind: for kind 1, a stored 5 is of kind 2 and gives way
    // to skin 1.
    const int id = StoredInt(chosenKeys[kind], {.most = int(SkinList.size()) - 1, .initial = kind});
    const SkinInfo& stored = SkinList.at(size_t(id));
    return stored.Kind() == kind && IsUnlocked(id) ? stored : SkinList.at(size_t(kind));
}

void SkinManager::Choose(int id)
{
    // The key follows from the skin's own kind, so a choice for archers leaves the other kinds
    // alone.
    if (IsUnlocked(id))
        Settings::get().set(chosenKeys[SkinList.at(size_t(id)).Kind()], id);
}

std::string SkinManager::GetSkinIcon(int cardKind) const
{
    // Miners have no skins.
    const int family = SkinList.empty() || cardKind == 0 ? 0 : Chosen(cardKind - 1).Family();
    // Card kinds are one ahead of skin kinds, and families count from 1 in sprite names: an
    // archer's card, kind 2, with skin 4 of family 1 gives \"itemBg2_2\".
    return "itemBg" + std::to_string(cardKind) + "_" + std::to_string(family + 1);
}

// --- chips

int SkinManager::ChipCount(int id) const
{
    return storedChips(id);
}

void SkinManager::AddNewSkinChip(int id, int number)
{
    // A negative number spends chips; the caller has to check that there are enough.
    storedChips(id) = ChipCount(id) + number;
}

int SkinManager::GetUpLevelSkinChipNum(int id) const
{
    if (id < 0 || id >= int(SkinList.size()))
        return 0;
    // The level just reached is the index of the next one's entry: at level 2, entry 2 holds the
    // price of level 3. The cap keeps level 5 on entry 4.
    return SkinList[size_t(id)].skinLevelList.at(size_t(std::min(Level(id), highestLevel - 1))).SkinDebrisNum;
}

bool SkinManager::CanCombine(int id) const
{
    return Level(id) < highestLevel && ChipCount(id) >= GetUpLevelSkinChipNum(id);
}

bool SkinManager::CombineSkinChip(int id)
{
    if (!CanCombine(id))
        return false;
    // Pay before raising the level, because the price is looked up by the current one. The other
    // way round, the following level's price would be taken.
    AddNewSkinChip(id, -GetUpLevelSkinChipNum(id));
    // For a locked skin this first combination unlocks it and takes it from level 0 to 1; later
    // ones only raise the level.
    storedUnlock(id) = 1;
    storedLevel(id) = Level(id) + 1;
    return true;
}

// --- drops

namespace {

// Battles of these levels drop one of these chips; all others drop any.
struct Drop
{
    int firstLevel;
    int lastLevel;
    int firstChip;
    int lastChip;
};

const std::vector<Drop> normalDrops = {{6, 10, 3, 3},  {11, 15, 4, 4}, {16, 20, 5, 5},
                                       {21, 25, 6, 6}, {26, 30, 7, 7}, {31, 35, 8, 8}};
const std::vector<Drop> endlessDrops = {{1, 10, 0, 2}, {11, 20, 3, 5}, {21, 30, 6, 8}};
constexpr int chipKinds = 9;
constexpr int mostDropped = 3;

int drawChip(const std::vector<Drop>& drops, int level)
{
    // Both ends of a span count. Normal level 13 falls into 11 to 15 and gives chip 4, while level
    // 40 matches no span and gives any chip from 0 to 8.
    for (const Drop& drop : drops)
        if (drop.firstLevel <= level && level <= drop.lastLevel)
            return Random::game().range(drop.firstChip, drop.lastChip + 1);
    return Random::game().range(0, chipKinds);
}

} // namespace

void SkinManager::SkinDrops(ModeType mode)
{
    // A normal battle gives 1 to 3 chips of a single kind; in the other mode, one battle in two
    // gives a single chip.
    if (mode == ModeType::nomalType) {
        const int count = Random::game().range(1, mostDropped + 1);
        AddNewSkinChip(drawChip(normalDrops, PlayerDate::mPlayLevel), count);
    } else if (Random::game().range(0, 2) == 1)
        AddNewSkinChip(drawChip(endlessDrops, PlayerDate::mEndLessPlayLevel), 1);
}
