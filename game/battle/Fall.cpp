/*
 * Plays the end of a decided battle as a chain of timed steps on the battle's clock. With a
 * headquarters the chain is flight, Explode, Collapse, shaking ground, Cheer and Finish; without
 * one the constructor goes straight to Cheer. Each step schedules what follows, and Finish hands
 * the result to the view. The loser is fixed from the start, and his side decides on camera,
 * colours and waiting times.
 */
#include "game/battle/Fall.h"

#include "game/app/core/GameAudio.h"
#include "game/app/core/Utils.h"
#include "game/app/host/SDKManager.h"
#include "game/army/Fighter.h"
#include "game/army/buildings/GuardTowerBase.h"
#include "game/army/stage/BattleView.h"
#include "game/battle/ModeLogicBase.h"
#include "game/battle/camera/CameraAnimatior.h"
#include "game/battle/camera/ShakeCamera.h"
#include "game/battle/field/SceneModeManager.h"
#include "game/ui/display/GreySetManager.h"

namespace {

// From the explosion.
constexpr float modelGoes = 1.2f;
constexpr float groundShakes = 1.3f;
constexpr float cheerBegins = 2.8f;

// Until the result comes.
constexpr float armyCheers = 1.05f;
constexpr float armyCheersLonger = 2.05f;
constexpr float monstersCheer = 2.1f;
constexpr float bossCheers = 3.8f;
constexpr float afterTheLimit = 1.5f;

} // namespace

Fall::Fall(ModeLogicBase& battle, Army& loser, Cause cause)
    : battle(battle), loser(loser), Is_lime(cause == Cause::Time)
{
    Clock::get().setScale(1);
    if (!loser.headquarters) {
        battle.view.HideControls();
        Cheer();
        return;
    }
    SDKManager::ImpactFeedBack(1);
    battle.clock.After(
        Is_lime ? 0 : FlyThere(), [this] { Explode(); }, this);
}

// Starts the flight and returns its length, which the constructor uses as the delay of the
// explosion. Without a camera it is 0.
float Fall::FlyThere() const
{
    CameraAnimatior* const camera = CameraAnimatior::Instance();
    if (!camera)
        return 0;
    return camera->FlyTo(loser.side.isPlayer ? CameraAnimatior::defeat() : CameraAnimatior::victory,
                         [camera] { camera->LookCloser(); });
}

void Fall::Explode()
{
    battle.view.HideControls();
    const bool isOfWood = SceneModeManager::Instance().IsOfWood();
    GameAudio::PlayAudio(isOfWood ? "soure_wuziduibaozha" : "soure_shuijingtabaozha");
    loser.headquarters->Explode();
    // The whole losing army falls with its headquarters.
    for (const auto& fighter : loser.fighters)
        fighter->Hp = 0;
    // The winners keep this state until Celebrate gives them PlayStateType::win.
    loser.Foe().All(PlayStateType::failed);

    battle.clock.After(
        modelGoes, [this] { Collapse(); }, this);
    battle.clock.After(
        groundShakes,
        [this] {
            ShakeCamera::Shake();
            SDKManager::ImpactFeedBack(0);
            // The picture turns grey only when the player has lost.
            GreySetManager::Instance().SetIsGreyScreen(loser.side.isPlayer);
        },
        this);
    battle.clock.After(
        cheerBegins, [this] { Cheer(); }, this);
}

void Fall::Collapse()
{
    loser.headquarters->Collapse();
    if (!loser.side.isPlayer)
        GameAudio::PlayAudio("baozha");
}

void Fall::Cheer()
{
    battle.Celebrate(loser.Foe());
    const bool hasBoss = battle.Terms().HasBoss();
    // A beaten player waits 1.5 after the time limit, else 3.8 with a boss and 2.1 without. If the
    // enemy lost, this is replaced by 2.05 or 1.05, even after the time limit.
    float seconds = Is_lime ? afterTheLimit : hasBoss ? bossCheers : monstersCheer;
    if (!loser.side.isPlayer)
        seconds = hasBoss ? armyCheersLonger : armyCheers;
    battle.clock.After(
        seconds, [this] { Finish(); }, this);
}

void Fall::Finish()
{
    // Celebrate slowed the clock, so the speed is set anew before the result comes.
    Utils::SetTimeScale(1);
    battle.view.EndGame(battle.isWon);
}
