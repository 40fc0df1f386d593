#include "game/ui/carousel/ModeSwitch.h"

#include "game/app/Hooks.h"
#include "game/app/ModeChoice.h"
#include "game/app/host/SDKManager.h"
#include "game/data/PlayerDate.h"

static bool isOpen()
{
    return PlayerDate::mPlayLevel > Hooks::get().hub.EndlessLimitLevelMin();
}

void ModeSwitch::OnTap(const std::string& card)
{
    if (isOpen())
        Change(card);
}

void ModeSwitch::OnDrag(const std::string& card)
{
    if (!isOpen())
        return;
    const ModeType mode = ModeChoice::CurModeType;
    if (card == "Btn_Endless" && mode != ModeType::endlessType)
        SDKManager::ServiceEvent("Button_1_Pattern_Endless");
    if (card == "Btn_Normal" && mode != ModeType::nomalType)
        SDKManager::ServiceEvent("Button_1_Pattern_Common");
    if (card == "Btn_Normal" && mode == ModeType::endlessType)
        SDKManager::ServiceEvent("Button_1_Pattern_SelectCommon");
    Change(card);
}

void ModeSwitch::Change(const std::string& card)
{
    Hooks& hooks = Hooks::get();
    ModeType& mode = ModeChoice::CurModeType;
    const bool isEndless = card == "Btn_Endless";
    if (!isEndless && card != "Btn_Normal")
        return;

    if (!isEndless)
        mode = ModeChoice::lastModeType;
    else if (mode != ModeType::endlessType)
        ModeChoice::lastModeType = std::exchange(mode, ModeType::endlessType);
    hooks.hub.PlayQieHuanEff(isEndless);
    hooks.battle.ChangeHallScene(hooks.battle.GetSceneId(PlayerDate::mPlayLevel));
}
