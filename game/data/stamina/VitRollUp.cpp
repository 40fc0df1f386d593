/*
 * Runs a coroutine that raises the label's number by one randomly chosen step every tenth of a
 * second, and cuts the last step so that it ends exactly on the target.
 */
#include "game/data/stamina/VitRollUp.h"

#include "game/app/core/Utils.h"
#include "game/data/stamina/VitManager.h"

namespace {

Routine rollUp(Handle<Text> label, int shown, int value, int step)
{
    do {
        shown = std::min(shown + step, value);
        label->setText(std::to_string(shown) + "/" + std::to_string(VitManager::MaxVit));
        // The label can go away during the wait, so its handle is tested again before the next
        // round.
        co_await seconds(0.1f);
    } while (label && shown < value);
}

} // namespace

void RollUpVit(Text& label, int start, int value)
{
    Utils::Instance()->run(rollUp(&label, start, value, Random::decoration().range(4, 6)));
}
