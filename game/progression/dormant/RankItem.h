#pragma once

struct RankInfo;

namespace engine {
class Object;
}

// A row of the ranking, with a medal for the first three.
class RankItem
{
public:
    // The place counts from 0.
    RankItem(engine::Object& row, int place);

    void UpdatRankItemShow(const RankInfo& info) const;
    void HideRankItemShow() const;

private:
    engine::Object& row;
};
