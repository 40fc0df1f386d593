/*
 * Keeps each group in a file with a backup beside it: "coin" and "txt" give coin.txt and
 * coinBack.txt. Saving writes the backup and copies it over the main file; loading tries the main
 * file, then the backup, and restores the former from the latter. The folder is worked out anew
 * for each path, so Init has to come before the first save or load that should use its folder.
 */
#include <filesystem>
#include <fstream>

#include "engine/platform/System.h"
#include "game/app/host/BuildSettings.h"
#include "game/app/saving/StorageExtension.h"

namespace fs = std::filesystem;

static std::string mPellorPrePath;

static fs::path folder()
{
    return mPellorPrePath.empty() ? System::playerFolder("tinkermarch") : mPellorPrePath;
}

static fs::path mainFile(const std::string& name, const std::string& suffixName)
{
    return folder() / (name + "." + suffixName);
}

static fs::path backupFile(const std::string& name, const std::string& suffixName)
{
    return mainFile(name + "Back", suffixName);
}

void StorageExtension::Init(const std::string& DataRootPath)
{
    mPellorPrePath = DataRootPath;
}

// The backup comes first, so that one of the two is always whole.
void StorageExtension::PellorSave(const std::string& name, std::string data, const std::string& suffixName,
                                  Bytes bytes)
{
    fs::create_directories(folder());
    const fs::path backup = backupFile(name, suffixName);
    std::ofstream stream(backup, std::ios::binary);
    stream << (bytes == Bytes::Scrambled ? Encrypt(std::move(data)) : data);
    stream.close();
    // Closing flushes what is still buffered, so a full disk shows up here at the latest, before
    // the main file is touched.
    if (!stream)
        throw std::runtime_error(backup.string() + " can't be written");

    const fs::path file = mainFile(name, suffixName);
    fs::copy_file(backup, file, fs::copy_options::overwrite_existing);
    log::info("PellorSave:" + file.string());
}

std::optional<Json> StorageExtension::Load(const std::string& name, const std::string& suffixName,
                                           Bytes bytes)
{
    const auto read = [&](const fs::path& file, const std::string& complaint) -> std::optional<Json> {
        std::ifstream stream(file, std::ios::binary);
        // A file that can't be opened goes unreported; only one that opens but holds no object is
        // logged.
        if (!stream)
            return std::nullopt;
        const std::string text{std::istreambuf_iterator<char>(stream), {}};
        Json group = Parse(bytes == Bytes::Scrambled ? Encrypt(text) : text);
        if (group.is_object())
            return group;
        log::error("StorageExtension error: " + complaint + name);
        return std::nullopt;
    };

    const fs::path file = mainFile(name, suffixName), backup = backupFile(name, suffixName);
    if (auto group = read(file, "Load dont have data: "))
        return group;
    auto group = read(backup, "Load back dont have data: ");
    // The group is loaded by now, so a failed copy is ignored; the next load falls back to the
    // backup again.
    if (std::error_code ignored; group)
        fs::copy_file(backup, file, fs::copy_options::overwrite_existing, ignored);
    return group;
}

std::string StorageExtension::Encrypt(std::string text)
{
    const std::string key = BuildSettings::Read().scramblerKey;
    // With an empty key the modulo below would divide by zero.
    if (key.empty())
        throw std::runtime_error("This build has no scramblerKey");
    // The key repeats along the text: with three characters, bytes 0, 3 and 6 meet key[0].
    for (size_t i = 0; i < text.size(); ++i)
        text[i] ^= key[i % key.size()];
    return text;
}
