/*
 * Loads tables by name and picks lists out of their JSON; failures are logged and yield something
 * empty instead of an exception.
 */
#include "game/data/ConfigTable.h"

#include "engine/assets/Bundle.h"

std::string ConfigText(const std::string& name)
{
    const auto asset = AssetSource::get().file("multi/config", name);
    if (!asset)
        log::error("The game has no table " + name);
    return asset ? asset->text : "";
}

Json ConfigList(const std::string& table, const std::string& list)
{
    // With exceptions off, broken or absent text gives a discarded value, which is no object and
    // so ends in the error below.
    const Json json = Json::parse(ConfigText(table), nullptr, false);
    if (json.is_object() && json.contains(list))
        return json.at(list);
    log::error("The table " + table + " has no " + list);
    return Json::array();
}
