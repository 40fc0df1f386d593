#pragma once

// The panels that come over the battle screen. They stand on it, so it knows them only as this.
class BattlePanels
{
public:
    virtual ~BattlePanels() = default;

    // The controls are gone already; GUI_GamePanel::PauseBack brings them back.
    virtual void Pause() = 0;
    // After a loss: asks the player whether he fights on. False when he can't.
    virtual bool OfferRelive() = 0;
    virtual void ShowResult(bool isSucceed, int seconds) = 0;
};
