#pragma once

#include <string>

#include "engine/core/Math.h"
#include "game/app/panels/UI_UIBase.h"
#include "game/merge/common/IncomeLabel.h"

class ArmyInfoPopup;

// The card above the board that stands for the army of one kind: its level, its power and its income.
class CompositeShowItem : public UI_UIBase
{
public:
    CompositeShowItem(engine::Object& root, int kind, ArmyInfoPopup& popup);

    // Shows the army as it is, unless a card is on its way here.
    void UpdetLevel();

    // A card has raised the army; the new level shows when the card is received.
    void AwaitCard() { ++awaited; }
    void ReceiveCard();
    void ShowFireworks() const;
    engine::vec3 GetPos() const;

    void SpawnUpCoins(const std::string& coins);
    void HideUpCoinTxt() const { income.Hide(); }

private:
    void ShowHideShowItem(bool isShow) const;
    void ShowLook() const;
    void ShowLevel() const;
    void ShowPower() const;
    void CountPowerUp();

    const int kind;
    engine::Object& Img_heart;
    const IncomeLabel income;
    int Level = 1;
    int powerValue = 0;
    int awaited = 0;
};
