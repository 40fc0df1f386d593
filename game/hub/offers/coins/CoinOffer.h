#pragma once

#include <string>

#include "game/app/host/VideoOffer.h"
#include "game/hub/offers/OfferWindow.h"

enum class FormulaPurpose;

// A window whose answer is paid in coins.
class CoinOffer : public OfferWindow
{
protected:
    CoinOffer(GUI_CompoundPanel& hub, std::string_view path, VideoOffer report);

    // The answer. The coins are the player's at once; they fly from that part of the window to their counter.
    void PayFree(const std::string& coins, std::string_view from, Action arrived);
    void PayForVideo(const std::string& coins, std::string_view from, Action arrived,
                     const std::string& factor = "1");

    // What an offer of that kind is worth now.
    static std::string CoinsFor(FormulaPurpose purpose);
    // An amount in its short form, and the same as a gain: "+1.2K".
    void WriteCoins(std::string_view path, const std::string& coins) const;
    void WriteGain(std::string_view path, const std::string& coins) const;

    VideoOffer report;

private:
    void Pay(const std::string& coins, std::string_view from, Action arrived);
};
