#pragma once

#include <optional>

#include "game/result/BattleResult.h"
#include "game/result/boxes/KeyBoxes.h"

// Step 5: the end of the first battle, with three keys and no videos. A lost one leads on all the same.
class VictoryPage : public engine::Tracked
{
public:
    explicit VictoryPage(UIBase& panel);

    void Step5(const BattleResult& result);
    void Run(float SecTime);

private:
    void UpdateStep5UIInfo() const;
    void UpdateEndGame() const;
    void ShowClaim();
    void OnClickNormalBtn();
    void EndBack();
    void ExitStep5();

    engine::Object& page;
    engine::Object& TutorialBG;
    KeyBoxes boxes;

    BattleResult result;
    std::optional<EndBoxes> contents;
    bool isGetAward = false;
};
