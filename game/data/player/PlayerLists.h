#pragma once

#include <array>

// Small marks that the shop, the battle screen and the chatter keep.
class PlayerLists
{
public:
    // 1 once a recruit button was pressed: its "new" mark is gone.
    static inline std::array<int, 4> mGameCreateItemNewTipsList{};
    static void ChangeGameItemNewTipsState(int id);

    // The next line of each kind of chatter.
    static inline std::array<int, 36> mChatUseList{};
    static void ChangeChatUseList(int id, int count);

    // Videos watched for the shop's strengthening, by board kind.
    static inline std::array<int, 4> mShopBuffItemVideoCountList{};
    static void ChangeShopBuffItemVideoCount(int id);

    // The shop's free cards: which kind and how many, -1 until drawn, and whether they were taken.
    static inline int mShopFreeItem0Type = -1;
    static inline bool mShopFreeItem0State = false;
    static inline int mShopFreeItem2Count = -1;
    static inline bool mShopFreeItem2State = false;
    static void ChangeShopFreeItemVideoState(bool isInit);

    // How often the result screen has explained its boxes.
    static constexpr int mMaxEndBoxTutorialCount = 9;
    static inline int mCurEndBoxTutorialCount = 0;
    static void ChangeEndBoxTutorialCount();
};
