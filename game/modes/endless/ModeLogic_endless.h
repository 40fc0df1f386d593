#pragma once

#include <optional>

#include "game/battle/ModeLogicBase.h"
#include "game/modes/endless/EndlessView.h"
#include "game/modes/endless/buffs/BuffRules.h"
#include "game/modes/endless/choice/BuffChoice.h"
#include "game/modes/endless/field/EndlessModeManager.h"
#include "game/modes/endless/field/EndlessTerms.h"
#include "game/modes/endless/field/MofaTaBase.h"

// One battle of an endless run: level after level with a choice of buffs between them, until the boss of the
// decade is beaten or the headquarters falls.
class ModeLogic_endless : public ModeLogicBase
{
public:
    explicit ModeLogic_endless(BattleView& view) : ModeLogicBase(view, BattleLevel::WithoutRow()) {}

    // The current or last battle, if it is an endless one.
    static ModeLogic_endless* Current();
    // The screen of all endless battles, for as long as it exists.
    static void SetScreen(EndlessView* screen);
    static EndlessView& Screen();

    const EndlessTerms& Terms() const override { return terms; }
    BattleRules& Rules() override { return rules; }

    void StartGame() override;
    void Update(float SecTime) override;
    void ReliveGame() override;
    void HeadquartersFell(Army& army) override;

    // --- between two levels
    // The choice that is open, if one is.
    BuffChoice* Choice() const { return choice.get(); }
    // The battle has begun with a choice, which is still to come or not done with.
    bool isInitStartEndLessShowBuff() const { return isOpening; }
    // After the choice was confirmed.
    void StartNextGame();
    // A story was told in place of the open choice, and the player has read how it ended.
    void OnClickChooseSureBtn();
    // For developers: the level is over as if it were won.
    void SkipLevel();

    // Nothing between two levels.
    const EndlessModeManager* Waves() const { return waves.get(); }

    // The battle is over, however that came about: the pot is paid, and unless the decade is won the run goes
    // back to its checkpoint. Only the first call does that; all of them tell the result.
    const EndlessResult& Settle();

private:
    void BuildField();
    void SetCanStarEndLessGame();
    void NextLevel();
    void GrowBuildings();
    int StartGold() const;
    void RebuildArmy();
    void SendReinforcements();
    void ShowMonstersLeft();

    void Cheer();
    void CloseLevel();
    void EndLessEnd();
    void cleanGame();
    void SaveArmy() const;
    void OpenChoice(BuffChoice::Occasion occasion);
    void WinDecade();
    void EndWithSummary();
    void Pay(std::vector<int64_t> amounts, int cleared);

    // The level that is fought, or was fought last. The profile goes on to the next one before it is armed.
    EndlessLevel fought;
    EndlessTerms terms;
    BuffRules rules{*this};
    std::vector<MofaTaBase> mofataBaseList;
    std::unique_ptr<EndlessModeManager> waves;
    std::unique_ptr<BuffChoice> choice;

    bool isOpening = false;
    // What the screen was last told.
    int monstersShown = -1;
    std::optional<EndlessResult> result;
    bool isSettled = false;
};
