#pragma once

#include <map>
#include <memory>
#include <set>

#include "game/app/ModeType.h"
#include "game/app/core/Single.h"
#include "game/app/saving/StoredInt.h"
#include "game/battle/BattleSounds.h"
#include "game/battle/ModeLogicBase.h"

class BattleView;

// Drives the battles: one at a time, of the mode that was chosen on the hub.
class ModeLogicManager : public Single<ModeLogicManager>
{
public:
    using MakeBattle = std::unique_ptr<ModeLogicBase> (*)(ModeType, BattleView&);
    // Learns where battles come from.
    static void Connect(MakeBattle makeBattle);

    // No battle runs, and no screen shows one.
    void Init();
    void Update(float SecTime);

    // --- the course of a battle
    void StartGame(ModeType type);
    // The result is on the screen.
    void EndGame();
    // The same level from its beginning.
    void ResetGame();
    void ReliveGame();
    // Back to the hub.
    void ExitGame();

    // Who holds the battle. It goes on when nobody does any more.
    enum class Pause
    {
        Player,
        Relive,
        ExitDialog,
        Camera,
        // Between two endless levels, and while the player reads about his buffs.
        Choice,
        SkillBooks,
    };
    void PauseGame(Pause who);
    void ResumeGame(Pause who);
    bool isHeldBy(Pause who) const { return pauses.contains(who); }

    // A battle is there and not paused; it may be decided already.
    bool isGaming() const { return isRunning && pauses.empty(); }
    // The current or last battle. None before the first.
    ModeLogicBase* mCurMode() const { return battle.get(); }

    ModeType CurModeType() const { return type; }

    // --- for the next battle, from the hub: an army that is there at once, and a full purse
    bool IsGoballistic = false;
    bool Is_double_Attack = false;
    // For an endless run until its decade ends, however often the game is closed: troops of one level more.
    StoredInt Is_level{"EndlessHeadStart", {.most = 1}};

    // The screen of the battles; until it says so, there is none.
    void SetView(BattleView* screen) { view = screen; }

private:
    // In its colours, at the player's speed and from home.
    static void ResetPicture(ModeType mode);

    MakeBattle makeBattle = nullptr;
    ModeType type = ModeType::nomalType;
    // Shared, since its own tick may lead to the next battle.
    std::shared_ptr<ModeLogicBase> battle;
    BattleView* view = nullptr;
    BattleSounds sounds;
    bool isRunning = false;
    std::set<Pause> pauses;
};
