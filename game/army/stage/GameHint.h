/*
 * Lists the banners of the battle screen and keeps their texts, sounds and shapes in one constant
 * table. Banner::Of uses the hint's number as the index into it, so enum and table must have the
 * same order. Two checks at compile time guard that order and the uniqueness of names, so a
 * mistake stops the build.
 */
#pragma once

#include <cstddef>
#include <iterator>
#include <string_view>

// The banners of the battle screen. Each has a row in `banners`.
enum class GameHint
{
    eBoss,
    eLeader,
    eSneakAttack,
    eCallHelp,
    eModeTypeEnd,
    eAttackTips,
    eAttackBackTips,
    eAttackTowerTips,
    eNomalPlayIntrod,
    eBossPlayIntrod,
    eGeneralPlayIntrod,
    eDenfenPlayIntrod,
    eRaidPlayIntrod,
    eBossBaoZou,
    eSuperSolider,
    // Not a banner but their number, so it must stay last and must not be passed to Of.
    count,
};

// All that makes a banner. The packer finds out whether its text and its sound exist.
struct Banner
{
    GameHint hint;
    // The object below "Hint".
    const char* name;
    // The template that it is made from. Those of one shape share their place.
    std::string_view shape;
    const char* text;
    const char* sound = nullptr;
    // Stored once the player has seen it.
    const char* seenKey = nullptr;

    static constexpr std::string_view ribbon = "Ribbon";
    static constexpr std::string_view band = "Band";

    // Only declared here, because its body needs the table, which in turn needs the finished
    // struct.
    static constexpr const Banner& Of(GameHint hint);
};

inline constexpr Banner banners[] = {
    {GameHint::eBoss, "Boss", Banner::band, "boss-attacks", "soure_bosslaixi"},
    {GameHint::eLeader, "Leader", Banner::band, "leader"},
    {GameHint::eSneakAttack, "SneakAttack", Banner::band, "sneak-attack", "soure_xiaoxintouxi"},
    {GameHint::eCallHelp, "CallHelp", Banner::band, "enemy-help"},
    {GameHint::eModeTypeEnd, "ModeTypeEnd", Banner::ribbon, "last-wave"},
    {GameHint::eAttackTips, "AttackTips", Banner::ribbon, "fall-back"},
    {GameHint::eAttackBackTips, "AttackBackTips", Banner::band, "attack-behind", "soure_xiaoxintouxi"},
    {GameHint::eAttackTowerTips, "AttackTowerTips", Banner::band, "tower-raid", "soure_xiaoxintouxi"},
    {GameHint::eNomalPlayIntrod, "NomalPlayTips", Banner::ribbon, "intro-normal", nullptr, "eNomalLevel"},
    {GameHint::eBossPlayIntrod, "BossPlayTips", Banner::ribbon, "intro-boss", nullptr, "eBossLevel"},
    {GameHint::eGeneralPlayIntrod, "GeneralPlayTips", Banner::ribbon, "intro-waves", nullptr, "eAwaveLevel"},
    {GameHint::eDenfenPlayIntrod, "DenfenPlayTips", Banner::ribbon, "intro-defence", nullptr, "eDefemdLevel"},
    {GameHint::eRaidPlayIntrod, "RaidPlayTips", Banner::ribbon, "intro-raid"},
    {GameHint::eBossBaoZou, "Boss1", Banner::band, "boss-rages", "soure_bosslaixi"},
    {GameHint::eSuperSolider, "SuperSolider", Banner::ribbon, "super-soldier", "logo_chuxian"},
};

constexpr const Banner& Banner::Of(GameHint hint)
{
    return banners[size_t(hint)];
}

static_assert(
    [] {
        // Compared as string_view, since comparing the bare pointers would not compare the text. A
        // row is not held against itself.
        for (const Banner& one : banners)
            for (const Banner& other : banners)
                if (&one != &other && std::string_view(one.name) == other.name)
                    return false;
        return true;
    }(),
    "Each banner needs a name of its own");

static_assert(
    [] {
        // Row 0 must be eBoss, row 1 eLeader and so on. The size is compared as well, because a
        // row missing at the end would pass the loop.
        for (size_t i = 0; i < std::size(banners); ++i)
            if (banners[i].hint != GameHint(i))
                return false;
        return std::size(banners) == size_t(GameHint::count);
    }(),
    "Each GameHint needs its row in `banners`, in the same order");
