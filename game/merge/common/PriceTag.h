#pragma once

#include <string>

namespace engine {
class Text;
}

// A price on a button. It turns pale red while the player can't pay it.
class PriceTag
{
public:
    explicit PriceTag(engine::Text& label) : label(label) {}

    void Show(const std::string& coins);
    void FollowPurse() const;

private:
    engine::Text& label;
    std::string price;
};
