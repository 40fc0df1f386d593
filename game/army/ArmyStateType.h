#pragma once

// What an army was told to do.
enum class ArmyStateType
{
    eAttack,
    // Hold the formation.
    eGuard,
    // Everybody but bombers stays as he is. No button gives this order.
    eBack,
};
