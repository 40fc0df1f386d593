/*
 * Fills the settings from the JSON text of the build file, read anew on each call. A missing file
 * counts as an empty object, and a missing key leaves its default.
 */
#include "game/app/host/BuildSettings.h"

#include <nlohmann/json.hpp>

#include "engine/assets/Bundle.h"

BuildSettings BuildSettings::Read()
{
    const auto file = AssetSource::get().file("resources", "build");
    // Text that isn't JSON throws here, and a number where a text belongs throws below.
    const auto json = nlohmann::json::parse(file ? file->text : "{}");

    BuildSettings settings;
    settings.timePage = json.value("timePage", "");
    settings.timeHosts = json.value("timeHosts", settings.timeHosts);
    settings.analyticsKey = json.value("analyticsKey", "");
    settings.scramblerKey = json.value("scramblerKey", "");
    settings.channel = json.value("channel", "");
    settings.crashReportId = json.value("crashReportId", "");
    settings.privacyPage = json.value("privacyPage", "");
    settings.storePage = json.value("storePage", "");
    settings.groupNumber = json.value("groupNumber", "");
    settings.EndlessLevel = json.value("endlessLevel", 0);
    return settings;
}
