/*
 * Collects named groups of JSON values in memory and writes each one out when it is ended, to the
 * settings or to a file. Values go to the name that was begun last; with no open group of that
 * name they are dropped. Reading goes through Parse, which answers bad text with a discarded value
 * instead of an exception.
 */
#include "game/app/saving/StorageExtension.h"

namespace {

struct NormalSavePacket
{
    StorageExtension::StorageType mSaveType;
    StorageExtension::Bytes bytes;
    Json mJson = Json::object();
};

std::map<std::string, NormalSavePacket> openGroups;
std::string mCurSaveJsonName;

} // namespace

void StorageExtension::BeginSaveJson(const std::string& name, StorageType type, Bytes bytes)
{
    mCurSaveJsonName = name;
    openGroups.try_emplace(name, NormalSavePacket{type, bytes});
}

void StorageExtension::SetJsonData(const std::string& keyName, Json value)
{
    const auto group = openGroups.find(mCurSaveJsonName);
    if (group != openGroups.end())
        group->second.mJson[keyName] = std::move(value);
}

void StorageExtension::EndSaveJson(const std::string& name)
{
    // Taken out before it is saved, so that NormalSaveUpdate's loop comes to an end. The name may
    // be the map's own key, which the extracted node keeps alive.
    const auto group = openGroups.extract(name);
    if (!group)
        return log::error("StorageExtension error: EndSaveJson : " + name);

    const NormalSavePacket& packet = group.mapped();
    if (packet.mSaveType == StorageType::PellorIO)
        PellorSave(group.key(), packet.mJson.dump(), "txt", packet.bytes);
    else
        Settings::get().set(group.key(), packet.mJson.dump());
}

void StorageExtension::NormalSaveUpdate()
{
    while (!openGroups.empty())
        EndSaveJson(openGroups.begin()->first);
}

std::optional<Json> StorageExtension::Load(const std::string& name)
{
    Json group = Parse(Settings::get().getText(name));
    if (!group.is_object())
        return std::nullopt;
    return group;
}

Json StorageExtension::Parse(const std::string& text)
{
    constexpr int deepest = 16;
    bool isTooDeep = false;
    // Dropping only the deep part would leave an object that looks whole, so the flag rejects the
    // entire text.
    const auto keep = [&isTooDeep](int depth, Json::parse_event_t, Json&) {
        isTooDeep = isTooDeep || depth > deepest;
        return depth <= deepest;
    };
    Json json = Json::parse(text, keep, false);
    return isTooDeep ? Json(Json::value_t::discarded) : json;
}

void StorageExtension::ClearSettingsData()
{
    Settings::get().clear();
}
