#pragma once

#include <optional>

#include "engine/core/Math.h"
#include "game/hud/HudPart.h"

class Fighter;

// Gives the troops their cues: a quiet while, an order, a victory, a tap of the player's finger. None of it
// changes the battle.
class Chatter : public HudPart
{
public:
    using HudPart::HudPart;

    void ReSetGame() override;
    void Run(float SecTime) override;
    void ShowStateImg(bool) override;
    void StanceChosen(ArmyStateType stance) override;
    void Decided() override;

    // A conversation has ended, so another one may come.
    void StartTimeChatShow();
    // Coins jump from a fighter to the counter, for the joy of it: nobody gets them.
    void Playclick(const Fighter& fighter);

private:
    void UpdateShowChat(float SecTime);
    const Fighter* FighterAt(engine::vec2 point) const;
    void Tapped(const Fighter& fighter);

    // Only every other battle has small talk.
    bool isCurShowChat = false;
    // Seconds until the next chance of it; nothing while they talk.
    std::optional<float> chanceIn;
    int On_clickNum = 0;
};
