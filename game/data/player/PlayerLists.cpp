/*
 * Changes small marks and counters in memory, then writes the save entry that holds them.
 */
#include "game/data/player/PlayerLists.h"

#include "game/data/saving/SaveEntries.h"

void PlayerLists::ChangeGameItemNewTipsState(int id)
{
    // An id outside the list throws here, before anything is written.
    mGameCreateItemNewTipsList.at(id) = 1;
    SaveEntries::Write("gameCreateItemNewTipsDate");
}

void PlayerLists::ChangeChatUseList(int id, int count)
{
    mChatUseList.at(id) = count;
    SaveEntries::Write("ChatUseDate");
}

void PlayerLists::ChangeShopBuffItemVideoCount(int id)
{
    ++mShopBuffItemVideoCountList.at(id);
    SaveEntries::Write("SaveShopBuffItemVideoCountDate");
}

// With false it only stores what the caller has already put into the four fields; with true it
// first returns them to their undrawn state.
void PlayerLists::ChangeShopFreeItemVideoState(bool isInit)
{
    if (isInit) {
        mShopFreeItem0Type = mShopFreeItem2Count = -1;
        mShopFreeItem0State = mShopFreeItem2State = false;
    }
    SaveEntries::Write("ShopFreeItemVideoStateDate");
}

void PlayerLists::ChangeEndBoxTutorialCount()
{
    ++mCurEndBoxTutorialCount;
    SaveEntries::Write("SaveEndBoxTutorialCountDate");
}
