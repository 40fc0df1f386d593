#pragma once

#include "game/army/Army.h"
#include "game/army/LuckyNumber.h"
#include "game/battle/ArmyMaker.h"
#include "game/battle/BattleClock.h"
#include "game/battle/MonterMaker.h"
#include "game/battle/RecruitQueue.h"

enum class PlayStateType;
class BattleView;
class Fall;

// One battle, from its start to the next one's. Everything that belongs to it alone is here or in its armies,
// so that no battle can leave anything to the next. A mode adds its rules.
class ModeLogicBase : public engine::Tracked
{
public:
    explicit ModeLogicBase(BattleView& view);
    virtual ~ModeLogicBase();

    // Puts everything onto the battlefield.
    virtual void StartGame() = 0;
    // Each tick while the battle runs.
    virtual void Update(float SecTime) = 0;
    // The player fights on after he had lost.
    virtual void ReliveGame() = 0;
    // Everybody leaves the battlefield. Its numbers stay, for the result.
    void EndGame();
    // Everybody freezes in the middle of what he does, or goes on with it.
    void Freeze(bool isFrozen);

    // Everybody of that army gets new orders: the player's from his buttons, the enemy's from its director.
    void ChangeArmyState(Army& army, ArmyStateType state);
    // Everybody of an army does that from now on.
    static void All(Army& army, PlayStateType state);
    // That army's headquarters has fallen, or its last wave, or its time is up. Only the first one counts.
    void Lose(Army& army, bool Is_lime = false);

    // The player's rage: for a while his troops are stronger and quicker.
    void StartBuff();
    bool isBuff() const { return clock.now < rageUntil; }

    BattleView& view;
    BattleClock clock;
    Army player{*this, Side::player};
    Army enemy{*this, Side::enemy};
    LuckyNumber luckyNumber{player};
    ArmyMaker armyMaker{*this};
    MonterMaker monterMaker{*this};
    RecruitQueue recruits{*this};
    // Miners whom the player gets for nothing at the beginning.
    int InstansKuanBingNum = 0;

    // True while the battle is undecided: nobody joins or is hurt afterwards.
    bool IsEnd = false;
    bool isWon = false;
    bool wasRelived = false;

    // --- for the result
    int monterDeadNum = 0;
    // Damage to the enemy, and the same by the player's kinds.
    int harmEnd = 0;
    std::array<float, 4> playHurt{};

protected:
    // The end is taken back.
    void Resume();

private:
    float rageUntil = 0;
    std::unique_ptr<Fall> fall;
};
