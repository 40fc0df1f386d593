#pragma once

#include <optional>
#include <string_view>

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
};

inline constexpr size_t buffSlots = size_t(Buff::mofahudun) + 1;

// By the name that it has in the table.
std::optional<Buff> slotOf(std::string_view BuffName);
