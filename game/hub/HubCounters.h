#pragma once

#include <functional>
#include <string>

#include "engine/core/Handle.h"
#include "engine/core/Math.h"

class GUI_CompoundPanel;

namespace engine {
class Object;
class Text;
} // namespace engine

// The top bar: the player's name, stamina and coins, and the icons that fly to them.
class HubCounters : public engine::Tracked
{
public:
    using Action = std::function<void()>;
    // Whether a hint names the coins that fly.
    enum class Hint
    {
        None,
        Amount,
    };

    explicit HubCounters(GUI_CompoundPanel& hub);

    // The hub opens. The board's income is credited, and flies in with the coins that were won meanwhile.
    void Refresh();
    // Of what was won meanwhile only so much is news; the rest has flown to another counter.
    void Expect(const std::string& coinCount);
    void ShowName();
    void ShowCoins();
    // Income and purchases make the number swell for a moment.
    void PopCoins() const;
    // The amount, and an icon that tells how much is left.
    void ShowVitIcon();
    // The amount that will be left of it.
    void ShowVit(int vit);

    // Gives the player coins. They fly from a place to their counter, which counts up.
    void PlayCoinFly(const std::string& coinCount, engine::vec3 startPos, Action callBack = {},
                     Hint hint = Hint::None);
    // The same for a gift code or a sweep: from the middle of the screen, with a hint.
    void CDKEYCallBackQuelt(const std::string& coinCount);
    // Some are still on their way to the counter.
    bool AreCoinsArriving() const { return flyingCoins > 0 || flights > 0; }
    // The flight alone; whoever calls it has given the coins already.
    void FlyCoinsAnim(const std::string& coinCount, engine::vec3 startPos, Action callBack = {});
    // Stamina icons fly to their counter, which counts up to the value.
    void FlyVit(engine::vec3 startPos, int value);
    // Shows tickets that were given already, if their counter is there.
    void FlyTickets(engine::vec3 startPos) const;

    // When flying stamina and tickets reach their counter.
    static constexpr float iconsArrival = 0.85f;

private:
    void PlayCoinEndFly(const std::string& coinCount, engine::vec3 startPos, Action callBack, Hint hint);
    // What has come since the player last saw that amount flies in.
    void ShowWonCoins(const std::string& seen);
    // Counts from what was there before such a gain to what is there now.
    void CountUpCoins(const std::string& coinCount);

    GUI_CompoundPanel& hub;
    engine::Text& Txt_Name;
    engine::Text& Panel_txt_coins;
    engine::Object& Img_coins;
    engine::Text& TextVit;
    engine::Object& VitContent;
    // The counters wait for what flies to them.
    bool isVitFlying = false;
    int flyingCoins = 0;
    // Bursts of coins, the last of which arrive when the counter already stands.
    int flights = 0;
    std::string shownCoins;
};
