/*
 * Fades in one of two bubbles and lets the battle's clock fade it out again.
 */
#include "game/hud/recruit/NewUnitBubbles.h"

#include "game/battle/ModeLogicBase.h"
#include "game/hud/GUI_GamePanel.h"

static constexpr int archers = 2;
static constexpr float staysFor = 6;
static constexpr float inSeconds = 0.15f;
static constexpr float outSeconds = 0.5f;

NewUnitBubbles::NewUnitBubbles(GUI_GamePanel& panel)
    : HudPart(panel), root(panel.resource->get("CreateList/GameCreateNewTips")),
      bubbles{Fading(root.get("createarmyitem2Des"), inSeconds, outSeconds),
              Fading(root.get("createarmyitem3Des"), inSeconds, outSeconds)}
{
}

void NewUnitBubbles::ReSetGame()
{
    // Without the fade of half a second, which would reach into the new battle.
    for (Fading& bubble : bubbles)
        bubble.HideAtOnce();
}

void NewUnitBubbles::ShowStateImg(bool isShow)
{
    root.setActive(isShow);
}

void NewUnitBubbles::ShowNewArmyItemDes(int uiId)
{
    if (uiId < archers)
        return;
    // Place 2 has bubble 0 and place 3 has bubble 1; there is none for a higher place.
    Fading& bubble = bubbles[size_t(uiId - archers)];
    bubble.Show();
    // Needs a live battle, since its clock counts the six seconds.
    panel.LiveBattle()->clock.After(
        staysFor, [&bubble] { bubble.Hide(); }, &panel);
}
