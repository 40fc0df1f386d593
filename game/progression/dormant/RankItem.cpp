/*
 * Sets a row's place once, in the constructor, and later only changes its player or hides it.
 */
#include "game/progression/dormant/RankItem.h"

#include "engine/gui/text/Text.h"
#include "game/progression/dormant/ServerRank.h"
#include "game/ui/showSprite.h"

static constexpr int medals = 3;

RankItem::RankItem(Object& row, int place) : row(row)
{
    // Place 0 gets the sprite \"rank1\", while place 3 is past the medals and gets the text \"4\".
    const std::string number = std::to_string(place + 1);
    const bool hasMedal = place < medals;
    row.get("Top").setActive(hasMedal);
    row.get("Rank").setActive(!hasMedal);
    if (hasMedal)
        showSprite(row.get("Top"), "rank" + number);
    else
        row.get<Text>("Rank").setText(number);
}

void RankItem::UpdatRankItemShow(const RankInfo& info) const
{
    row.setActive(true);
    // The nickname is a player's free text, so its tags are escaped before the text control gets
    // them.
    row.get<Text>("Name").setText(escapeTags(info.nickname));
    row.get<Text>("Power").setText(escapeTags(info.num));
}

void RankItem::HideRankItemShow() const
{
    row.setActive(false);
}
