/*
 * Begins to load the main scene and lets a bar glide after the real progress; once the bar is
 * full, the scene is activated. The loading has to begin in start, as each update asks for its
 * progress.
 */
#include "game/app/dormant/AsyncLoadScene.h"

#include "engine/assets/SceneLoad.h"
#include "engine/gui/Image.h"
#include "engine/gui/text/Text.h"
#include "game/app/host/BuildSettings.h"
#include "game/app/host/HostApi.h"
#include "game/app/loaders/beginMainScene.h"

// Of what the bar is behind, each second.
static constexpr float loadingSpeed = 1.5f;
// The glide covers only a part of the gap each time, so without this last jump the bar might never
// be exactly 1, which the activation waits for.
static constexpr float nearEnough = 0.01f;
// A scene that is read and waits has come that far.
static constexpr float allRead = 0.9f;

void AsyncLoadScene::start()
{
    log::guarded("crash reports",
                 [] { HostApi::get().startCrashReports(BuildSettings::Read().crashReportId); });
    beginMainScene();
}

void AsyncLoadScene::update(float SecTime)
{
    const float progress = SceneLoad::get().progress();
    const float targetValue = progress >= allRead ? 1 : progress;
    // A tick of 0.1 s closes 15 % of the gap. The limit of 1 keeps a long tick from shooting past
    // the target.
    fill = glm::mix(fill, targetValue, std::min(SecTime * loadingSpeed, 1.0f));
    if (std::abs(targetValue - fill) < nearEnough)
        fill = targetValue;

    object().get<Image>("BG/Progress/value").setFill(fill);
    object().get<Text>("BG/Progress/Text").setText(std::to_string(int(fill * 100)) + "%");
    if (fill == 1)
        activateMainScene();
}
