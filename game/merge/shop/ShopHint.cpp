/*
 * Writes the shop's answer into its hint line, then starts the animation on it. Tell and Warn
 * differ only in colour, green or red.
 */
#include "game/merge/shop/ShopHint.h"

#include "engine/gui/text/Text.h"
#include "game/ui/hints/HintColours.h"
#include "game/ui/movements/AnimationControl.h"

void ShopHint::Tell(const std::string& words) const
{
    Show(words, hintColours::green);
}

void ShopHint::Warn(const std::string& words) const
{
    Show(words, hintColours::red);
}

void ShopHint::Show(const std::string& words, Colour colour) const
{
    Text& line = SubstrateHint.get<Text>("Txt_hint");
    line.setText(words);
    AnimationControl::Instance()->P_ShowHintInfoAnim(line, SubstrateHint, colour);
}
