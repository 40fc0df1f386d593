/*
 * Moves through the hub by the paths of its buttons, and awaitHub is what ties the steps together:
 * each errand starts from the free challenge tab and returns to it. Red marks and other signs tell
 * whether an errand is worth a press. The menu's errands need the menu open first, and startBattle
 * leaves the hub with a battle running, as fight needs it.
 */
#include "tools/player/career/hub.h"

#include "game/Common.h"
#include "game/data/stamina/VitManager.h"
#include "game/hub/GUI_CompoundPanel.h"
#include "game/ui/dialogs/HubWindows.h"
#include "tools/player/career/Hand.h"
#include "tools/player/career/battle.h"

namespace {

const std::string hub = "GUI_CompoundPanel:";
const std::string start = hub + "Root_Bottom/Buttom/Btn_startGame";
const std::string superStart = hub + "Root_Bottom/Buttom/Btn_SuperStartGame/SuperStartGame";
const std::string menu = hub + "Root_Menu/Btn_Menu";
const std::string entries = hub + "Root_Menu/Menu_BG/buttom/";

constexpr int expeditions = 4;

// A window that opens by itself is answered on the way back.
void openIfSeen(Hand& hand, const std::string& sign, const std::string& button)
{
    if (!Hand::Sees(hub + sign))
        return;
    hand.Press(hub + button);
    awaitHub(hand);
}

void signIn(Hand& hand)
{
    hand.Press(entries + "Btn_SignIn");
    hand.Press("GUI_SignInPanel:BG/Btn_SignIn");
}

void sendExpeditions(Hand& hand)
{
    hand.Press("GUI_TaskPanel:BG/MerTaskBtn");
    for (int i = 0; i < expeditions; ++i) {
        // The number in brackets tells apart the rows, which all have the same name.
        const std::string row =
            "GUI_TaskPanel:BG/MercenaryList/Content/meritem(Clone)[" + std::to_string(i) + "]/Content/";
        // The video is tried first, and the other button only without it. A row that offers
        // neither may still be ready to start, so that is tried in any case.
        if (hand.TryVideo(row + "AdverButton") || hand.TryTap(row + "GetButton"))
            hand.AwaitReach(row + "StartButton");
        hand.TryTap(row + "StartButton");
    }
}

void claimTasks(Hand& hand)
{
    const std::string first = "GUI_TaskPanel:BG/TaskList/Content/taskitem(Clone)[0]/";
    hand.Press(entries + "Btn_Task");
    hand.Press("GUI_TaskPanel:BG/DayTaskBtn");
    // It looks at the first row again and again, until that shows no gold. The pause gives the
    // list time to change before the next look.
    while (Hand::Sees(first + "Gold")) {
        hand.Press(first + "Btn_Claim");
        hand.Wait(0.5f);
    }
    sendExpeditions(hand);
    hand.Press("GUI_TaskPanel:BG/Btn_Close");
}

} // namespace

void awaitHub(Hand& hand)
{
    // Long enough for the next window of a row to open.
    constexpr int calmLooks = 2;
    int calm = 0;
    hand.Await("the hub", [&] {
        // When this entry can be reached the menu is open, and a tap on its button closes it.
        if (Hand::Reaches(entries + "Btn_Set"))
            hand.TryTap(menu);
        if (!Hand::Sees(start))
            hand.TryTap(hub + "Root_Bottom/Buttom/Btn_tiaozhan");
        const bool isCalm = Hand::Reaches(start) && !HubWindows::Instance().IsAnyOpen() &&
                            !GUI_CompoundPanel::Get()->CheckIsLock();
        // One busy look starts the count again: calm, busy, calm, calm counts 1, 0, 1, 2 and ends
        // there.
        calm = isCalm ? calm + 1 : 0;
        return calm >= calmLooks;
    });
}

void collectGifts(Hand& hand)
{
    openIfSeen(hand, "Btn_DailyGift/Img_red", "Btn_DailyGift");
    for (const std::string chest : {"Root_BoxProp/Bg/BoxProp0", "Root_BoxProp/Bg/BoxProp1"})
        openIfSeen(hand, chest + "/Open", chest);
    openIfSeen(hand, "Root_Top/Top/Root_express", "Root_Top/Top/Root_express");

    if (!Hand::Sees(menu + "/Img_red"))
        return;
    hand.PressFor(menu, entries + "Btn_Task");
    // Only one errand for each call: when a sign-in is due, the tasks wait for the next one.
    if (Hand::Sees(entries + "Btn_SignIn/Img_red"))
        signIn(hand);
    else
        claimTasks(hand);
    awaitHub(hand);
}

bool startBattle(Hand& hand)
{
    if (VitManager::Instance().CurrentPlayerVit() < VitManager::reduce)
        return false;
    hand.Await("a battle", [&] {
        // Chosen anew at each look, as the free start may appear or go while he waits.
        hand.TryTap(Hand::Sees(superStart + "/Free") ? superStart : start);
        return isFighting();
    });
    return true;
}
