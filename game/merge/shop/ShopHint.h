#pragma once

#include <string>

#include "engine/core/Math.h"

namespace engine {
class Object;
}

// The one line in which the shop answers. One that is still showing takes only the new words.
class ShopHint
{
public:
    explicit ShopHint(engine::Object& substrate) : SubstrateHint(substrate) {}

    void Tell(const std::string& words) const;
    void Warn(const std::string& words) const;

private:
    void Show(const std::string& words, engine::Colour colour) const;

    engine::Object& SubstrateHint;
};
