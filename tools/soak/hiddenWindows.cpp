/*
 * Gives the soak a way into windows that a tap cannot open, by calling a random entry of a table
 * and returning its name for the list of acts. Several entries go through the hub's panel, so the
 * hub must be there; Soak asks IsAtHome first.
 */
#include "tools/soak/hiddenWindows.h"

#include "game/Common.h"
#include "game/app/host/SDKManager.h"
#include "game/hub/GUI_CompoundPanel.h"
#include "game/hub/menu/HubMenu.h"
#include "game/merge/UIManager.h"
#include "game/merge/dormant/UI_ADInfo.h"
#include "game/progression/dormant/GUI_Activity.h"
#include "game/progression/dormant/GUI_RankPanel.h"
#include "game/progression/dormant/GUI_SkinPanel.h"
#include "game/ui/hints/GUI_HintPanel.h"

// Only makes the button active; using it is left to a later tap.
static void showButton(const char* path)
{
    GUI_CompoundPanel::Get()->resource->get(path).setActive(true);
}

std::string openHiddenWindow(Random& chance)
{
    // The draw below takes its range from the size of this table, so a new entry gets an equal
    // chance without further changes.
    static const std::pair<const char*, void (*)()> ways[] = {
        {"skins", [] { MenuWindow::Open<GUI_SkinPanel>(); }},
        {"activity", [] { MenuWindow::Open<GUI_Activity>(); }},
        {"ranking", [] { MenuWindow::Open<GUI_RankPanel>(); }},
        {"break", [] { GUI_HintPanel::Open().ShowAwaitMinutesPushPanel(); }},
        {"gift codes", [] { GUI_CompoundPanel::Get()->Menu().GiftCodes().ShowEntrance(); }},
        {"statistics", [] { UIManager::Instance().UI_ADInfo->ShowHidePanel(true); }},
        {"notification", [] { SDKManager::PushCallBack(); }},
        {"sweep", [] { showButton("SaoDangBtn"); }},
        {"quick attack", [] { showButton("Root_Bottom/Buttom/Btn_NewNomal"); }},
    };
    const auto& [name, open] = ways[chance.range(0, int(std::size(ways)))];
    open();
    return name;
}
