/*
 * Shows how far a kind's buff has grown and lets the player watch a video to push it on. The count
 * lives in VideoBuffs; this object holds only its two places on the page and the kind, and works
 * out tier, goal and percent on each drawing. A tap starts the video, and the handlers set in the
 * constructor count it and redraw.
 */
#include "game/merge/shop/buffs/ShopBuffItem.h"

#include "engine/gui/Image.h"
#include "engine/gui/controls/Button.h"
#include "engine/gui/text/Text.h"
#include "game/app/host/SDKManager.h"
#include "game/app/host/SdkType.h"
#include "game/app/host/VideoOffer.h"
#include "game/app/panels/LocalizationManager.h"
#include "game/app/panels/UIBase.h"
#include "game/data/troops/CardLevels.h"
#include "game/data/troops/VideoBuffs.h"
#include "game/merge/CardLook.h"
#include "game/merge/common/pageHelpers.h"

namespace {

// The place in the table below is the kind, and the placements do not follow it: kind 0 plays
// video_bianQiang3 and kind 1 video_bianQiang1. Moving a line would give a kind another's video
// and words.
struct Buff
{
    const char* effect;
    SdkType placement;
    VideoOffer video;
};

// By the kinds of the board.
const Buff buffs[] = {
    {"shop-buff-capacity",
     SdkType::video_bianQiang3,
     {"shop", "skill_up_3", "buff", "效果增益_矿工", "skill_up_3_Synchronised_time"}},
    {"shop-buff-hp",
     SdkType::video_bianQiang1,
     {"shop", "skill_up_1", "buff", "效果增益_勇士", "skill_up_1_Synchronised_time"}},
    {"shop-buff-range",
     SdkType::video_bianQiang2,
     {"shop", "skill_up_2", "buff", "效果增益_弓箭手", "skill_up_2_Synchronised_time"}},
    {"shop-buff-damage",
     SdkType::video_bianQiang4,
     {"shop", "skill_up_4", "buff", "效果增益_法师", "skill_up_4_Synchronised_time"}},
};

constexpr int tiers = int(VideoBuffs::mVideoCount.size());

} // namespace

ShopBuffItem::ShopBuffItem(Object& row, Object& tile, int kind, const BoardHost& host)
    : row(row), tile(tile), kind(kind)
{
    onTap(host, row.get("Btn_Video"), [this] { OnClickVideoBtn(); });
    SDKManager::SetAdHandlers(buffs[kind].placement, buffs[kind].video.Handlers([this] { VideoSucceed(); }),
                              this);
}

void ShopBuffItem::UpdateShow() const
{
    const BoardCard card{kind, CardLevels::ShopLevel(kind)};
    CardLook::ShowBuffPicture(row.get<Image>("Icon"), card);
    CardLook::ShowPicture(tile.get<Image>("Icon"), card);
    UpdateVideoCount();
}

void ShopBuffItem::UpdateVideoCount() const
{
    const int videos = VideoBuffs::Videos(kind);
    const int tier = VideoBuffs::Tier(videos);
    // Tiers count from 1 and the list from 0: at tier 0 the goal is entry 0. At the top tier the
    // minimum holds nextTier at tiers, so the index stays on the last entry.
    const int nextTier = std::min(tier + 1, tiers);
    const int needed = VideoBuffs::mVideoCount[size_t(nextTier - 1)];
    const std::string goal = std::to_string(needed);

    row.get<Button>("Btn_Video").setInteractable(tier < tiers);
    row.get<Text>("Btn_Video/Des").setText(Effect(nextTier));
    row.get<Text>("Des").setText(tier < tiers ? localText("shop-buff-watch", {goal})
                                              : localText("shop-buff-max"));
    // Videos count from the very first, not from the last tier: 3 videos towards a goal of 4 would
    // fill 0.75.
    row.get<Image>("ProgressBg/Progress").setFill(float(videos) / float(needed));
    row.get<Text>("ProgressBg/Value").setText(std::to_string(videos) + "/" + goal);
    for (int step = 0; step < tiers; ++step) {
        Object& mark = row.get("Tiers").child(size_t(step));
        mark.get("Reached").setActive(step < tier);
        mark.get<Text>("Text").setText(std::to_string(VideoBuffs::mVideoCount[size_t(step)]));
    }
    // The tile tells the effect already won, while the button above tells the next one.
    tile.get<Text>("Des").setText(Effect(tier));
}

std::string ShopBuffItem::Effect(int tier) const
{
    return localText(buffs[kind].effect, {std::to_string(VideoBuffs::Percent(kind, tier))});
}

void ShopBuffItem::Expose() const
{
    buffs[kind].video.Expose();
}

void ShopBuffItem::OnClickVideoBtn() const
{
    UIBase::PlayBtnSound();
    buffs[kind].video.Click();
    SDKManager::PlayAds(buffs[kind].placement);
}

void ShopBuffItem::VideoSucceed() const
{
    VideoBuffs::CountVideo(kind);
    UpdateVideoCount();
    SDKManager::ServiceEvent("IntensifyProperties");
}
