/*
 * Gathers values into named JSON objects in memory and writes each to the settings as one string
 * when its group ends. The group begun last receives the values, so a value set before any begin,
 * or after that group has ended, is dropped silently.
 */
#include "game/app/core/StorageExtension.h"

static std::map<std::string, Json> openGroups;
static std::string mCurSaveJsonName;

void StorageExtension::BeginSaveJson(const std::string& name)
{
    mCurSaveJsonName = name;
    // A group that is still open keeps its values when it is begun again.
    openGroups.try_emplace(name, Json::object());
}

void StorageExtension::SetJsonData(const std::string& keyName, Json value)
{
    const auto group = openGroups.find(mCurSaveJsonName);
    if (group != openGroups.end())
        group->second[keyName] = std::move(value);
}

void StorageExtension::EndSaveJson(const std::string& name)
{
    const auto group = openGroups.find(name);
    if (group == openGroups.end()) {
        log::error("StorageExtension error: EndSaveJson : " + name);
        return;
    }
    Settings::get().set(name, group->second.dump());
    openGroups.erase(group);
}

std::optional<Json> StorageExtension::Load(const std::string& name)
{
    // Unreadable text gives a discarded value instead of an exception; it is no object, so the
    // check below covers it too.
    Json group = Json::parse(Settings::get().getText(name), nullptr, false);
    if (!group.is_object())
        return std::nullopt;
    return group;
}

void StorageExtension::ClearSettingsData()
{
    Settings::get().clear();
}
