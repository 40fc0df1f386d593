/*
 * Enters a part in its screen's list while it is being made, so the order of making decides the
 * order of the news.
 */
#include "game/hud/HudPart.h"

#include "game/hud/GUI_GamePanel.h"

HudPart::HudPart(GUI_GamePanel& panel) : panel(panel)
{
    panel.Add(*this);
}
