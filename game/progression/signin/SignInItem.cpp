/*
 * Draws one day of the sign-in week from its slot and state, both given by the panel. The state
 * picks the visible children by name, decides whether the cell can be clicked and dims a claimed
 * gift. The item itself only holds its cell, so each call draws everything anew.
 */
#include "game/progression/signin/SignInItem.h"

#include "engine/gui/Image.h"
#include "engine/gui/controls/Button.h"
#include "engine/gui/text/Text.h"
#include "game/app/panels/LocalizationManager.h"
#include "game/data/coins/CoinUnit.h"
#include "game/ui/showSprite.h"

// By state.
static constexpr const char* stateNames[] = {"Later", "Today", "Missed", "Claimed"};
static constexpr int64_t pileOfCoins = 5000;
static constexpr float claimedAlpha = 0.5f;

void SignInItem::UpdateBtnState(const SignInInfo& slot, SignInState state) const
{
    // Under both parents the child named like the state is shown and its siblings are hidden, so
    // the names in the template must match stateNames.
    for (const char* path : {"Look", "Img_Have"}) {
        const Object& choices = cell.get(path);
        for (size_t i = 0; i < choices.childCount(); ++i)
            choices.child(i).setActive(choices.child(i).name() == stateNames[size_t(state)]);
    }
    cell.get<Button>("").setEnabled(state == SignInState::Today || state == SignInState::Missed);
    cell.get<Text>("txt").setText(localText("signin-day", {std::to_string(slot.Id + 1)}));
    ShowGift(slot, state);
}

void SignInItem::ShowGift(const SignInInfo& slot, SignInState state) const
{
    Object& icon = cell.get("PropIcon");
    Text& label = cell.get<Text>("Coin");
    if (slot.PorpId == SignInType::eCoin) {
        // 4999 coins show the single coin, 5000 the pile.
        showSprite(icon, slot.Count < pileOfCoins ? "coin" : "coins");
        label.setText(localText("signin-coins", {shortCoins(slot.Count)}));
    } else {
        showSprite(icon, "parcel");
        label.setText(localText("signin-prop", {std::to_string(slot.Count)}));
    }

    const float alpha = state == SignInState::Claimed ? claimedAlpha : 1;
    // Set for each state, as a cell that was dimmed has to become opaque again in a new week.
    icon.component<Image>()->setAlpha(alpha);
    label.setAlpha(alpha);
}

vec3 SignInItem::GiftPlace() const
{
    return cell.get("PropIcon").worldPosition();
}
