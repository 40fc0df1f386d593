/*
 * One set of hooks for all, made on first use.
 */
#include "game/merge/BoardHooks.h"

BoardHooks& BoardHooks::get()
{
    static BoardHooks hooks;
    return hooks;
}
