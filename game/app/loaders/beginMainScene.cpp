#include "game/app/loaders/beginMainScene.h"

#include "engine/assets/SceneLoad.h"
#include "game/app/core/GameAudio.h"
#include "game/app/host/SDKManager.h"
#include "game/app/host/TimeHosts.h"
#include "game/app/panels/ABManagerDepend.h"

void beginMainScene()
{
    // The main scene begins with the day's allowances and the host's values, which need the time.
    TimeHosts::Instance().GetBeijingTime();
    SDKManager::SNTIME();

    ABManagerDepend& bundles = ABManagerDepend::Instance();
    std::vector<SceneLoad::Part> parts;
    const auto load = [&](const std::string& keyPath) {
        parts.push_back([&bundles, keyPath] { bundles.LoadAssetBundleWithKeyPath(keyPath); });
    };
    // A little in each tick, so that the bar keeps moving. Pictures and sounds come first: other threads decode
    // them meanwhile.
    load("multi/normalaltas");
    parts.push_back(GameAudio::ReadAhead);

    constexpr size_t checkedAtOnce = 20;
    const std::vector<std::string> names = bundles.Indispensable();
    for (size_t i = 0; i < names.size(); i += checkedAtOnce) {
        const auto first = names.begin() + long(i);
        const std::vector some(first, first + long(std::min(checkedAtOnce, names.size() - i)));
        parts.push_back([&bundles, some] { bundles.Check(some); });
    }
    load("multi/gui_compoundpanel");
    load("single/scene/main");
    SceneLoad::get().begin(std::move(parts),
                           [&bundles] { return bundles.GetResource<Template>("single/scene/main", "main"); });
}

void activateMainScene()
{
    if (!TimeHosts::Instance().IsFirstAnswerDue())
        SceneLoad::get().activate();
}
