/*
 * Declares a battle mode that takes over start, update and revival, and owns an opening, an enemy
 * director and sounds that refer back to it.
 */
#pragma once

#include "game/battle/BattleSounds.h"
#include "game/battle/ModeLogicBase.h"
#include "game/battle/Opening.h"
#include "game/enemy/EnemyAttacked.h"

// A numbered level.
class ModeLogic_1 : public ModeLogicBase
{
public:
    explicit ModeLogic_1(BattleView& view);

    void StartGame() override;
    void Update(float SecTime) override;
    void ReliveGame() override;

private:
    void SendHelp();

    Opening opening{*this};
    EnemyAttacked director{*this};
    BattleSounds sounds{*this};
};
