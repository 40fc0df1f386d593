/*
 * Shows a paid amount above a card and lets it rise and fade through a shared animation. The root
 * is switched on for each showing and can be hidden at any time.
 */
#include "game/merge/common/IncomeLabel.h"

#include "engine/gui/Image.h"
#include "engine/gui/text/Text.h"
#include "game/data/coins/CoinUnit.h"
#include "game/ui/movements/AnimationControl.h"

// In units of the world; the label stays over its own card.
static constexpr float rise = 0.2f;

// The resting place is read once, so the label must be built before an animation has moved it.
IncomeLabel::IncomeLabel(Object& root) : root(root), home(root.get("Image").position()) {}

void IncomeLabel::Show(const std::string& coins) const
{
    Image& backing = root.get<Image>("Image");
    Text& amount = root.get<Text>("Image/Txt_coin");
    root.setActive(true);
    // The last showing may have left the label raised; without this it would climb further each
    // time.
    backing.object().setPosition(home);
    amount.setText("+" + shortCoins(coins));
    AnimationControl::Instance()->AddCoinsTxtAnim(backing, amount, {}, rise);
}

void IncomeLabel::Hide() const
{
    root.setActive(false);
}
