#pragma once

#include <vector>

#include "game/battle/FirstMiners.h"
#include "game/battle/ModeLogicBase.h"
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
    void Build(Army& army);

    EnemyAttacked director{*this};
    std::vector<FirstMiners> miners;
};
