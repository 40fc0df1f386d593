#pragma once

#include <cstdint>
#include <functional>
#include <optional>

#include "engine/core/Handle.h"
#include "game/app/host/VideoOffer.h"
#include "game/app/saving/StoredTime.h"

struct ShopContext;

// Every few minutes one row of the shop may give its card for a video. It does until the card was taken.
class FreeCardOffer : public engine::Tracked
{
public:
    // The call comes when a row has got the card, and when it was taken.
    FreeCardOffer(const ShopContext& shop, std::function<void()> changed);

    std::optional<int> Kind() const { return kind; }
    void OnClickAdFree() const;
    // The next start goes on waiting for the roll that is due. Without this it rolls at once.
    void SetShopFreeTimer() { shopFreeTimer = nextRoll; }

    // The freebies are reported as the same offer.
    static const VideoOffer video;

private:
    // Rolls for the next card, and if it comes to nothing again later.
    void ShowFree();
    void UpdateShopFreeTimer(float seconds);
    void VideoSucceed();

    const ShopContext& shop;
    const std::function<void()> changed;
    std::optional<int> kind;
    // In seconds since 1970.
    int64_t nextRoll = 0;
    StoredTime shopFreeTimer{"shopFreeTimer"};
};
