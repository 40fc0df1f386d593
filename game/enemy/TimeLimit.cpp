/*
 * Counts a level's time down and, once it runs out, ends the battle in stages: slow motion, the
 * camera's flight, the missile, the defeat. The stages are chained as callbacks on the battle's
 * clock. The flight and the missile go ahead only while IsEnd is true, so a battle settled in
 * between isn't struck as well.
 */
#include "game/enemy/TimeLimit.h"

#include "game/army/buildings/GuardTowerBase.h"
#include "game/army/stage/BattlePrefab.h"
#include "game/army/stage/BattleView.h"
#include "game/battle/ModeLogicBase.h"
#include "game/battle/camera/CameraAnimatior.h"

// Time itself hesitates; the camera comes to see it, the missile falls, and then the headquarters.
static constexpr float slowMotion = 0.5f;
static constexpr float slowSeconds = 0.2f;
static constexpr float untilFall = 1;
static constexpr float missileSeconds = 3;

void TimeLimit::Run(float SecTime)
{
    float& left = battle.limitTime;
    // Zero means no limit or one that has already run out. Without this check LimtTimeOver would
    // start again on each later call.
    if (left <= 0)
        return;
    left -= SecTime;
    if (left <= 0)
        LimtTimeOver();
}

void TimeLimit::ReliveGame()
{
    battle.limitTime = battle.StartLimit;
}

void TimeLimit::LimtTimeOver()
{
    battle.limitTime = 0;
    battle.Is_LimtTime = true;
    CameraAnimatior* const camera = CameraAnimatior::Instance();
    if (camera)
        camera->CameraCanNotMove();
    Clock::get().setScale(slowMotion);
    battle.clock.After(slowSeconds, [this, camera] {
        if (!battle.IsEnd)
            return;
        Clock::get().setScale(1);
        battle.view.WithdrawOffers();
        // Without a camera the wait is 0 seconds, but the strike still goes through the clock and
        // checks IsEnd again.
        battle.clock.After(camera ? camera->FlyTo(CameraAnimatior::home) : 0, [this] { Strike(); });
    });
}

void TimeLimit::Strike()
{
    if (!battle.IsEnd)
        return;
    spawnPrefab("eff_daodanbaozha", battle.player.headquarters->GetPos(), missileSeconds);
    // The defeat comes one second after the effect appears, which is given three, so the explosion
    // is still going on.
    battle.clock.After(untilFall, [this] { battle.Lose(battle.player, Fall::Cause::Time); });
}
