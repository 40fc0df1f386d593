/*
 * Decides which pieces of the hub are visible, from the open tab, the chosen mode, the tutorial
 * and whether the bars are shown. Show works all of it out afresh, so it can be called after any
 * change to these. ShowHideBottomTop changes areBarsShown, plays the movement of the bars and then
 * leaves the rest to Show.
 */
#include "game/hub/start/ChallengePage.h"

#include "engine/anim/Animator.h"
#include "engine/anim/GuiTweens.h"
#include "engine/gui/Group.h"
#include "game/app/ModeChoice.h"
#include "game/battle/ModeLogicManager.h"
#include "game/data/PlayerDate.h"
#include "game/data/TutorialProgress.h"
#include "game/data/endless/EndlessTickets.h"
#include "game/hub/GUI_CompoundPanel.h"
#include "game/hub/HubTabs.h"
#include "game/hub/menu/HubMenu.h"

// After a first victory.
static constexpr int LevelIndex = 2;

static constexpr float fadeSeconds = 0.1f;
static constexpr float growSeconds = 0.2f;
static constexpr float levelButtonAside = 0.85f;

void ChallengePage::Show()
{
    const bool isOpen = areBarsShown && hub.Tabs().Current() == HubTab::Challenge;
    const bool isNight = ModeChoice::CurModeType == ModeType::endlessType;
    const bool isClassic = isOpen && !isNight;
    const bool isEndless = isOpen && isNight;
    const bool isTaught = TutorialProgress::Step() == TutorialStep::Done;
    const bool mayHeadStart =
        isTaught && EndlessTickets::Owned() > 0 && !ModeLogicManager::Instance().Is_level;
    // The two counters at the top follow the mode alone, so they stay right on other tabs too. The
    // start buttons also need the challenge tab and the bars.
    const std::pair<const char*, bool> pieces[] = {
        {"Root_Lv", isClassic},
        {"Root_Level", isClassic},
        {"Root_EndlessLevel", isEndless},
        {"Root_Top/Top/Root_Vit", !isNight},
        {"Root_Top/Top/Root_endless", isNight},
        {"Logo", isOpen},
        {"Root_BoxProp", isOpen},
        {"Btn_DailyGift", isOpen},
        {"Root_Bottom", areBarsShown},
        {"Root_Bottom/Buttom/Btn_startGame", isClassic},
        {"Root_Bottom/Buttom/Btn_SuperStartGame", isClassic},
        // Troops fight with it in classic battles only.
        {"Root_Bottom/Buttom/Btn_Attack", isClassic},
        {"Root_Bottom/Buttom/Btn_Endless", isEndless},
        {"Root_Bottom/Buttom/Btn_level", isEndless && mayHeadStart},
        {"Root_Bottom/Buttom/Btn_GameMode", isOpen && PlayerDate::mPlayLevel >= LevelIndex},
    };
    for (const auto& [path, isShown] : pieces)
        hub.resource->get(path).setActive(isShown);
    ShowRootMenuFadeAnim(isOpen);
    ShowHideBtnAward(true);
}

void ChallengePage::ShowHideBtnAward(bool isShow) const
{
    tween::scale(hub.resource->get("Root_Bottom/Buttom/Btn_level"), isShow ? 1 : levelButtonAside,
                 fadeSeconds);
}

void ChallengePage::ShowHideBottomTop(bool isShow)
{
    // The exchange returns the old state. Asking for the same state twice ends here, so the
    // animation isn't played again.
    if (std::exchange(areBarsShown, isShow) == isShow)
        return;
    hub.resource->get<Animator>("Root_Top").play(isShow ? "Enter" : "Exit");
    Object& Root_Level = hub.resource->get("Root_Level");
    // The level starts from nothing and grows when the bars come; when they go, it vanishes at
    // once.
    Root_Level.setScale(0);
    if (isShow)
        tween::scale(Root_Level, 1, growSeconds);
    Show();
}

void ChallengePage::ShowRootMenuFadeAnim(bool isShow)
{
    Object& menu = hub.resource->get("Root_Menu");
    if (isShow)
        menu.setActive(true);
    // A fade that is still running has to be dropped first. The end of an old fade to 0 would
    // otherwise switch off a menu that has just been called back.
    menuFade.cancel();
    menuFade = tween::alpha(menu.get<Group>(""), isShow ? 1 : 0, fadeSeconds).then([this, &menu, isShow] {
        // The menu is folded after it has faded out, so the player doesn't see it collapse.
        if (!isShow)
            hub.Menu().Fold();
        menu.setActive(isShow);
    });
}
