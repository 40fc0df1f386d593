#pragma once

#include <memory>
#include <string>
#include <vector>

#include "game/app/core/Single.h"

namespace engine {
class Sprite;
}

// The pictures that have words in them. The same place in both lists shows the same thing.
class ResourceManager : public Monsigle<ResourceManager>
{
public:
    void read(const pugi::xml_node& node) override;

    // In the current language; nothing, and an error in the log, for a place that the lists don't have.
    std::shared_ptr<const engine::Sprite> chinaEnglishGame(size_t key) const;

private:
    std::vector<std::string> ChineseSpriteList;
    std::vector<std::string> EnglishSpriteList;
};

// Gives its object's image one of those pictures, and another one when the language changes.
class LocalizitionImage : public engine::Behaviour
{
public:
    void read(const pugi::xml_node& node) override;
    void start() override { Translate(); }
    void Translate();

private:
    size_t key = 0;
};
