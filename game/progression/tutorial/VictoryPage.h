#pragma once

#include <optional>

#include "game/result/BattleResult.h"
#include "game/result/boxes/KeyBoxes.h"

class GUI_CompoundPanel;

// Step 5: the end of the first battle, with three keys and no videos. A lost one leads on all the same.
class VictoryPage : public engine::Tracked
{
public:
    VictoryPage(UIBase& panel, GUI_CompoundPanel& hub);

    void Step5(const BattleResult& result);
    void Run(float SecTime);

private:
    void UpdateStep5UIInfo() const;
    void UpdateEndGame() const;
    void ShowClaim();
    void OnClickNormalBtn();
    void EndBack();
    void ExitStep5();

    GUI_CompoundPanel& hub;
    engine::Object& page;
    engine::Object& TutorialBG;
    KeyBoxes boxes;

    BattleResult result;
    std::optional<EndBoxes> contents;
    bool isGetAward = false;
};
