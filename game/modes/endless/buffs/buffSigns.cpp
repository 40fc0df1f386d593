/*
 * Shows a buff at work through a one-second flash on the fighter, and for an absorbed hit also
 * through text that flies up from above his position.
 */
#include "game/modes/endless/buffs/buffSigns.h"

#include "game/app/panels/LocalizationManager.h"
#include "game/army/stage/Battle.h"
#include "game/army/stage/BattleView.h"

static constexpr float signSeconds = 1;
static constexpr vec3 overHead{0, 0.8f, 0};

void buffSigns::healed(const Fighter& fighter)
{
    fighter.Flash("eff_jianyibudao", signSeconds);
}

void buffSigns::strengthened(const Fighter& fighter)
{
    fighter.Flash("eff_jiagongjili", signSeconds);
}

void buffSigns::absorbed(const Fighter& fighter, float num)
{
    fighter.Flash("eff_mianyi", signSeconds);
    say(fighter, fighter.type == ArmyType::eArmyMaster_3 ? "fight-warded" : "fight-immune", num);
}

void buffSigns::say(const Fighter& fighter, const char* key, float num)
{
    // The fraction is cut off, so 12.7 reads as 12 and 0.6 as 0.
    const std::string text = localText(key, {std::to_string(int(num))});
    fighter.army.battle.view.StartFlyTxt1(fighter.GetPos() + overHead, text, white);
}
