#pragma once

#include <optional>
#include <string>

#include "engine/core/Handle.h"

enum class SdkType : int;
struct ShopContext;

namespace engine {
class Object;
}

// A freebie: one video takes it, until the shop is stocked again. This one has nothing to give.
class ShopFreeItem : public engine::Tracked
{
public:
    ShopFreeItem(engine::Object& root, const ShopContext& shop, SdkType placement);
    ShopFreeItem(const ShopFreeItem&) = delete;
    virtual ~ShopFreeItem() = default;

    // The shop was stocked again.
    void InitShow() const;
    // Without the server's time the player is told to try later.
    void OnEnter(bool isServer) const;

protected:
    engine::Object& root;
    const ShopContext& shop;

private:
    // Decides by chance what there is to get, and stores it.
    virtual void Draw() const {}
    virtual void ShowGoods() const {}
    // Why it can't be taken now, in the player's words; nothing when it can.
    virtual std::optional<std::string> Refusal() const;
    // Hands it over and marks it as taken, if that can be done.
    virtual bool Give() const { return true; }

    void ShowButton(const std::optional<std::string>& refusal) const;
    void OnClickVideoBtn() const;
    void VideoSucceed() const;

    const SdkType placement;
};
