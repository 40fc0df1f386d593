#include "game/hub/start/ChallengePage.h"

#include "engine/anim/Animator.h"
#include "engine/gui/Group.h"
#include "engine/gui/GuiTweens.h"
#include "game/app/ModeChoice.h"
#include "game/data/PlayerDate.h"
#include "game/data/TutorialProgress.h"
#include "game/data/endless/EndlessTickets.h"
#include "game/hub/GUI_CompoundPanel.h"
#include "game/hub/HubTabs.h"
#include "game/hub/menu/HubMenu.h"

// After a first victory.
static constexpr int LevelIndex = 2;

static constexpr float menuFadeSeconds = 0.1f;

void ChallengePage::Show()
{
    const bool isOpen = areBarsShown && hub.Tabs().Current() == HubTab::Challenge;
    const bool isNight = ModeChoice::CurModeType == ModeType::endlessType;
    const bool isClassic = isOpen && !isNight;
    const bool isEndless = isOpen && isNight;
    const bool isTaught = TutorialProgress::Step() == TutorialStep::Done;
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
        // An endless run doubles no attack.
        {"Root_Bottom/Buttom/Btn_Attack", isClassic},
        {"Root_Bottom/Buttom/Btn_Endless", isEndless},
        {"Root_Bottom/Buttom/Btn_level", isEndless && isTaught && EndlessTickets::Owned() > 0},
        {"Root_Bottom/Buttom/Btn_GameMode", isOpen && PlayerDate::mPlayLevel >= LevelIndex},
    };
    for (const auto& [path, isShown] : pieces)
        hub.resource->get(path).setActive(isShown);
    ShowRootMenuFadeAnim(isOpen);
}

void ChallengePage::ShowHideBottomTop(bool isShow)
{
    if (std::exchange(areBarsShown, isShow) != isShow)
        hub.resource->get<Animator>("Root_Top").play(isShow ? "Enter" : "Exit");
    Show();
}

void ChallengePage::ShowRootMenuFadeAnim(bool isShow)
{
    Object& menu = hub.resource->get("Root_Menu");
    if (isShow)
        menu.setActive(true);
    menuFade.cancel();
    menuFade = tween::alpha(menu.get<Group>(""), isShow ? 1 : 0, menuFadeSeconds).then([this, &menu, isShow] {
        if (!isShow)
            hub.Menu().Fold();
        menu.setActive(isShow);
    });
}
