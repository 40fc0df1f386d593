#pragma once

// Numbers that rise from the battlefield.
enum class FlyTxtType
{
    eAddGold,
    eMinusHp,
    // A critical hit.
    eMinusHpTwice,
};
