#pragma once

#include <optional>
#include <string>

#include <nlohmann/json.hpp>

using Json = nlohmann::ordered_json;

// Groups of values that are stored together, as one JSON object under one key of the settings:
//
//     StorageExtension::BeginSaveJson("coinData");
//     StorageExtension::SetJsonData("coins", mCoinCount);
//     StorageExtension::EndSaveJson("coinData");
class StorageExtension
{
public:
    static void BeginSaveJson(const std::string& name);
    // Belongs to the group that was begun last.
    static void SetJsonData(const std::string& keyName, Json value);
    static void EndSaveJson(const std::string& name);

    // Nothing when the group was never stored or can't be read.
    static std::optional<Json> Load(const std::string& name);

    static void ClearSettingsData();
};
