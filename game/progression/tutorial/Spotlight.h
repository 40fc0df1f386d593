#pragma once

#include <functional>
#include <string>

#include "engine/scene/Object.h"

class UIBase;

// Keeps its object on another one, whatever shape the screen has and wherever that one slides.
class Follower : public engine::Behaviour
{
public:
    explicit Follower(const engine::Object& leader) : leader(&leader) {}

    void lateUpdate(float) override;

private:
    engine::Handle<const engine::Object> leader;
};

// A button of the tutorial that lies on a control of the game and takes its taps: the template part
// "tutorial-spot". What the miner says about it stands beside it, with "Speech" behind the same name.
class Spotlight
{
public:
    enum class Look
    {
        Off,
        // It takes taps all the same.
        Unseen,
        // A frame and the glove.
        Pointing,
        // All else is dark, too, and the miner speaks.
        Teaching,
    };

    Spotlight(UIBase& panel, const std::string& path, const engine::Object& control,
              std::function<void()> tapped);

    void Show(Look look) const;

    engine::Object& overlay;

private:
    engine::Object& speech;
};
