/*
 * Fills the slots of the chip tab and runs the popup that combines chips. ShowSkinChip notes in
 * shownIds which chip went into which slot, a click turns its slot back into an id for
 * ShowSkinChipDetails, and that id waits in detailedId until CombineSkinChip spends the chips
 * through SkinManager. The counts belong to SkinManager, so the slots have to be filled anew after
 * a combination.
 */
#include "game/progression/dormant/ChipPage.h"

#include "engine/gui/Image.h"
#include "engine/gui/controls/Button.h"
#include "engine/gui/text/Text.h"
#include "game/app/panels/LocalizationManager.h"
#include "game/progression/MenuWindow.h"
#include "game/progression/dormant/SkinManager.h"
#include "game/progression/looks.h"
#include "game/ui/hints/GUI_HintPanel.h"
#include "game/ui/hints/HintColours.h"
#include "game/ui/showSprite.h"

static constexpr int hintSize = 32;

ChipPage::ChipPage(MenuWindow& window, Object& page)
    : page(page), details(window.resource->get("ChipDetails"))
{
    const Object& slots = page.get("Content");
    // The handler captures the slot and looks up the id at the click, so filling the slots anew
    // needs no new handlers.
    for (size_t slot = 0; slot < slots.childCount(); ++slot)
        window.OnButton(slots.child(slot), [this, slot] { ShowSkinChipDetails(shownIds.at(slot)); });
    window.OnButton(details.get("Panel/Btn_Combine"), [this] { CombineSkinChip(); });
    window.OnButton(details.get("Panel/Btn_Close"), [this] { details.setActive(false); });
}

void ChipPage::ShowSkinChip()
{
    const SkinManager& skins = SkinManager::Instance();
    const Object& slots = page.get("Content");
    shownIds.clear();
    for (const SkinChipInfo& chip : skins.Chips()) {
        const int count = skins.ChipCount(chip.SkinChipID);
        if (count == 0)
            continue;
        // The size before the push is the next free slot: if chips 0 and 4 are owned, they take
        // slots 0 and 1.
        const Object& slot = slots.child(shownIds.size());
        shownIds.push_back(chip.SkinChipID);
        showSprite(slot.get("Icon"), chip.Sprite());
        slot.get<Text>("Count").setText("X" + std::to_string(count));
        slot.get<Text>("Name").setKey(chip.SkinChipName);
        showReadably(slot.get("Name"), skins.NameColour(chip.SkinChipID));
    }

    // Only slots with an entry in shownIds stay visible, which keeps the lookup in the click
    // handler within range.
    for (size_t slot = 0; slot < slots.childCount(); ++slot)
        slots.child(slot).setActive(slot < shownIds.size());
    page.get("None").setActive(shownIds.empty());
}

void ChipPage::ShowSkinChipDetails(int id)
{
    detailedId = id;
    const SkinManager& skins = SkinManager::Instance();
    // The id serves as the position in the table, so the records have to stand in the order of
    // their ids, from 0.
    const SkinChipInfo& chip = skins.Chips().at(size_t(id));
    const Object& panel = details.get("Panel");
    panel.get<Text>("Title/Text").setKey(chip.SkinChipName);
    showSprite(panel.get("Icon"), chip.Sprite());
    panel.get<Text>("Des").setKey(chip.SkinChipDescribe);

    const int owned = skins.ChipCount(id);
    const int needed = skins.GetUpLevelSkinChipNum(id);
    panel.get<Text>("Progress/Text").setText(std::to_string(owned) + "/" + std::to_string(needed));
    // With 5 chips of 20 the bar is filled to 0.25.
    panel.get<Image>("Progress/value").setFill(float(owned) / float(needed));

    const bool isHighest = skins.Level(id) == SkinManager::highestLevel;
    panel.get<Button>("Btn_Combine").setInteractable(skins.CanCombine(id));
    panel.get<Text>("Btn_Combine/Text").setKey(isHighest ? "skin-max" : "skin-combine");
    details.setActive(true);
}

void ChipPage::CombineSkinChip()
{
    if (!SkinManager::Instance().CombineSkinChip(detailedId))
        return;
    details.setActive(false);
    ShowSkinChip();
    GUI_HintPanel::Open().ShowCompositeFullHint(localText("skin-combined"), hintColours::red, hintSize);
}
