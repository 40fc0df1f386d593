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
    enum class StorageType
    {
        SettingsStore = 1,
        // A file of its own, with a backup beside it.
        PellorIO,
    };
    enum class Bytes
    {
        Plain,
        // So that the file can't be read at a glance; no protection.
        Scrambled,
    };

    // A group that is open already keeps its type.
    static void BeginSaveJson(const std::string& name, StorageType type = StorageType::SettingsStore,
                              Bytes bytes = Bytes::Plain);
    // Belongs to the group that was begun last.
    static void SetJsonData(const std::string& keyName, Json value);
    static void EndSaveJson(const std::string& name);
    // Ends every open group.
    static void NormalSaveUpdate();

    // Nothing when the group was never stored or can't be read.
    static std::optional<Json> Load(const std::string& name);
    // For every text that comes from the store or from outside. One that is no JSON, or is nested so deeply
    // that a copy of it would overflow the stack, gives a discarded value.
    static Json Parse(const std::string& text);

    static void ClearSettingsData();

    // --- files
    // Their folder; the player's own until then.
    static void Init(const std::string& DataRootPath);
    // Throws when that fails, and leaves the last file as it was.
    static void PellorSave(const std::string& name, std::string data, const std::string& suffixName,
                           Bytes bytes);
    // From the backup when the file is missing, empty or broken.
    static std::optional<Json> Load(const std::string& name, const std::string& suffixName, Bytes bytes);
    // Twice gives the text back.
    static std::string Encrypt(std::string text);
};
