/*
 * Logs a call to an empty hook once areHooksFilled is set.
 */
#include "game/app/Hook.h"

void reportUnfilledHook(const char* signature)
{
    if (areHooksFilled)
        log::error("Nobody has filled " + std::string(signature));
}
