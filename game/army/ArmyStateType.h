#pragma once

// What an army was told to do.
enum class ArmyStateType
{
    eAttack,
    // Hold the formation.
    eGuard,
};
