#include "game/hud/news/Banners.h"

#include "engine/anim/Animator.h"
#include "game/app/core/GameAudio.h"
#include "game/battle/ModeLogicBase.h"
#include "game/hud/GUI_GamePanel.h"

namespace {

// Each has a place of its own.
enum class Shape
{
    Ribbon,
    Band,
};

struct Banner
{
    const char* name;
    Shape shape;
    const char* sound = nullptr;
};

// By GameHint.
constexpr Banner banners[] = {
    {"Boss", Shape::Band, "soure_bosslaixi"},
    {"Leader", Shape::Band},
    {"SneakAttack", Shape::Band, "soure_xiaoxintouxi"},
    {"CallHelp", Shape::Band},
    {"ModeTypeEnd", Shape::Ribbon},
    {"AttackTips", Shape::Ribbon},
    {"AttackBackTips", Shape::Band, "soure_xiaoxintouxi"},
    {"AttackTowerTips", Shape::Band, "soure_xiaoxintouxi"},
    {"NomalPlayTips", Shape::Ribbon},
    {"BossPlayTips", Shape::Ribbon},
    {"GeneralPlayTips", Shape::Ribbon},
    {"DenfenPlayTips", Shape::Ribbon},
    {"RaidPlayTips", Shape::Ribbon},
    {"Boss1", Shape::Band, "soure_bosslaixi"},
    {"SuperSolider", Shape::Ribbon, "logo_chuxian"},
};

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
}

void Banners::ReSetGame()
{
    isRaid = false;
}

void Banners::ShowStateImg(bool isShow)
{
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
    const Banner& banner = banners[size_t(gameHint)];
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
        hint_RedKuangTips.setActive(false);
        hint_RedKuangTips.setActive(true);
    }
}

void Banners::CloseRaidHint()
{
    if (std::exchange(isRaid, false))
        hint_RedKuangTips.component<Animator>()->play("hongkunagExit");
}
