/*
 * Switches between three tabs by moving their plates, showing the matching page and setting the
 * backdrop, and then tells the listeners. Taps are checked against the hub's lock and readiness
 * first. ButtonSwitch makes no such check, so code that calls it directly switches even while taps
 * are refused.
 */
#include "game/hub/HubTabs.h"

#include "engine/gui/Image.h"
#include "game/battle/PanelBlurEffect.h"
#include "game/data/PlayerDate.h"
#include "game/hub/GUI_CompoundPanel.h"
#include "game/ui/InputArea.h"

static const Colour chosenColour(48 / 255.0f, 131 / 255.0f, 1, 1);
static const Colour otherColour(56 / 255.0f, 202 / 255.0f, 1, 1);

static constexpr float chosenHeight = 34;
static constexpr float moveSeconds = 0.2f;

// The resting places are read once, before anything moves. Each later move starts its reckoning
// from them, so a tween cut short can't shift a plate for good.
HubTabs::Tab::Tab(Object& plate, Object* page)
    : plate(plate), icon(plate.get("Icon")), label(plate.get("Text")), place(plate.position()),
      iconPlace(icon.position()), labelPlace(label.position()), page(page)
{
}

HubTabs::HubTabs(GUI_CompoundPanel& hub)
    : hub(hub), tabs{{{hub.resource->get("Root_Bottom/Buttom/Btn_shop"), hub.resource->find("Root_shop")},
                      {hub.resource->get("Root_Bottom/Buttom/Btn_tiaozhan"), nullptr},
                      {hub.resource->get("Root_Bottom/Buttom/Btn_guide"), hub.resource->find("CompositeBG")}}}
{
    for (size_t i = 0; i < tabs.size(); ++i) {
        InputArea::AttachGUIOnClick(tabs[i].plate, [this, i] {
            if (this->hub.CheckIsLock() || !this->hub.IsCanOnClick())
                return;
            UIBase::PlayBtnSound();
            // The index is cast to the tab, so the array must keep the order of HubTab.
            ButtonSwitch(HubTab(i));
        });
    }
}

void HubTabs::ButtonSwitch(HubTab tab)
{
    // Merge is current from the start, so asking for it before any other tab moves nothing and
    // tells nobody.
    if (tab == current)
        return;
    current = tab;

    const bool isChallenge = tab == HubTab::Challenge;
    for (size_t i = 0; i < tabs.size(); ++i) {
        Raise(tabs[i], HubTab(i) == tab);
        if (tabs[i].page)
            ShowPage(*tabs[i].page, HubTab(i) == tab);
    }

    Object& backdrop = hub.resource->get("ComBG");
    backdrop.setActive(!isChallenge);
    if (!isChallenge)
        PanelBlurEffect::RenderChange(backdrop.get<Image>(""), PlayerDate::mPlayLevel);
    // Comes last, so that a listener finds Current and the backdrop already changed.
    Switched.Tell(tab);
}

static void grow(Object& part, vec3 place, bool isChosen, float scale, float drop)
{
    tween::scale(part, isChosen ? scale : 1, moveSeconds).ease(Ease::OutBack);
    tween::positionY(part, place.y - (isChosen ? drop : 0), moveSeconds).ease(Ease::OutBack);
}

void HubTabs::Raise(const Tab& tab, bool isChosen) const
{
    tab.plate.get<Image>("").setColour(isChosen ? chosenColour : otherColour);
    tween::positionY(tab.plate, tab.place.y + (isChosen ? chosenHeight : 0), moveSeconds).ease(Ease::OutBack);
    // Icon and label sit on the plate, which rises by 34, and are lowered against it: the icon
    // ends up 22 higher than at rest and the label 6.
    grow(tab.icon, tab.iconPlace, isChosen, 1.25f, 12);
    grow(tab.label, tab.labelPlace, isChosen, 1.29f, 28);
}

void HubTabs::ShowPage(Object& page, bool isShown) const
{
    page.setActive(isShown);
    page.setScale(isShown ? 1 : 0);
}
