#pragma once

#include <string>

#include "engine/core/Handle.h"

class BoardHost;

namespace engine {
class Object;
}

// The row of a kind's buff, which grows with the videos watched for it, and its tile in the overview.
class ShopBuffItem : public engine::Tracked
{
public:
    ShopBuffItem(engine::Object& row, engine::Object& tile, int kind, const BoardHost& host);

    void UpdateShow() const;
    void Expose() const;

private:
    void UpdateVideoCount() const;
    void OnClickVideoBtn() const;
    void VideoSucceed() const;
    // "HP+15%"
    std::string Effect(int tier) const;

    engine::Object& row;
    engine::Object& tile;
    const int kind;
};
