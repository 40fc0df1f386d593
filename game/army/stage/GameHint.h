#pragma once

// The banners of the battle screen.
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
};
