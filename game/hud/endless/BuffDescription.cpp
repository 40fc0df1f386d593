/*
 * Shows one buff in a dialog, either as a plain message or as an offer to accept or decline. Tell
 * and Ask both go through Show, which keeps the offer and arranges the buttons by whether it has
 * an accepted callback. The buttons end in Answer, which closes the dialog before it runs the
 * callback.
 */
#include "game/hud/endless/BuffDescription.h"

#include "engine/assets/Bundle.h"
#include "engine/gui/text/Text.h"
#include "game/app/panels/UIBase.h"
#include "game/ui/InputArea.h"
#include "game/ui/showSprite.h"

BuffDescription::BuffDescription(UIBase& screen)
    : Root_Des(screen.resource->get("Root_EndLess/Root_Des")), Item_DesItem(Root_Des.get("BuffItem"))
{
    InputArea::AttachGUIOnClick(screen, "Root_EndLess/Root_Des/Btn_Sure", [this] { Answer(offer.accepted); });
    InputArea::AttachGUIOnClick(screen, "Root_EndLess/Root_Des/Btn_GiveUp",
                                [this] { Answer(offer.declined); });
}

void BuffDescription::Tell(const BuffDate& buff, EndLessBuffType type, const char* remark)
{
    Show(buff, type, {.label = "yes", .accepted = {}});
    Root_Des.get<Text>("Des").setText(AssetSource::get().text(remark));
}

void BuffDescription::Ask(const BuffDate& buff, EndLessBuffType type, Offer asked)
{
    Show(buff, type, std::move(asked));
    Root_Des.get<Text>("Des").setText("");
}

void BuffDescription::Show(const BuffDate& buff, EndLessBuffType type, Offer asked)
{
    offer = std::move(asked);
    const bool isVideo = offer.accepted != nullptr;
    Item_DesItem.UpdateBuffDate(buff, type);
    Root_Des.get("Double").setActive(offer.isDouble);

    // Alone it stands in the middle.
    Object& giveUp = Root_Des.get("Btn_GiveUp");
    Object& sure = Root_Des.get("Btn_Sure");
    giveUp.setActive(isVideo);
    // With Btn_GiveUp at x = -120, Btn_Sure goes to 120 beside it, or to 0 when it is alone.
    sure.setPosition(giveUp.position() * vec3(isVideo ? -1 : 0, 1, 1));
    showSprite(sure, isVideo ? "button-orange" : "button-green");
    sure.get("Img_Ad").setActive(isVideo);
    sure.get<Text>("Text").setKey(offer.label);
    Root_Des.setActive(true);
}

// Takes the callback by value, because Hide empties the offer it came from. Hiding comes first, so
// a callback that opens the dialog again is not undone. An empty callback, as Tell leaves it, just
// plays the button sound.
void BuffDescription::Answer(std::function<void()> answer)
{
    Hide();
    answer ? answer() : UIBase::PlayBtnSound();
}

void BuffDescription::Hide()
{
    // Clearing the offer also lets go of whatever its callbacks captured.
    offer = {};
    Root_Des.setActive(false);
}
