/*
 * Joins the rules, terms, opening, enemy director and optional fog of a numbered level into one
 * battle. Members are built in the order of their declaration, so the rules must stay before the
 * terms, which point to their lucky number.
 */
#pragma once

#include <optional>

#include "game/battle/ModeLogicBase.h"
#include "game/enemy/EnemyAttacked.h"
#include "game/modes/normal/FogOfWar.h"
#include "game/modes/normal/NormalRules.h"
#include "game/modes/normal/NormalTerms.h"
#include "game/modes/normal/Opening.h"

// A numbered level.
class ModeLogic_1 : public ModeLogicBase
{
public:
    // The next level is asked for once, because the base and both sides must get the same one.
    explicit ModeLogic_1(BattleView& view) : ModeLogic_1(view, BattleLevel::Next()) {}

    const BattleTerms& Terms() const override { return terms; }
    BattleRules& Rules() override { return rules; }

    void StartGame() override;
    void Update(float SecTime) override;
    void ReliveGame() override;

private:
    ModeLogic_1(BattleView& view, const BattleLevel& level);
    void SendHelp();

    NormalRules rules{player};
    NormalTerms terms{*this, &rules.luckyNumber};
    Opening opening{*this};
    EnemyAttacked director{*this};
    std::optional<FogOfWar> fog;
};
