#pragma once

#include <string>

#include "game/app/core/Utils.h"
#include "game/army/stage/FlyTxtType.h"
#include "game/hud/HudPart.h"

namespace engine {
class Text;
}

// Damage, crystals and words that rise from the battlefield.
class FlyTexts : public HudPart
{
public:
    explicit FlyTexts(GUI_GamePanel& panel);

    void StartFlyTxt(engine::vec3 startPos, float num, FlyTxtType type);
    void StartFlyTxt1(engine::vec3 startPos, const std::string& text, engine::Colour color);

private:
    // Texts that fly by turns: when all are in the air, the oldest one starts anew.
    class Pool
    {
    public:
        explicit Pool(engine::Object& texts) : texts(texts) {}

        using Course = Utils::Flight (Utils::*)(engine::Text&, engine::vec3, std::function<void()>);
        void Fly(const std::string& words, engine::Colour color, engine::vec3 from, Course course,
                 float size = 1);

    private:
        engine::Object& texts;
        std::vector<Utils::Flight> flights;
        size_t next = 0;
    };

    Pool numbers;
    Pool crystals;
    Pool words;
};
