#pragma once

#include <array>
#include <cstdint>
#include <functional>
#include <span>

#include "engine/anim/Tween.h"
#include "engine/core/Ease.h"
#include "engine/core/Math.h"
#include "game/app/Hook.h"
#include "game/app/core/Single.h"

namespace engine {
class Object;
class Text;
} // namespace engine

// The main scene's component for shared values and small helpers. Routines that must outlive the panel which
// starts them run on it.
class Utils : public Monsigle<Utils>
{
public:
    void read(const pugi::xml_node& node) override;

    // From 0 to 1 over the flight of a floating text.
    engine::Curve FlutterTxtCurveX;
    engine::Curve FlutterTxtCurveY;
    // Of a card that takes its place.
    engine::Curve compositePlacaeCurve;

    // A card on the board earns every so many seconds, beginning with this many coins.
    static constexpr float compositeUpCoinsTimer = 6;
    static constexpr int compositeUpCoinsBasis = 10;
    static constexpr std::array<int, 5> BuyCountUpCoinsAry{1, 2, 3, 4, 5};

    // --- the device's clock, in UTC since 1970
    static int64_t GetNowTimeStampSeconds();
    static int64_t GetNowTimeStampMilliseconds();
    // "1:2:5"
    static std::string GetTimeStr(int seconds);

    // --- chance for the game's rules; both ends are possible
    static float GetRandomFloat(float start, float end);
    static int GetRandomInt(int start, int end);

    // 0 stands still, for a video. 1 goes on, as fast as the battle's speed-up says.
    static void SetTimeScale(int timer);
    static inline Hook<void()> TimeGoesOn;

    // --- texts that start at a place of the world and drift up on the canvas
    using Flight = std::array<engine::TweenHandle, 2>;
    // A number that flies off to one side.
    Flight FlutterTxt(engine::Text& label, engine::vec3 position, std::function<void()> finish);
    // Gold that fades while it rises.
    Flight FlutterCoin(engine::Text& label, engine::vec3 position, std::function<void()> finish);

    // Any words, from a place of the label's parent. They leave the label hidden, in that colour.
    static void FlutterTxtNormal(const std::string& str, engine::Text& showTxt, engine::Colour color,
                                 engine::vec3 pos);

    // Squashes it for a moment.
    static void UpCoinsItemAnim(engine::Object& item);
    // The index of the first largest number; 0 where none is above 0.
    static int GetMaxValueInAry(std::span<const int> numbers);
    // Whether two objects of a canvas cover each other, by their sizes and places below the same grandparent.
    static bool MyIsRectTransformOverlap(const engine::Object& a, const engine::Object& b);
};
