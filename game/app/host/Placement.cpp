/*
 * Ties each SdkType to the name its video place has outside the game and to the event sent for its
 * reward. The type's number is the row's index, so Of looks up directly, while GetTypeByName
 * searches the rows from the top.
 */
#include "game/app/host/Placement.h"

// In the order of SdkType.
static constexpr Placement placements[] = {
    {"激励视频_结算 三倍奖励", "End_Coin_Triple"},
    {"激励视频_暴走加速", "Button_1_Stop_Super"},
    {"激励视频_暴走开局", "GoToStart"},
    {"激励视频_战败复活", "Game_Video"},
    {"激励视频_变强加速", "Button_1_Game_Super"},
    {"激励视频_随机奖金", "Button_1_Intensify_Video3"},
    {"激励视频_合成免费升级", "Button_1_Intensify_FreeUpdate_Video"},
    {"激励视频_商店免费专区", "Button_1_Shop_Video"},
    {"激励视频_免费获得卡牌", "Button_1_Shop_CardFree"},
    {"激励视频_拆迁款", "Button_1_Salary_Video"},
    {"激励视频_合成双倍收益", "Intensify_Video2"},
    {"激励视频_自动合成", "Intensify_Video1"},
    {"激励视频_拆快递", "Intensify_Triple"},
    {"激励视频_离线奖励", "Button_1_OfflineReward_Triple"},
    {"激励视频_每日签到", "Replacement"},
    {"激励视频_双倍攻击", nullptr},
    {"激励视频_提升等级", nullptr},
    {"激励视频_体力", "Vit_Video"},
    {"激励视频_门票", nullptr},
    {"激励视频_抽奖", nullptr},
    {"激励视频_结束门票", nullptr},
    {"激励视频_飞宝箱", nullptr},
    {"激励视频_界面切换buff", nullptr},
    {"激励视频_6个buff选择", nullptr},
    {"激励视频_立即寻觅", nullptr},
    {"激励视频_双倍buff", nullptr},
    {"激励视频_再选一个buff", nullptr},
    {"激励视频_扫荡", nullptr},
    {"激励视频_扫荡双倍", nullptr},
    {"激励视频_人物提升1", nullptr},
    {"激励视频_人物提升2", nullptr},
    {"激励视频_人物提升3", nullptr},
    {"激励视频_人物提升4", nullptr},
    {"激励视频_商店免费0", nullptr},
    {"激励视频_商店免费1", nullptr},
    {"激励视频_商店免费2", nullptr},
    {"激励视频_任务双倍", nullptr},
    {"激励视频_添加人头数", nullptr},
    {"激励视频_快速双倍攻击", nullptr},
    {"激励视频_防御塔升级", nullptr},
    {"激励视频_普通宝箱", nullptr},
    {"激励视频_高级宝箱", nullptr},
    {"激励视频_战力匹配", "CombatMatch"},
    {"激励视频_创建超级兵", "CreateSuperSoldier"},
    {"激励视频_跳过关卡", "Skip_SkipLevel"},
    {"激励视频_轻松一刻", "Hint_WaitPush"},
};
// Catches a missing or surplus row, but not two that are swapped. A new type needs its row at the
// same position as in SdkType.
static_assert(std::size(placements) == SdkTypeCount);

const Placement& Placement::Of(SdkType type)
{
    // The index isn't checked, so the type must be a real one. The row's rewardEvent may be null;
    // test it before making a string of it.
    return placements[size_t(type)];
}

std::optional<SdkType> Placement::GetTypeByName(std::string_view adName)
{
    // Compares whole texts: the first name without its space would find nothing.
    for (int type = 0; type < SdkTypeCount; ++type)
        if (placements[type].adName == adName)
            return SdkType(type);
    return std::nullopt;
}
