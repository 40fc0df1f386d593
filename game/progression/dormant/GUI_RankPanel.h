#pragma once

#include <vector>

#include "game/progression/MenuWindow.h"
#include "game/progression/dormant/RankItem.h"

// The strongest players. Its opener hands over a ServerRank as JSON; nothing in play has one.
class GUI_RankPanel : public MenuWindow
{
public:
    static constexpr const char* ownName = "GUI_RankPanel";

    GUI_RankPanel() : MenuWindow(ownName) {}

    void Init() override;
    void OnEnter(const Paras& paras) override;

private:
    std::vector<RankItem> rows;
};
