#pragma once

#include <array>
#include <memory>
#include <vector>

#include "engine/scene/Component.h"
#include "game/ui/flights/FlyCoinsItem.h"
#include "game/ui/flights/FlyType.h"

// Flies bursts of icons, several at a time. Its children "Coin", "Vit" and "Ticket" are what the icons look
// like.
class UI_Animation_FlyCoins : public engine::Behaviour
{
public:
    void StartFly(FlyType flyType, int count, const FlyCourse& course, FlyCoinsItem::Action finishCb,
                  FlyCoinsItem::Action cb);

    void read(const pugi::xml_node& node) override;
    void update(float SecTime) override;

private:
    using Bursts = std::vector<std::shared_ptr<FlyCoinsItem>>;

    std::shared_ptr<FlyCoinsItem> Create(FlyType flyType) const;

    FlyCoinsItem::Curves curves;
    std::array<Bursts, FlyTypeCount> mRunningList;
    // Landed and ready for the next start.
    std::array<Bursts, FlyTypeCount> mBackList;
};
