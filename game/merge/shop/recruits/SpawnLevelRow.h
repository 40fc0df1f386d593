#pragma once

#include "game/app/saving/StoredInt.h"
#include "game/merge/common/PriceTag.h"

struct ShopContext;

namespace engine {
class Object;
}

// The row that raises the level of the buy button's cards. The first time that the player could, a glove
// leads him here: first to the shop's tab, then to the row.
class SpawnLevelRow
{
public:
    SpawnLevelRow(engine::Object& row, engine::Object& tabGlove, const ShopContext& shop);

    void UpdateUpLevelInfo();
    void FollowPurse() const { price.FollowPurse(); }

    void InitTutorial_Shop();
    void ShopOpened() const;

private:
    static bool IsAvailable();
    void OnUpLevelClick();
    void Buy() const;

    engine::Object& face;
    engine::Object& tutorial_Shop;
    const ShopContext& shop;
    PriceTag price;
    StoredInt lessonTaken{"Tutorial_Shop", {.most = 1}};
    bool isShowTutorialUpLevel = false;
};
