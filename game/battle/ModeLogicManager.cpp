/*
 * Owns the one current battle and leads it through start, pauses, relive and end. Update ticks it
 * only while isRunning is set and nobody holds a pause. StartGame leaves the old battle before it
 * brings in the next, and EndGame stops the battle but keeps the object, so that its numbers can
 * still be read. Connect has to come before the first StartGame.
 */
#include "game/battle/ModeLogicManager.h"

#include "game/app/ModeChoice.h"
#include "game/app/core/Utils.h"
#include "game/army/DoubleAttack.h"
#include "game/army/stage/BattleView.h"
#include "game/battle/camera/CameraAnimatior.h"
#include "game/battle/field/SceneModeManager.h"
#include "game/data/PlayerDate.h"
#include "game/ui/display/GreySetManager.h"

void ModeLogicManager::Connect(MakeBattle makeBattle)
{
    Instance().makeBattle = makeBattle;
}

void ModeLogicManager::Init()
{
    battle.reset();
    view = nullptr;
    isRunning = false;
    pauses.clear();
    IsGoballistic = Is_double_Attack = false;
    // Every store has it, though nothing counts it up.
    if (!Settings::get().has("SetRenWuNum"))
        Settings::get().set("SetRenWuNum", 0);
}

void ModeLogicManager::Update(float SecTime)
{
    DoubleAttack::Update(SecTime);
    // A second owner for this tick: if Update starts another battle, the old one lives until its
    // own call and the sounds are through.
    const auto running = battle;
    if (!isGaming())
        return;
    running->Update(SecTime);
    sounds.Run(*running);
}

void ModeLogicManager::StartGame(ModeType mode)
{
    static BattleView nobody;
    // Made before anything is left, so that a mode without a battle returns with the current one
    // untouched. Without a screen an empty view stands in.
    auto next = makeBattle(mode, view ? *view : nobody);
    if (!next)
        return;
    ModeChoice::CurModeType = mode;
    // Shows the hall scene, so the game scene has to be set after it.
    ExitGame();
    SceneModeManager::Instance().ChangeGameScene(SceneModeManager::GetSceneId(next->level.number));
    ResetPicture(mode);
    type = mode;
    battle = std::move(next);
    // Set before StartGame, since PauseGame ignores calls while no battle runs.
    isRunning = true;
    try {
        battle->StartGame();
    } catch (...) {
        // Half a battle is none.
        ExitGame();
        throw;
    }
    if (CameraAnimatior* const camera = CameraAnimatior::Instance())
        camera->CameraCouldMove();
}

void ModeLogicManager::EndGame()
{
    Settings::get().settle();
    isRunning = false;
    pauses.clear();
    if (battle)
        battle->EndGame();
}

void ModeLogicManager::ResetGame()
{
    StartGame(type);
}

void ModeLogicManager::ReliveGame()
{
    // Only a decided battle that hasn't been left can be taken up again.
    if (!isRunning || battle->IsEnd)
        return;
    // Lifts only the relive pause; if somebody else holds the battle, it stays frozen.
    ResumeGame(Pause::Relive);
    ResetPicture(type);
    battle->ResetBuff();
    battle->ReliveGame();
    if (CameraAnimatior* const camera = CameraAnimatior::Instance())
        camera->CameraCouldMove();
}

void ModeLogicManager::ResetPicture(ModeType mode)
{
    GreySetManager::Instance().SetIsGreyScreen(false);
    Utils::SetTimeScale(1);
    if (CameraAnimatior* const camera = CameraAnimatior::Instance())
        camera->IntiCameraPoint(mode);
}

void ModeLogicManager::ExitGame()
{
    EndGame();
    ResetPicture(ModeType::nomalType);
    SceneModeManager& scenes = SceneModeManager::Instance();
    scenes.ChangeHallScene(SceneModeManager::GetSceneId(PlayerDate::mPlayLevel));
}

void ModeLogicManager::PauseGame(Pause who)
{
    if (!isRunning)
        return;
    // A set, so holding twice counts once.
    pauses.insert(who);
    battle->Freeze(true);
}

void ModeLogicManager::ResumeGame(Pause who)
{
    // A holder who never paused changes nothing. If Player and Camera both hold, the battle thaws
    // only when the second of them lets go.
    if (pauses.erase(who) && pauses.empty())
        battle->Freeze(false);
}
