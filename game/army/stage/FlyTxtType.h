#pragma once

// Numbers that rise from the battlefield.
enum class FlyTxtType
{
    eAddGold,
    eMinusHp,
    eAddHp,
    // A critical hit.
    eMinusHpTwice,
};
