/*
 * Shows a story from EventMessage with two answers, then its ending, then hands control to the
 * endless mode. ShowChoosePanel sets the texts and isAsking; OnClickChooseItem takes one answer,
 * swaps the text and brings in Btn_Sure, which closes the panel. Single buttons come and go by
 * scale, the whole panel by its active flag.
 */
#include "game/hud/dormant/EventPanel.h"

#include "engine/anim/GuiTweens.h"
#include "engine/gui/text/Text.h"
#include "game/app/panels/UIBase.h"
#include "game/data/dormant/EventMessage.h"
#include "game/modes/endless/ModeLogic_endless.h"
#include "game/ui/InputArea.h"

static constexpr const char* ways[] = {"first", "second"};
static constexpr float turnSeconds = 0.1f;

static std::string buttonOf(int way)
{
    return "Btn_Choose" + std::to_string(way);
}

EventPanel::EventPanel(UIBase& screen) : Root_Choose(screen.resource->get("Root_EndLess/Root_Choose"))
{
    for (const int way : {0, 1})
        InputArea::AttachGUIOnClick(screen, "Root_EndLess/Root_Choose/" + buttonOf(way),
                                    [this, way] { OnClickChooseItem(way); });
    InputArea::AttachGUIOnClick(screen, "Root_EndLess/Root_Choose/Btn_Sure", [this] {
        UIBase::PlayBtnSound();
        Hide();
        ModeLogic_endless::Current()->OnClickChooseSureBtn();
    });
}

bool EventPanel::ShowChoosePanel()
{
    EventMessage& deck = EventMessage::Instance();
    isAsking = deck.OnShowEventDate();
    // Without a new story the panel is left untouched, and the caller learns it from the result.
    if (!isAsking)
        return false;

    const EventDate& story = deck.mCurShowEventDate();
    Root_Choose.get<Text>("Bg/Txt_Choose").setText(story.Text("story"));
    for (const int way : {0, 1}) {
        Object& button = Root_Choose.get(buttonOf(way));
        // An earlier answer has shrunk both buttons to 0.
        button.setScale(1);
        button.get<Text>("Text").setText(story.Text(std::string("choice-") + ways[way]));
    }
    Root_Choose.get("Btn_Sure").setScale(0);
    Root_Choose.setActive(true);
    return true;
}

void EventPanel::Hide() const
{
    Root_Choose.setActive(false);
}

void EventPanel::OnClickChooseItem(int chosen)
{
    // The buttons take 0.1 seconds to shrink and could be pressed again meanwhile. The exchange
    // lets the first press through alone, so a story gets one result.
    if (!std::exchange(isAsking, false))
        return;
    UIBase::PlayBtnSound();
    const std::string ending = EventMessage::Instance().GetResultFeedBreak(chosen == 0);
    for (const int way : {0, 1})
        tween::scale(Root_Choose.get(buttonOf(way)), 0, turnSeconds);
    Text& words = Root_Choose.get<Text>("Bg/Txt_Choose");
    // The words change while they are invisible. The ending is captured by value because this
    // method has returned long before the fade is over.
    tween::alpha(words, 0, turnSeconds).then([&words, ending] {
        words.setText(ending);
        tween::alpha(words, 1, turnSeconds);
    });
    tween::scale(Root_Choose.get("Btn_Sure"), 1, turnSeconds).delay(0.08f);
}
