/*
 * Turns the boss's figures from the battle into lines and speeds for a MultiHpBar and decides when
 * it can be seen. InitBossHp has to come before the first blow.
 */
#include "game/hud/bars/BossBar.h"

#include <cmath>

#include "engine/gui/text/Text.h"
#include "game/app/panels/LocalizationManager.h"
#include "game/hud/GUI_GamePanel.h"
#include "game/hud/bars/MultiHpBar.h"

BossBar::BossBar(GUI_GamePanel& panel)
    : HudPart(panel), mBossHp(panel.resource->get<MultiHpBar>("Root_Top/Top/HpShow/hpBar"))
{
}

void BossBar::ReSetGame()
{
    mBossHp.object().setActive(false);
}

// It stays for the last blow, and runs empty while the boss falls.
void BossBar::ShowStateImg(bool isShow)
{
    // Switches the parent and not the bar, so that coming back from a pause doesn't show a bar
    // that no blow has brought up yet.
    mBossHp.object().parent()->setActive(isShow || !panel.LiveBattle());
}

void BossBar::InitBossHp(const char* name, int everyHp, float maxHp)
{
    mBossHp.object().get<Text>("Name").setText(localText(name));
    // everyHp is the number of lines to aim for: 1000 health and 4 give 250 a line. Both limits
    // keep divisors above zero: an everyHp of 0 counts as 1, and 3 health in 10 lines would round
    // down to 0 but gives 1.
    const float perLine = std::max(std::floor(maxHp / float(std::max(everyHp, 1))), 1.0f);
    // The extra 500 lets a full line run down in less than a second whatever its length: 250 at a
    // speed of 750 takes a third of one.
    const float speed = perLine + 500;
    mBossHp.Init(perLine, maxHp);
    mBossHp.InitSpeed(speed, speed);
}

void BossBar::UpdateBossHpShow(float num)
{
    mBossHp.object().setActive(true);
    mBossHp.SubHp(num);
}
