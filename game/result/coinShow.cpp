/*
 * Sends coins flying to a sum on the page and lets the sum swell briefly in the flight's callback.
 */
#include "game/result/coinShow.h"

#include "game/app/core/GameAudio.h"
#include "game/ui/flights/GUI_Coins.h"

static constexpr float bumpScale = 1.12f;
static constexpr float bumpSeconds = 0.12f;

void flyCoins(int64_t coins, vec3 from, Object& sum)
{
    const FlyCourse course = FlyCourse::Wide(from, sum.worldPosition());
    // The handle lets the callback notice when the sum is gone.
    GUI_Coins::Open().StartFlyCoins(std::to_string(coins), course, {}, [target = Handle<Object>(&sum)] {
        if (!target)
            return;
        target->setScale(bumpScale);
        tween::scale(*target, 1, bumpSeconds);
    });
    GameAudio::PlayAudio("soure_daliangjinbi");
}
