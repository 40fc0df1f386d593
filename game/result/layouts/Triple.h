#pragma once

#include <cstdint>

namespace engine {
class Object;
}

// Coins that a result has paid, and that a video makes three times as many.
class Triple
{
public:
    explicit Triple(int64_t coins = 0) : coins(coins) {}

    int64_t mEndAwardCoin() const { return coins; }
    int64_t mEndVideoCoin() const { return factor * coins; }

    // On the children "Btn_Normal" and "Btn_Video". Nobody is asked to watch a video for three times nothing.
    void Show(const engine::Object& buttons) const;
    // What the video adds.
    void PayRest() const;

private:
    static constexpr int factor = 3;

    int64_t coins;
};
