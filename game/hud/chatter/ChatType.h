#pragma once

// What the army has a conversation about.
enum class ChatType
{
    eNull,
    eAttack,
    eDef,
    eRunAway,
};
