#pragma once

#include <string>
#include <vector>

#include "game/app/core/Utils.h"
#include "game/army/stage/FlyTxtType.h"
#include "game/hud/HudPart.h"

namespace engine {
class Text;
}

// Damage, crystals and words that rise from the battlefield. Those that start together fan out, and all stay
// below the top bar and its boxes.
class FlyTexts : public HudPart
{
public:
    explicit FlyTexts(GUI_GamePanel& panel);

    void StartFlyTxt(engine::vec3 startPos, float num, FlyTxtType type);
    void StartFlyTxt1(engine::vec3 startPos, const std::string& text, engine::Colour color);

private:
    struct Look
    {
        std::string text;
        engine::Colour color = engine::white;
        Utils::Flight (Utils::*course)(engine::Text&, engine::vec3,
                                       std::function<void()>) = &Utils::FlutterTxt;
        float size = 1;
        float iconWidth = 0;
    };

    struct Flyer
    {
        engine::Object* object;
        Utils::Flight flight{};
        // Where it started, in points of the canvas, and the room that it takes.
        engine::vec2 start{0};
        engine::vec2 size{0};
        // The object's own place at that time.
        engine::vec3 origin{0};
    };

    // Texts that fly by turns: when all are in the air, the oldest one starts anew.
    struct Pool
    {
        explicit Pool(const engine::Object& texts);

        std::vector<Flyer> flyers;
        size_t next = 0;
    };

    void Fly(Pool& pool, engine::vec3 from, const Look& look);
    // The free place that is nearest to the point, or else the least crowded one.
    engine::vec2 PlaceNear(engine::vec2 point, engine::vec2 size) const;
    // Of a text's middle: it may rise, but not behind a box.
    float HighestAt(float x, engine::vec2 size) const;
    // By the bar of a headquarters, a message, a glove or a bubble.
    bool IsTaken(const engine::Box2& place) const;
    float CoveredAt(engine::vec2 place, engine::vec2 size) const;

    // The place of one bar right below the counters, and what hangs there on some levels.
    const engine::Object& bars;
    const std::vector<const engine::Object*> boxes;
    Pool numbers;
    Pool crystals;
    Pool words;
};
