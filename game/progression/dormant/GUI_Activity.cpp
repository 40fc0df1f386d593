/*
 * Binds the close button and a button for each entry of mActivityOtherItemUrl; the link is read at
 * the click, so one that changes after Init still takes effect.
 */
#include "game/progression/dormant/GUI_Activity.h"

#include "engine/platform/System.h"
#include "game/data/CombatData.h"

void GUI_Activity::Init()
{
    OnButton("BG/Parent/Btn_Close", [this] { Close(); });
    for (size_t i = 0; i < CombatData::Instance().mActivityOtherItemUrl.size(); ++i)
        OnButton("BG/Parent/OtherContent/OtherItem" + std::to_string(i),
                 [i] { System::get().openLink(CombatData::Instance().mActivityOtherItemUrl[i]); });
}
