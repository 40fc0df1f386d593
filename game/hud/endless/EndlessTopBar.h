#pragma once

#include <functional>

#include "engine/core/Handle.h"
#include "game/modes/endless/MoneyPot.h"

namespace engine {
class Object;
}

// Level, checkpoint and monsters left, the pot that a cleared level fills, and the book that buffs fly into.
class EndlessTopBar : public engine::Tracked
{
public:
    explicit EndlessTopBar(engine::Object& screen);

    // It takes the place of the boss's bar, which then stands below it.
    void Begin(bool isEndless);
    void Show(bool isShow) const;

    void ShowLevel() const;
    void ShowMonsters(int left) const;
    void PlayAnimCoinToMoneyPot(MoneyPot::Rise rise);

    void ShowBook(bool isShow) const;
    // A spark flies from that place into the book, which glows.
    void FlyToBook(engine::Object& spark, engine::vec3 from, float seconds,
                   std::function<void()> then = {}) const;

private:
    engine::Object& mTopUIEndLess;
    engine::Object& Pos_MoneyPot;
    engine::Object& Root_BtnSkill;
    engine::Object& bossBar;
    const engine::vec2 bossBarPlace;
};
