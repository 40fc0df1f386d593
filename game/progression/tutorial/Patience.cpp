/*
 * Keeps a countdown of quiet time that decides how insistent a hint is.
 */
#include "game/progression/tutorial/Patience.h"

#include "engine/gui/touch/Sight.h"
#include "engine/platform/Input.h"

static constexpr float quietSeconds = 6;

void Patience::Run(float SecTime, const Object& lesson)
{
    quietFor = std::max(quietFor - SecTime, 0.0f);
    if (!Input::get().wasPressed())
        return;
    const Object* const touched = sight::touched(Input::get().pointer());
    // Only a direct child of the lesson ends the quiet time; a press on nothing starts it anew.
    quietFor = touched && touched->parent() == &lesson ? 0 : quietSeconds;
}

Spotlight::Look Patience::Look() const
{
    return quietFor > 0 ? Spotlight::Look::Pointing : Spotlight::Look::Teaching;
}
