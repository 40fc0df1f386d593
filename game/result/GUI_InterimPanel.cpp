/*
 * Fades a black picture in, lets the scenery change behind it and fades it out again, with the
 * caller's three steps run on the way. Cover opens the panel and hands the steps to
 * StartInterimAnim, which chains two calls of Fade with a short wait in full black between them.
 * From the start to StartType that is 0.2 + 0.1 + 0.2, about half a second.
 */
#include "game/result/GUI_InterimPanel.h"

#include "engine/gui/Image.h"
#include "game/app/core/CoroutineHelper.h"
#include "game/app/panels/ABUIManagerDepend.h"

static const char* const ownName = "GUI_InterimPanel";

static constexpr float fadeSeconds = 0.2f;
static constexpr float blackSeconds = 0.1f;

void GUI_InterimPanel::Cover(Steps steps)
{
    ABUIManagerDepend& panels = ABUIManagerDepend::Instance();
    if (auto* const cover = panels.OpenUI<GUI_InterimPanel>(ownName, true))
        cover->StartInterimAnim(std::move(steps));
}

void GUI_InterimPanel::Init()
{
    img_interim = &resource->get<Image>("Img_interim");
}

void GUI_InterimPanel::StartInterimAnim(Steps steps)
{
    Object& cover = img_interim->object();
    // The picture's active flag doubles as the mark of a change under way: set below, cleared only
    // after the fade out.
    if (cover.isActiveSelf())
        return;
    resource->toFront();
    cover.setActive(true);
    // Fade starts from the current alpha, so without this the cover could begin at whatever was
    // left.
    img_interim->setColour({0, 0, 0, 0});

    const auto uncover = [this, &cover, StartType = std::move(steps.StartType)] {
        Fade(0).then([&cover, StartType] {
            cover.setActive(false);
            StartType();
        });
    };
    Fade(1).then([this, steps = std::move(steps), uncover] {
        CoroutineHelper::DelayRunByTime(
            blackSeconds,
            [ChangeScene = steps.ChangeScene, uncover] {
                // First, so that the cover goes whatever else fails.
                uncover();
                ChangeScene();
            },
            this);
        steps.Covered();
    });
}

// Also while the game stands still for a video.
Tween& GUI_InterimPanel::Fade(float alpha)
{
    Image& image = *img_interim;
    return tween::value(image, image.colour().a, alpha, fadeSeconds,
                        [&image](float a) {
                            image.setColour({0, 0, 0, a});
                        })
        .realTime();
}
