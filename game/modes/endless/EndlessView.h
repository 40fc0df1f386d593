#pragma once

#include "engine/core/Handle.h"
#include "game/army/stage/GameHint.h"
#include "game/modes/endless/EndlessResult.h"
#include "game/modes/endless/MoneyPot.h"

class BuffChoice;

// What an endless battle tells its screen besides what every battle tells its BattleView. In the order in
// which it happens.
class EndlessView : public engine::Tracked
{
public:
    virtual ~EndlessView() = default;

    // The battlefield stands. Returns the seconds until the choice that a decade may begin with.
    virtual float InitEndLess() { return 1.2f; }
    // The level, the checkpoint, or the levels and prices of recruits may have changed.
    virtual void UpdateUiLevel() {}
    virtual void UpdateEndLessCountShow(int /*monstersLeft*/) {}
    // eSneakAttack or eCallHelp.
    virtual void ShowEndlessHint(GameHint) {}

    // The last wave is beaten, and the army cheers in slow motion.
    virtual void PlayAnimCoinToMoneyPot(MoneyPot::Rise) {}
    // The level is over: the field is empty and the army's order is to guard. One of the next two follows.
    virtual void EndLessEnd() {}
    // The battle is paused until the choice is confirmed and the screen calls StartNextGame.
    virtual void ShowBuffPanel(BuffChoice&) {}
    // A decade is won. Four seconds later the BattleView hears of the end.
    virtual void ShowInheritHaveBuff(const EndlessResult&) {}

    // The next level begins, at normal speed.
    virtual void StartNextLevelShow(int /*level*/) {}
};
