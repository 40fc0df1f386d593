/*
 * Springs ambushes on a player who has pushed far ahead, on levels whose kind has raids. Run looks
 * at the situation only when the number of monsters made has changed; Consider then schedules the
 * raid, the later strike or both, each at most once. The raid shows its warning, pauses the game
 * for the camera's flight and sends its raiders, and by setting Is_StartQixi it rules out a strike
 * that comes after it.
 */
#include "game/enemy/siege/StrikeRaids.h"

#include "game/app/core/Utils.h"
#include "game/army/Fighter.h"
#include "game/army/stage/BattleView.h"
#include "game/battle/ModeLogicManager.h"
#include "game/battle/camera/CameraAnimatior.h"
#include "game/enemy/EnemyAttacked.h"

namespace {

constexpr float nearHeadquarters = 60;
constexpr float untilArrival = 1.5f;
constexpr float firstStrike = 60;
constexpr int strikeWorthy = 7;

constexpr float behindPlayer = 40;
constexpr float beforeHeadquarters = 70;

} // namespace

void StrikeRaids::Run()
{
    if (!director.battle.level.Kind().hasRaids)
        return;
    ModeLogicBase& battle = director.battle;
    const auto raids = [](const auto& fighter) { return fighter->Is_qixi(); };
    // The hint stays until the last raider is gone or no longer raiding.
    if (IsOverMidline && std::ranges::none_of(director.monsters.fighters, raids)) {
        IsOverMidline = false;
        battle.view.CloseRaidHint();
    }
    const int made = battle.monterMaker.monterNum();
    // The exchange stores the new number and returns the old one, so the same monster isn't
    // considered twice.
    if (std::exchange(monstersSeen, made) != made)
        Consider();
}

void StrikeRaids::Consider()
{
    ModeLogicBase& battle = director.battle;
    // Once the player has been that far, it stays true even if he falls back.
    IsQixiTance = IsQixiTance || director.player.HasAnyBeyond(nearHeadquarters);
    if (!IsQixiTance || !director.IsBreak())
        return;
    // The flag is set when the raid is scheduled, not when it begins. Otherwise another monster
    // made within the 1.5 seconds would schedule a second raid.
    if (!std::exchange(IsCanRaid, true)) {
        AttackQiXi();
        battle.clock.After(untilArrival, [this] { BeginRaid(); });
    }
    // The exchange stands last, so the one chance isn't used up before the time and the number of
    // attackers are right.
    if (battle.clock.now >= firstStrike && director.player.AttackNum() > strikeWorthy &&
        !std::exchange(IsCanRaidInterdict, true))
        battle.clock.After(untilArrival, [this] { LaunchStrike(); });
}

void StrikeRaids::AttackQiXi() const
{
    director.battle.view.ShowHint(GameHint::eAttackTowerTips);
    if (CameraAnimatior* const camera = CameraAnimatior::Instance())
        camera->CameraCanNotMove();
}

void StrikeRaids::BeginRaid()
{
    ModeLogicBase& battle = director.battle;
    if (!battle.IsEnd)
        return;
    // From here on LaunchStrike gives up, whether or not there is a camera for the flight.
    Is_StartQixi = true;
    // Queued before the camera is looked for, so the raid comes without one too.
    battle.clock.After(0, [this] { LaunchRaid(); });
    CameraAnimatior* const camera = CameraAnimatior::Instance();
    if (!camera)
        return;
    ModeLogicManager& manager = ModeLogicManager::Instance();
    manager.PauseGame(ModeLogicManager::Pause::Camera);
    Clock::get().setScale(1);
    camera->FlyHomeSlowly([camera, &manager, battle = Handle<ModeLogicBase>(&battle)] {
        // Somebody may have left it meanwhile.
        if (!battle || !battle->IsEnd)
            return;
        // It must name the same reason as the pause above, or the game would stay paused after the
        // flight.
        manager.ResumeGame(ModeLogicManager::Pause::Camera);
        Utils::SetTimeScale(1);
        camera->CameraCouldMove();
    });
}

void StrikeRaids::LaunchRaid()
{
    SendRaiders(&Fighter::Sneak);
}

void StrikeRaids::LaunchAttackTower()
{
    SendRaiders(&Fighter::SendAtHeadquarters);
}

void StrikeRaids::SendRaiders(void (Fighter::*order)())
{
    IsOverMidline = true;
    // Two or three tries. Ambush may return nobody, so fewer raiders can come.
    for (int left = Random::game().range(2, 4); left > 0; --left)
        if (Fighter* const raider = director.battle.monterMaker.Ambush(behindPlayer))
            (raider->*order)();
}

void StrikeRaids::LaunchStrike()
{
    if (Is_StartQixi || !director.battle.IsEnd)
        return;
    director.battle.view.ShowHint(GameHint::eAttackBackTips);
    // Four to eight, and unlike the raiders they get no further order here.
    for (int left = Random::game().range(4, 9); left > 0; --left)
        director.battle.monterMaker.Ambush(beforeHeadquarters);
}
