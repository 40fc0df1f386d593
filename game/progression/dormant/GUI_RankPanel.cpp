/*
 * Init numbers the rows once, from the list's children, and OnEnter fills them at each opening
 * from the fighting list alone.
 */
#include "game/progression/dormant/GUI_RankPanel.h"

#include "game/progression/dormant/ServerRank.h"

void GUI_RankPanel::Init()
{
    OnButton("BG/Btn_Close", [this] { Close(); });
    const Object& list = resource->get("BG/Rows");
    for (size_t place = 0; place < list.childCount(); ++place)
        rows.emplace_back(list.child(place), int(place));
}

void GUI_RankPanel::OnEnter(const Paras& paras)
{
    MenuWindow::OnEnter(paras);
    const ServerRank ranking =
        paras.empty() ? ServerRank() : StorageExtension::Parse(paras[0]).get<ServerRank>();
    // With 4 players and 10 rows, rows 4 to 9 are hidden; without parameters the ranking is empty
    // and all rows are.
    for (size_t place = 0; place < rows.size(); ++place)
        if (place < ranking.fighting.size())
            rows[place].UpdatRankItemShow(ranking.fighting[place]);
        else
            rows[place].HideRankItemShow();
}
