#pragma once

// What a hint is about, and with that its look and its place.
enum class HintAnimType
{
    // Why a recruit button refused.
    eGameCreat,
    eNormal,
    // The banner with which a battle begins.
    eLevelStart,
    eNetWorkTips,
    eBoxCoinTips,
    // Why a battle can't start.
    eShowVit,
    // Shows nothing.
    eExitGame,
    eShowVip,
};
