#pragma once

#include <algorithm>
#include <array>
#include <optional>
#include <string_view>
#include <utility>

// The buffs that the battle knows what to do with.
enum class Buff
{
    hunLuan,           // Confusion
    duoqi,             // Captured Flag
    suDuZhuFu,         // Blessing of Speed
    liLiangZhu,        // Blessing of Strength
    shiXue,            // Bloodlust
    shengMingZhuFu,    // Blessing of Life
    fuHuo,             // Second Life
    yuanJun,           // Reinforcements
    jingXiKuaidi,      // Surprise Parcel
    baoZhaoShengZhang, // Growth Spurt
    jiYinBianYi,       // Mutation
    jiangufangyu,      // Solid Fences
    jianguhexin,       // Solid Core
    shengmingyuquan,   // Spring of Life
    xuanyun,           // Stun
    huanman,           // Slow
    zuzhou,            // Curse
    kongjujianglin,    // Dread
    wishe,             // Deterrence
    jinsheng,          // Silence
    kuaiRenYibu,       // A Step Ahead
    yingyan,           // Eagle Eye
    xunjiezhigong,     // Swift Bow
    feiliejian,        // Split Arrow
    qianghuasheji,     // Power Shot
    jianrensheshou,    // Tough Archers
    xuesedaofeng,      // Crimson Blade
    fengkuang,         // Frenzy
    xunjiebufa,        // Light Feet
    tuBian,            // Sudden Change
    bati,              // Invincible
    yousiwusheng,      // No Mercy
    liqiang,           // Raised Spears
    qiangti,           // Strong Bodies
    daoqiangburu,      // Thick Skin
    zhimingyiji,       // Critical Blow
    kuxiu,             // Frugality
    jianyibudao,       // Steadfast
    baozhakaishi,      // First Spark
    chixubaozha,       // Slow Fuse
    dabaozha,          // Big Bang
    fuchou,            // Revenge
    zibao,             // Sacrifice
    dengbujile,        // Can't Wait
    zhengfuzhe,        // Conqueror
    baonv,             // Rage
    mofashengming,     // Magic Life
    zhisidaji,         // Deadly Strike
    shiFazhe,          // Spell Hunger
    jiaotu,            // Scorched Earth
    yongshishengming,  // Warriors' Health
    yongshigongji,     // Warriors' Attack
    gongjianshengming, // Archers' Health
    gongjiangongji,    // Archers' Attack
    fashishengming,    // Mages' Health
    fashigongji,       // Mages' Attack
    shuliancaiji,      // Skilled Mining
    naili,             // Stamina
    douguolai,         // All Hands
    wusi,              // Selfless
    kuangyeshengzhang, // Wild Growth
    chouli,            // Out of Reach
    lueji,             // Raid
    juxiang,           // Colossus
    mofahudun,         // Magic Shield
    count,
};

inline constexpr size_t buffSlots = size_t(Buff::count);

// The names that they have in the table.
inline constexpr std::pair<std::string_view, Buff> buffNames[] = {
    {"混乱", Buff::hunLuan},
    {"夺旗", Buff::duoqi},
    {"速度祝福", Buff::suDuZhuFu},
    {"力量祝福", Buff::liLiangZhu},
    {"嗜血", Buff::shiXue},
    {"生命祝福", Buff::shengMingZhuFu},
    {"复活", Buff::fuHuo},
    {"援军", Buff::yuanJun},
    {"惊喜快递", Buff::jingXiKuaidi},
    {"爆炸生长", Buff::baoZhaoShengZhang},
    {"基因变异", Buff::jiYinBianYi},
    {"坚固防御", Buff::jiangufangyu},
    {"坚固核心", Buff::jianguhexin},
    {"生命源泉", Buff::shengmingyuquan},
    {"眩晕", Buff::xuanyun},
    {"缓慢", Buff::huanman},
    {"诅咒", Buff::zuzhou},
    {"恐惧降临", Buff::kongjujianglin},
    {"威慑", Buff::wishe},
    {"噤声", Buff::jinsheng},
    {"快人一步", Buff::kuaiRenYibu},
    {"鹰眼", Buff::yingyan},
    {"迅捷之弓", Buff::xunjiezhigong},
    {"分裂箭", Buff::feiliejian},
    {"强化射击", Buff::qianghuasheji},
    {"坚韧射手", Buff::jianrensheshou},
    {"血色刀锋", Buff::xuesedaofeng},
    {"疯狂", Buff::fengkuang},
    {"迅捷步法", Buff::xunjiebufa},
    {"突变", Buff::tuBian},
    {"无敌", Buff::bati},
    {"有死无生", Buff::yousiwusheng},
    {"立枪", Buff::liqiang},
    {"强体", Buff::qiangti},
    {"刀枪不入", Buff::daoqiangburu},
    {"致命一击", Buff::zhimingyiji},
    {"苦修", Buff::kuxiu},
    {"坚毅不倒", Buff::jianyibudao},
    {"爆炸开始", Buff::baozhakaishi},
    {"持续爆炸", Buff::chixubaozha},
    {"大爆炸", Buff::dabaozha},
    {"复仇", Buff::fuchou},
    {"自爆", Buff::zibao},
    {"等不及了", Buff::dengbujile},
    {"征服者", Buff::zhengfuzhe},
    {"暴怒", Buff::baonv},
    {"魔法生命", Buff::mofashengming},
    {"致死打击", Buff::zhisidaji},
    {"嗜法者", Buff::shiFazhe},
    {"焦土", Buff::jiaotu},
    {"勇士生命", Buff::yongshishengming},
    {"勇士攻击", Buff::yongshigongji},
    {"弓箭生命", Buff::gongjianshengming},
    {"弓箭攻击", Buff::gongjiangongji},
    {"法师生命", Buff::fashishengming},
    {"法师攻击", Buff::fashigongji},
    {"熟练采集", Buff::shuliancaiji},
    {"耐力", Buff::naili},
    {"都过来", Buff::douguolai},
    {"无私", Buff::wusi},
    {"狂野生长", Buff::kuangyeshengzhang},
    {"抽离", Buff::chouli},
    {"掠击", Buff::lueji},
    {"巨像", Buff::juxiang},
    {"魔法护盾", Buff::mofahudun},
};
static_assert(
    [] {
        std::array<int, buffSlots> names{};
        for (const auto& [name, buff] : buffNames)
            ++names[size_t(buff)];
        return std::ranges::all_of(names, [](int count) { return count == 1; });
    }(),
    "Each Buff needs one name in `buffNames`");

// Nothing for a name that no Buff has.
inline std::optional<Buff> slotOf(std::string_view BuffName)
{
    const auto found = std::ranges::find(buffNames, BuffName, &std::pair<std::string_view, Buff>::first);
    return found == std::end(buffNames) ? std::nullopt : std::optional(found->second);
}
