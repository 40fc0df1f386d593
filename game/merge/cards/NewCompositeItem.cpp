/*
 * Binds a slot's objects and sets how its card looks: at rest, lifted, framed or sparkling.
 * Movement acts on the item, while lifting scales the picture inside it, so both can run together
 * without disturbing each other. Init brings everything back to rest and is the way to change the
 * card shown.
 */
#include "game/merge/cards/NewCompositeItem.h"

#include "engine/gui/Image.h"
#include "engine/gui/text/Text.h"
#include "game/merge/CardLook.h"
#include "game/merge/NewCompositeManager.h"

static constexpr float liftedScale = 1.14f;
static constexpr float liftSeconds = 0.1f;

NewCompositeItem::NewCompositeItem(Object& slot)
    : income(slot.get("Item/Img_bg/Txt_coin")), slot(slot), item(slot.get("Item")), Img_bg(item.get("Img_bg"))
{
}

void NewCompositeItem::Init(BoardCard card)
{
    // A lift still running would go on changing the scale after the reset below, so it is
    // cancelled first.
    lifting.cancel();
    Img_bg.setScale(1);
    item.normalise();
    item.setActive(!card.IsEmpty());
    Img_bg.get("eff_lizi").setActive(false);
    income.Hide();
    Highlight(false);
    // An empty slot is only hidden; it has no picture or level to look up.
    if (card.IsEmpty())
        return;
    CardLook::ShowPicture(Img_bg.get<Image>(""), card);
    CardLook::ShowLevel(Img_bg.get<Image>("Img_lv_bg"), Img_bg.get<Text>("Img_lv_bg/Txt_level"), card);
}

void NewCompositeItem::Lift()
{
    // Siblings in front are drawn over those behind, so the lifted card's slot must come first to
    // the front.
    slot.toFront();
    income.Hide();
    lifting.cancel();
    lifting = tween::scale(Img_bg, liftedScale, liftSeconds).ease(Ease::OutBack);
}

void NewCompositeItem::Lower()
{
    lifting.cancel();
    lifting = tween::scale(Img_bg, 1, liftSeconds);
}

void NewCompositeItem::Highlight(bool isOn) const
{
    Img_bg.get("Img_line").setActive(isOn);
    if (isOn)
        slot.toFront();
}

bool NewCompositeItem::IsHighlighted() const
{
    return Img_bg.get("Img_line").isActiveSelf();
}

void NewCompositeItem::Sparkle() const
{
    Img_bg.get("eff_lizi").setActive(true);
}

BoardSlots bindSlots(const Object& board)
{
    BoardSlots slots;
    // The reference members make an item impossible to assign, so slots can be appended here but
    // not swapped within the vector afterwards.
    for (int slot = 0; slot < NewCompositeManager::MAX_GRID_COUNT; ++slot)
        slots.emplace_back(board.get("Slot" + std::to_string(slot))).Init(NewCompositeManager::Card(slot));
    return slots;
}
