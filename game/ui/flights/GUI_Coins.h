#pragma once

#include <functional>
#include <string>

#include "game/app/panels/UIBase.h"
#include "game/ui/flights/FlyCourse.h"
#include "game/ui/flights/FlyType.h"

// What the player gains flies over all panels to its counter. The first callback runs once, when the last
// icon has arrived; the second one for each of them, so that the counter can bump.
class GUI_Coins : public UIBase
{
public:
    using Action = std::function<void()>;

    // The panel, which opens if it has to.
    static GUI_Coins& Open();

    // The more digits, the more coins fly.
    void StartFlyCoins(const std::string& coinCount, const FlyCourse& course, Action finishCb,
                       Action cb = {});
    void StartFlyVit(const FlyCourse& course, Action finishCb, Action cb = {});
    void StartFlyTicket(const FlyCourse& course, Action finishCb, Action cb = {});

private:
    void StartFly(FlyType flyType, int count, FlyCourse course, Action finishCb, Action cb);
};
