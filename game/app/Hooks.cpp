/*
 * Holds the one shared set of hooks, made at first use.
 */
#include "game/app/Hooks.h"

Hooks& Hooks::get()
{
    static Hooks hooks;
    return hooks;
}
