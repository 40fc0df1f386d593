#pragma once

#include "game/app/core/Single.h"

// Lets the world lose its colours when the player's headquarters falls.
class GreySetManager : public Single<GreySetManager>
{
public:
    // On begins to fade, off brings the colours back at once.
    void SetIsGreyScreen(bool on);
    void Update(float SecTime);

private:
    bool IsChangeBgColor = false;
    // A scenery's fire, if it has one, is out while the world is grey.
    engine::Handle<engine::Object> ModeFire;
};
