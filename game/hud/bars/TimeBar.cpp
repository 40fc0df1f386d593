#include "game/hud/bars/TimeBar.h"

#include "engine/anim/Animator.h"
#include "engine/gui/Image.h"
#include "engine/gui/Text.h"
#include "game/app/core/Global.h"
#include "game/data/levels/LevelMessage.h"
#include "game/hud/GUI_GamePanel.h"

static constexpr float lastMinute = 60;

TimeBar::TimeBar(GUI_GamePanel& panel)
    : HudPart(panel), mTimeLimitMode(panel.resource->get("CreateList/TimeLimitMode"))
{
}

void TimeBar::Run(float)
{
    const LevelMessage& level = LevelMessage::Instance();
    const bool isBoss = level.bossLimitTime > 0;
    const float left = isBoss ? level.bossLimitTime : level.limitTime;
    mTimeLimitMode.setActive(left > 0);
    if (left <= 0)
        return;

    const std::string time = Global::FormatIntToStringDate(int(left));
    const size_t colon = time.find(':');
    mTimeLimitMode.get<Text>("TimeForward").setText(time.substr(0, colon));
    mTimeLimitMode.get<Text>("TimeEnd").setText(time.substr(colon + 1));
    mTimeLimitMode.get<Image>("ProressBg/ProressValue")
        .setFill(left / (isBoss ? level.StartBossLimit : level.StartLimit));
    mTimeLimitMode.get<Animator>("ProressTime").setBool("End", left <= lastMinute);
}

void TimeBar::ShowStateImg(bool)
{
    mTimeLimitMode.setActive(false);
}
