/*
 * Fills a strip of five discs with level numbers, runs its bar up and hides it after 3 seconds on
 * the battle's clock. ShowStateImg hides it whatever the flag says; StartSlider is what brings it
 * up.
 */
#include "game/hud/dormant/EntryStrip.h"

#include "engine/anim/GuiTweens.h"
#include "engine/gui/Image.h"
#include "engine/gui/text/Text.h"
#include "game/app/saving/StoredInt.h"
#include "game/battle/ModeLogicBase.h"
#include "game/data/levels/Chapter.h"
#include "game/hud/GUI_GamePanel.h"

static const char* const path = "Root_Top/Top/GameSliser";
static constexpr int levels = 5;
static constexpr float staysFor = 3;

static const StoredInt StartLevel("StartLevel", {.least = 1});

void EntryStrip::ShowStateImg(bool)
{
    panel.resource->get(path).setActive(false);
}

void EntryStrip::StartSlider()
{
    ModeLogicBase* const battle = panel.LiveBattle();
    if (!battle || !GUI_GamePanel::IsNormalMode())
        return;
    Object& strip = panel.resource->get(path);
    const int current = battle->level.number;
    // Levels go in groups of five, counted from StartLevel. With StartLevel 3 and level 10, 7 % 5
    // gives place 2, so the discs read 8 to 12 and the bar fills to 3/5. A level below StartLevel
    // gets place 0.
    const int place = std::max(current - StartLevel, 0) % levels;
    for (int i = 0; i < levels; ++i) {
        const int level = current - place + i;
        const Object& disc = strip.get("Level" + std::to_string(i));
        disc.get<Text>("Number").setText(std::to_string(level));
        disc.get("Boss").setActive(Chapter::EndsWith(level));
    }
    Image& fill = strip.get<Image>("Progress");
    fill.setFill(0);
    tween::fill(fill, float(place + 1) / levels, 1);
    strip.setActive(true);
    battle->clock.After(
        staysFor, [&strip] { strip.setActive(false); }, &strip);
}
