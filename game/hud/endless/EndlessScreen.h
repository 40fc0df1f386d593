#pragma once

#include "game/hud/HudPart.h"
#include "game/hud/dormant/EventPanel.h"
#include "game/hud/endless/BuffDescription.h"
#include "game/hud/endless/BuffPanel.h"
#include "game/hud/endless/EndlessTopBar.h"
#include "game/hud/endless/EndlessTutorial.h"
#include "game/hud/endless/SkillBooks.h"
#include "game/modes/endless/EndlessView.h"

// All that an endless battle adds to the battle screen. In other battles it is hidden.
class EndlessScreen : public HudPart, public EndlessView
{
public:
    explicit EndlessScreen(GUI_GamePanel& panel);

    void ReSetGame() override;
    void Run(float SecTime) override;
    void Paused(float SecTime) override { Run(SecTime); }
    void ShowStateImg(bool isShow) override;

    // --- from the battle
    float InitEndLess() override;
    void UpdateUiLevel() override;
    void UpdateEndLessCountShow(int monstersLeft) override { top.ShowMonsters(monstersLeft); }
    void ShowEndlessHint(GameHint hint) override;
    void PlayAnimCoinToMoneyPot(MoneyPot::Rise rise) override;
    void EndLessEnd() override;
    void ShowBuffPanel(BuffChoice& choice) override;
    void ShowInheritHaveBuff(const EndlessResult& result) override;
    void StartNextLevelShow(int level) override;

    // The battle that runs, or the last one.
    bool WasEndless() const { return mIsEndLess; }

    // A story in place of the choice that is open.
    void ShowChoosePanel();

private:
    engine::Object& Root_EndLess;
    engine::Object& Root_InheritHaveBuff;
    engine::Object& mGameEndlessClickBg;

    EndlessTopBar top;
    EndlessTutorial tutorial;
    BuffDescription description;
    BuffPanel buffs;
    SkillBooks books;
    EventPanel events;

    bool mIsEndLess = false;
    // Towards the next report of playing time.
    float mEndLessTime = 0;
};
