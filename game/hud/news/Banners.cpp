/*
 * Shows the short announcements of a battle and the red frame of a raid. The constructor makes one
 * object for each entry of the banner table, and ShowHint later finds it by its name. A banner
 * replaces others of its shape, while different shapes can stand together. The frame has its own
 * flag, isRaid, which outlasts a hidden screen.
 */
#include "game/hud/news/Banners.h"

#include "engine/anim/Animator.h"
#include "engine/assets/Assets.h"
#include "engine/gui/text/Text.h"
#include "game/app/core/GameAudio.h"
#include "game/app/panels/ABManagerDepend.h"
#include "game/battle/ModeLogicBase.h"
#include "game/hud/GUI_GamePanel.h"

namespace {

// A girl warns of the enemy, and a good while later once more.
void warn(ModeLogicBase& battle)
{
    static constexpr const char* voice = "sound_shaonv1";
    GameAudio::PlayAudio(voice);
    battle.clock.After(float(Random::decoration().range(50, 70)), [&battle] {
        if (battle.IsEnd)
            GameAudio::PlayAudio(voice);
    });
}

} // namespace

Banners::Banners(GUI_GamePanel& panel)
    : HudPart(panel), hints(panel.resource->get("Hint")), hint_RedKuangTips(panel.resource->get("hongkuang"))
{
    for (const Banner& banner : banners) {
        const auto shape = ABManagerDepend::Instance().GetResource<Template>("multi/gui_gamepanel",
                                                                             std::string(banner.shape));
        Object& object = shape->instantiate(&hints);
        // ShowHint looks the object up by this name, so names in the table must differ from each
        // other.
        object.rename(banner.name);
        object.get<Text>("BG/Text").setKey(banner.text);
    }
}

void Banners::ReSetGame()
{
    // Clears only the flag; the frame itself goes with the next ShowStateImg.
    isRaid = false;
}

void Banners::ShowStateImg(bool isShow)
{
    // Banners don't come back after the controls were hidden, but the frame of a raid still under
    // way does.
    CloseAllTips();
    hint_RedKuangTips.setActive(isShow && isRaid);
}

void Banners::CloseAllTips()
{
    for (size_t i = 0; i < hints.childCount(); ++i)
        hints.child(i).setActive(false);
}

void Banners::ShowHint(GameHint gameHint)
{
    const Banner& banner = Banner::Of(gameHint);
    if (banner.sound)
        GameAudio::FadeIn(banner.sound);
    // Those of one shape share their place. One that is still there begins anew.
    for (const Banner& other : banners)
        if (other.shape == banner.shape)
            hints.get(other.name).setActive(false);
    hints.get(banner.name).setActive(true);

    if (gameHint == GameHint::eSneakAttack && panel.LiveBattle())
        warn(*panel.LiveBattle());
    if (gameHint == GameHint::eAttackTowerTips) {
        isRaid = true;
        // Off and on again, so that a second raid during the first starts the frame afresh.
        hint_RedKuangTips.setActive(false);
        hint_RedKuangTips.setActive(true);
    }
}

void Banners::CloseRaidHint()
{
    // Taking the flag makes a repeated call harmless: the exit plays once for each raid, and not
    // at all without one.
    if (std::exchange(isRaid, false))
        hint_RedKuangTips.component<Animator>()->play("hongkunagExit");
}
