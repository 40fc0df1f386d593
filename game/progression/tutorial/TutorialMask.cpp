/*
 * Switches a full-screen image that catches touches, either unseen or fading to grey; a running
 * fade is cancelled before each change.
 */
#include "game/progression/tutorial/TutorialMask.h"

#include "engine/gui/Image.h"
#include "engine/scene/Object.h"

static constexpr Colour unseen{0, 0, 0, 0};
static constexpr Colour grey{50 / 255.0f, 50 / 255.0f, 50 / 255.0f, 50 / 255.0f};

void TutorialMask::mMaskAnim(float seconds)
{
    // Turns the mask on and clear, so that the fade starts from nothing.
    CatchTaps();
    Image& image = object.get<Image>("");
    fade = tween::value(image, 0, 1, seconds, [&image](float part) { image.setColour(grey * part); });
}

void TutorialMask::CatchTaps()
{
    fade.cancel();
    object.get<Image>("").setColour(unseen);
    object.setActive(true);
}

void TutorialMask::Hide()
{
    fade.cancel();
    object.setActive(false);
}
