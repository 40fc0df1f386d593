/*
 * Gives each place that offers a rewarded video a number, an outside name and, for some, an
 * analytics event. The number doubles as the index of the row in the table, so going from a type
 * to its row is one array access, while going from a name to its type walks the rows. A check at
 * compile time holds enum and table together. Videos.cpp builds on the same numbers: it keeps one
 * set of handlers per type and takes the names and events from here.
 */
#pragma once

#include <algorithm>
#include <iterator>
#include <optional>
#include <string_view>

// Every place in the game that offers a rewarded video. Each has a row in `placements`. Headers only declare
// it, so that a new one compiles quickly.
enum class SdkType : int
{
    End_VideoCoin,
    Pause_VideoBuff,
    Compound_SuperStart,
    Relive_VideoRelive,
    Game_VideoSuper,
    Compound_NoCoin,
    Compound_Upgrade,
    Compound_ShopFree,
    Compound_ShopCardFree,
    Compound_Salary,
    Compound_DoubleCoin,
    Compound_AutoComposite,
    Compound_Express,
    Compound_OutLine,
    SignIn_Replace,
    video_attack,
    video_level,
    video_tili,
    video_Ticket,
    video_chouJiang,
    video_jieshuMenPiao,
    video_efybox,
    video_BuffQieBuff,
    video_buffSix,
    video_skillChange,
    video_buffDouble,
    video_buffNormalMove,
    video_SaoDan,
    video_saoDangShuangbei,
    video_bianQiang1,
    video_bianQiang2,
    video_bianQiang3,
    video_bianQiang4,
    video_shopfreeitem0,
    video_shopfreeitem1,
    video_shopfreeitem2,
    video_doubleAward,
    Quick_AddHero,
    Quick_DoubleAttack,
    DefenseTowerUpgrade,
    Compound_BoxProp0,
    Compound_BoxProp1,
    PowerReset,
    CreateSuperArmy,
    Skip_SkipLevel,
    Hint_WaitPush,
    // Not a place. It stands last so that its value is the number of places before it, 46 here; a
    // new place goes above it.
    count,
};

// A plain int, fit for array sizes such as that of the askers in Videos.cpp.
constexpr int SdkTypeCount = int(SdkType::count);

// How a place is called outside the game.
struct Placement
{
    SdkType type;
    // Has to differ from row to row, since GetTypeByName stops at the first match and a second row
    // of the same name would never be found.
    const char* adName;
    // Sent once the reward was granted; nothing for most.
    const char* rewardEvent = nullptr;

    // Only declared here, because the table it reads can't exist before Placement is complete. The
    // reference points into that table and stays valid for the whole run.
    static constexpr const Placement& Of(SdkType type);
    // Nothing for a name that no place has.
    static std::optional<SdkType> GetTypeByName(std::string_view adName);
};

// The order is that of SdkType, as Of uses the type as an index. A row without a third value keeps
// nullptr as its event, and then no event is sent after the reward.
inline constexpr Placement placements[] = {
    {SdkType::End_VideoCoin, "激励视频_结算 三倍奖励", "End_Coin_Triple"},
    {SdkType::Pause_VideoBuff, "激励视频_暴走加速", "Button_1_Stop_Super"},
    {SdkType::Compound_SuperStart, "激励视频_暴走开局", "GoToStart"},
    {SdkType::Relive_VideoRelive, "激励视频_战败复活", "Game_Video"},
    {SdkType::Game_VideoSuper, "激励视频_变强加速", "Button_1_Game_Super"},
    {SdkType::Compound_NoCoin, "激励视频_随机奖金", "Button_1_Intensify_Video3"},
    {SdkType::Compound_Upgrade, "激励视频_合成免费升级", "Button_1_Intensify_FreeUpdate_Video"},
    {SdkType::Compound_ShopFree, "激励视频_商店免费专区", "Button_1_Shop_Video"},
    {SdkType::Compound_ShopCardFree, "激励视频_免费获得卡牌", "Button_1_Shop_CardFree"},
    {SdkType::Compound_Salary, "激励视频_拆迁款", "Button_1_Salary_Video"},
    {SdkType::Compound_DoubleCoin, "激励视频_合成双倍收益", "Intensify_Video2"},
    {SdkType::Compound_AutoComposite, "激励视频_自动合成", "Intensify_Video1"},
    {SdkType::Compound_Express, "激励视频_拆快递", "Intensify_Triple"},
    {SdkType::Compound_OutLine, "激励视频_离线奖励", "Button_1_OfflineReward_Triple"},
    {SdkType::SignIn_Replace, "激励视频_每日签到", "Replacement"},
    {SdkType::video_attack, "激励视频_双倍攻击"},
    {SdkType::video_level, "激励视频_提升等级"},
    {SdkType::video_tili, "激励视频_体力", "Vit_Video"},
    {SdkType::video_Ticket, "激励视频_门票"},
    {SdkType::video_chouJiang, "激励视频_抽奖"},
    {SdkType::video_jieshuMenPiao, "激励视频_结束门票"},
    {SdkType::video_efybox, "激励视频_飞宝箱"},
    {SdkType::video_BuffQieBuff, "激励视频_界面切换buff"},
    {SdkType::video_buffSix, "激励视频_6个buff选择"},
    {SdkType::video_skillChange, "激励视频_立即寻觅"},
    {SdkType::video_buffDouble, "激励视频_双倍buff"},
    {SdkType::video_buffNormalMove, "激励视频_再选一个buff"},
    {SdkType::video_SaoDan, "激励视频_扫荡"},
    {SdkType::video_saoDangShuangbei, "激励视频_扫荡双倍"},
    {SdkType::video_bianQiang1, "激励视频_人物提升1"},
    {SdkType::video_bianQiang2, "激励视频_人物提升2"},
    {SdkType::video_bianQiang3, "激励视频_人物提升3"},
    {SdkType::video_bianQiang4, "激励视频_人物提升4"},
    {SdkType::video_shopfreeitem0, "激励视频_商店免费0"},
    {SdkType::video_shopfreeitem1, "激励视频_商店免费1"},
    {SdkType::video_shopfreeitem2, "激励视频_商店免费2"},
    {SdkType::video_doubleAward, "激励视频_任务双倍"},
    {SdkType::Quick_AddHero, "激励视频_添加人头数"},
    {SdkType::Quick_DoubleAttack, "激励视频_快速双倍攻击"},
    {SdkType::DefenseTowerUpgrade, "激励视频_防御塔升级"},
    {SdkType::Compound_BoxProp0, "激励视频_普通宝箱"},
    {SdkType::Compound_BoxProp1, "激励视频_高级宝箱"},
    {SdkType::PowerReset, "激励视频_战力匹配", "CombatMatch"},
    {SdkType::CreateSuperArmy, "激励视频_创建超级兵", "CreateSuperSoldier"},
    {SdkType::Skip_SkipLevel, "激励视频_跳过关卡", "Skip_SkipLevel"},
    {SdkType::Hint_WaitPush, "激励视频_轻松一刻", "Hint_WaitPush"},
};

// Stops the build when enum and table part ways, which would otherwise pay out under another
// place's name and event.
static_assert(
    [] {
        // Runs over the rows that exist, not over the enum, so a table that is too short is not
        // read past its end. If rows 3 and 4 were swapped, it would fail at i = 3.
        for (int i = 0; i < int(std::size(placements)); ++i)
            if (placements[i].type != SdkType(i))
                return false;
        // Catches a row missing at the end: 45 rows in the right order pass the loop but are not
        // 46.
        return std::size(placements) == SdkTypeCount;
    }(),
    "Each SdkType needs its row in `placements`, in the same order");

constexpr const Placement& Placement::Of(SdkType type)
{
    // Takes a real place only: `count` has no row, and the index is not checked.
    return placements[int(type)];
}

inline std::optional<SdkType> Placement::GetTypeByName(std::string_view adName)
{
    // Compares the text, not the pointers, and the whole of it: "激励视频_体力" gives video_tili, but a
    // mere part of that name gives nothing.
    const auto found = std::ranges::find(placements, adName, &Placement::adName);
    return found == std::end(placements) ? std::nullopt : std::optional(found->type);
}
