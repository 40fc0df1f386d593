/*
 * Turns a card's name into the current mode, provided the endless mode is open; before that
 * neither a tap nor a drag changes anything. Both end in Change, which tells Switched for the two
 * cards it knows and ignores others.
 */
#include "game/ui/carousel/ModeSwitch.h"

#include "game/app/ModeChoice.h"
#include "game/app/host/SDKManager.h"
#include "game/data/PlayerDate.h"

void ModeSwitch::OnTap(const std::string& card)
{
    if (PlayerDate::IsEndlessOpen())
        Change(card);
}

void ModeSwitch::OnDrag(const std::string& card)
{
    if (!PlayerDate::IsEndlessOpen())
        return;
    const ModeType mode = ModeChoice::CurModeType;
    if (card == "Btn_Endless" && mode != ModeType::endlessType)
        SDKManager::ServiceEvent("Button_1_Pattern_Endless");
    if (card == "Btn_Normal" && mode != ModeType::nomalType)
        SDKManager::ServiceEvent("Button_1_Pattern_Common");
    // Coming from the endless mode sends this report as well as the one above.
    if (card == "Btn_Normal" && mode == ModeType::endlessType)
        SDKManager::ServiceEvent("Button_1_Pattern_SelectCommon");
    Change(card);
}

void ModeSwitch::Change(const std::string& card)
{
    ModeType& mode = ModeChoice::CurModeType;
    const bool isEndless = card == "Btn_Endless";
    if (!isEndless && card != "Btn_Normal")
        return;

    // The mode being left is remembered only if it is not the endless one; otherwise choosing the
    // endless card twice would lose the mode to go back to.
    if (!isEndless)
        mode = ModeChoice::lastModeType;
    else if (mode != ModeType::endlessType)
        ModeChoice::lastModeType = std::exchange(mode, ModeType::endlessType);
    Switched();
}
