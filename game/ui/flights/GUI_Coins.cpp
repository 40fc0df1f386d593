/*
 * Turns a gain into a number of icons and hands the flight to the animation component of the
 * panel. The three public starts differ in type and count and meet in StartFly, which adapts the
 * course and raises the panel first.
 */
#include "game/ui/flights/GUI_Coins.h"

#include "game/app/panels/ABUIManagerDepend.h"
#include "game/ui/flights/UI_Animation_FlyCoins.h"

static const char* const ownName = "GUI_Coins";

GUI_Coins& GUI_Coins::Open()
{
    if (GUI_Coins* panel = ABUIManagerDepend::Instance().OpenUI<GUI_Coins>(ownName, true))
        return *panel;
    throw std::runtime_error("the panel of flying coins can't be opened");
}

void GUI_Coins::StartFlyCoins(const std::string& coinCount, const FlyCourse& course, Action finishCb,
                              Action cb)
{
    static constexpr std::array iconsByDigits{15, 15, 15, 25, 32, 42, 50};
    // The length of the text is the index: "500" gives 25 icons, and six characters or more give
    // 50.
    const int icons = iconsByDigits[std::min(coinCount.size(), iconsByDigits.size() - 1)];
    StartFly(FlyType::eCoin, icons, course, std::move(finishCb), std::move(cb));
}

static constexpr int iconsOfOthers = 25;

void GUI_Coins::StartFlyVit(const FlyCourse& course, Action finishCb, Action cb)
{
    StartFly(FlyType::eVit, iconsOfOthers, course, std::move(finishCb), std::move(cb));
}

void GUI_Coins::StartFlyTicket(const FlyCourse& course, Action finishCb, Action cb)
{
    StartFly(FlyType::eTicket, iconsOfOthers, course, std::move(finishCb), std::move(cb));
}

// Has its own copy of the course, as it changes maxDis: 42 coins add 0.01 * 12 = 0.12, 50 add 0.2,
// and 32 add nothing.
void GUI_Coins::StartFly(FlyType flyType, int count, FlyCourse course, Action finishCb, Action cb)
{
    // Only very many coins need more room than was asked for.
    if (flyType != FlyType::eCoin || count > 40)
        course.maxDis += 0.01f * float(count - 30);
    ABUIManagerDepend::Instance().PushUp(ownName);
    resource->get<UI_Animation_FlyCoins>("").StartFly(flyType, count, course, std::move(finishCb),
                                                      std::move(cb));
}
