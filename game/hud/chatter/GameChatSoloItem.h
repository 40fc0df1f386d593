#pragma once

#include <span>
#include <string>

#include "engine/core/Handle.h"
#include "engine/core/Math.h"

class Fighter;

namespace engine {
class Object;
}

// A bubble that stands over a fighter and follows him for a few seconds, or until he falls.
class GameChatSoloItem
{
public:
    explicit GameChatSoloItem(engine::Object& bubble) : bubble(bubble) {}

    // Among other bubbles it comes a moment later, above those that it would touch.
    void Show(const Fighter& player, const std::string& text, std::span<const GameChatSoloItem> others);
    void HideItem();
    void Run(float SecTime);

    bool mIsShow() const { return shownFor > 0; }
    bool IsOver(const Fighter& player) const { return _playBase.get() == &player; }
    // It can be seen there.
    bool Covers(const engine::Box2& place) const;

private:
    void FollowPlayer();
    void MakeRoom();
    engine::Box2 Place() const;

    engine::Object& bubble;
    engine::Handle<const Fighter> _playBase;
    // Those of its panel, itself among them.
    std::span<const GameChatSoloItem> neighbours;
    // Seconds left, and until it can be seen.
    float shownFor = 0;
    float waitsFor = 0;
    // Above its usual place.
    float lift = 0;
};
