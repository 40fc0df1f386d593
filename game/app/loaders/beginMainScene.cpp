#include "game/app/loaders/beginMainScene.h"

#include "engine/scene/SceneLoad.h"
#include "game/app/host/SDKManager.h"
#include "game/app/host/TimeHosts.h"
#include "game/app/panels/ABManagerDepend.h"

void beginMainScene()
{
    // The main scene begins with the day's allowances and the host's values, which need the time.
    TimeHosts::Instance().GetBeijingTime();
    SDKManager::SNTIME();

    // One bundle a tick, so that the bar keeps moving.
    ABManagerDepend& bundles = ABManagerDepend::Instance();
    std::vector<SceneLoad::Part> parts;
    for (const std::string& keyPath : bundles.Needs("single/scene/main"))
        parts.push_back([&bundles, keyPath] { bundles.LoadAssetBundleWithKeyPath(keyPath); });
    SceneLoad::get().begin(std::move(parts),
                           [&bundles] { return bundles.GetResource<Template>("single/scene/main", "main"); });
}

void activateMainScene()
{
    if (!TimeHosts::Instance().IsFirstAnswerDue())
        SceneLoad::get().activate();
}
