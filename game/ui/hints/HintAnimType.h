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
    // What the player has just got, and what becomes of a gift code.
    eBoxCoinTips,
    // Why a battle can't start.
    eShowVit,
    // Shows nothing.
    eExitGame,
    // How the board works, and how often something free is left.
    eShowVip,
};
