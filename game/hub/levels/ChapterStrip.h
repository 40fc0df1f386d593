#pragma once

#include "engine/core/Handle.h"

class GUI_CompoundPanel;

namespace engine {
class Object;
}

// The ten levels of the player's chapter, with its coins, its chest and its boss.
class ChapterStrip : public engine::Tracked
{
public:
    // Seconds until a prize leaves: as a rule, and while other coins are flying.
    static constexpr float soon = 0.5f;
    static constexpr float afterReward = 1.2f;

    explicit ChapterStrip(GUI_CompoundPanel& hub);

    // The hub opens. A new chapter gets its chest, and one that was won meanwhile leaves the strip.
    void ShowNomalLevel();
    // Every tick: coins that are due leave as soon as nothing covers them.
    void Run();
    // They leave after so many seconds, if they are due, and are the player's then.
    void ShowCoinAmin(float wait);
    // The hub closes. What has not left the strip by now does so next time.
    void Stop();

private:
    // In the order of a node's icons.
    enum class Mark
    {
        Coins,
        Chest,
        Boss,
        None,
    };

    static Mark MarkOf(int level);
    engine::Object& NodeOf(int level) const;
    void Draw() const;
    void DrawNode(int level) const;
    // The mark of that level shrinks away, then `gone` runs.
    void Collect(int level, float wait, void (ChapterStrip::*gone)());
    void ChestGone();
    void PayCoins();

    GUI_CompoundPanel& hub;
    engine::Object& RootLVObj;
    engine::Object& RootContent;
    bool areCoinsLeaving = false;
};
