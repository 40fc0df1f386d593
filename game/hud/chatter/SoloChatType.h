#pragma once

// What makes one fighter say a line.
enum class SoloChatType
{
    SoloAttack,
    SoloDef,
    SoloIdle,
    RunAway,
    Win,
    Click,
};
