#include "game/merge/shop/ShopHint.h"

#include "engine/gui/text/Text.h"
#include "game/ui/hints/HintColours.h"
#include "game/ui/movements/AnimationControl.h"

void ShopHint::Tell(const std::string& key) const
{
    Show(key, hintColours::green);
}

void ShopHint::Warn(const std::string& key) const
{
    Show(key, hintColours::red);
}

void ShopHint::Show(const std::string& key, Colour colour) const
{
    Text& line = SubstrateHint.get<Text>("Txt_hint");
    line.setKey(key);
    AnimationControl::Instance()->P_ShowHintInfoAnim(line, SubstrateHint, colour);
}
