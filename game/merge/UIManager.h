#pragma once

#include "game/app/core/Single.h"
#include "game/app/panels/UI_UIBase.h"
#include "game/ui/dialogs/HubWindows.h"

class AutoSpawnFree;
class CardIncome;
class UI_ADInfo;
class UI_AutoTimerDown;
class UI_CompositePanel;
class UI_CompositeShop;
class UI_CountDownTime;
class UI_DoubleAttack;
class UI_Express;
class UI_FreeUpLevel;
class UI_GameMode;
class UI_ItemShow;
class UI_NewNomalDoubleAttack;
class UI_NoEnoughCoins;
class UI_NoEnoughTicket;
class UI_NoEnoughVits;
class UI_OutLineReward;
class UI_Salary;
class UI_ShopOtherAdFree;
class UI_ShowUnlockLevel;
class UI_ShrinkPanel;
class UI_UpdateSpawnLevel;
class UI_levelOne;

// Remembers a window of the hub by its own type, and can tell whether it is open without that type.
// It turns empty when the window is destroyed.
template <class T> class SubPanel
{
public:
    SubPanel& operator=(T* panel)
    {
        window = panel;
        base = panel;
        return *this;
    }

    T* get() const { return base ? window : nullptr; }
    T* operator->() const { return get(); }
    explicit operator bool() const { return bool(base); }
    bool IsOpen() const { return base && HubWindows::Instance().IsOpen(base->ui_compoment); }

private:
    T* window = nullptr;
    engine::Handle<UI_UIBase> base;
};

// The windows of the hub, for everybody who needs one. The hub fills this once; until then all are empty.
class UIManager : public Single<UIManager>
{
public:
    SubPanel<::UI_CompositePanel> UI_CompositePanel;
    SubPanel<::UI_CompositeShop> ui_compositeShop;
    SubPanel<::UI_FreeUpLevel> UI_FreeUpLevel;
    SubPanel<::UI_CountDownTime> UI_CountDownTime;
    SubPanel<::UI_AutoTimerDown> UI_AutoTimerDown;
    SubPanel<::UI_Express> UI_Express;
    SubPanel<::UI_ItemShow> UI_ItemShow;
    SubPanel<::UI_ShowUnlockLevel> UI_ShowUnlockLevel;
    SubPanel<::UI_ShrinkPanel> UI_ShrinkPanel;
    SubPanel<::UI_NoEnoughCoins> UI_NoEnoughCoins;
    SubPanel<::UI_NoEnoughVits> UI_NoEnoughVits;
    SubPanel<::UI_NoEnoughTicket> UI_NoEnoughTicket;
    SubPanel<::UI_levelOne> UI_levelOne;
    SubPanel<::UI_DoubleAttack> UI_DoubleAttack;
    SubPanel<::UI_NewNomalDoubleAttack> UI_NewNomalDoubleAttack;
    SubPanel<::UI_ShopOtherAdFree> UI_ShopOtherAdFree;
    SubPanel<::UI_OutLineReward> UI_OutLineReward;
    SubPanel<::UI_Salary> UI_Salary;
    SubPanel<::UI_UpdateSpawnLevel> UI_UpdateSpawnLevel;
    SubPanel<::UI_ADInfo> UI_ADInfo;
    SubPanel<::UI_GameMode> UI_GameMode;
    // The timers that give a free card now and then, and coins all the time.
    ::AutoSpawnFree* AutoSpawnFree = nullptr;
    ::CardIncome* CardIncome = nullptr;

    // Another prompt about cards holds back the free upgrade's offer.
    bool IsShowPanelNow() const;
};
