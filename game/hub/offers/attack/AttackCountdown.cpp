/*
 * Switches a button between its running clock and its resting label, and touches the widgets only
 * when the number differs from the last one.
 */
#include "game/hub/offers/attack/AttackCountdown.h"

#include "engine/gui/text/Text.h"
#include "game/app/core/Global.h"

void AttackCountdown::Show(int seconds)
{
    if (std::exchange(shown, seconds) == seconds)
        return;
    const bool runs = seconds > 0;
    faces.clock.get<Text>("Text").setText(Global::FormatIntToStringDate(seconds));
    faces.clock.setActive(runs);
    for (Object* part : faces.running)
        part->setActive(runs);
    if (faces.label)
        faces.label->setActive(!runs);
}
