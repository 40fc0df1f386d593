/*
 * Shows one expedition in a row of the list; it holds the row by reference only, so the row must
 * outlive it.
 */
#pragma once

struct ExpeditionReward;
struct LevelDate;

namespace engine {
class Object;
}

// A row of the expeditions.
class MerItem
{
public:
    MerItem(engine::Object& row, int LevelId) : row(row), LevelId(LevelId) {}

    void InitInfo() const;

private:
    void ShowWords(const LevelDate& mission) const;
    void ShowState(const LevelDate& mission) const;
    void ShowReward(const ExpeditionReward& reward) const;

    engine::Object& row;
    int LevelId;
};
