#include "tests/game/TestBundles.h"

#include <filesystem>
#include <fstream>

#include <nlohmann/json.hpp>

namespace fs = std::filesystem;

static void write(const fs::path& file, const std::string& name, const char* type, const std::string& text)
{
    const nlohmann::json entry = {{"name", name}, {"type", type}, {"at", 0}, {"size", text.size()}};
    const std::string index = nlohmann::json::array({entry}).dump();
    const auto size = uint32_t(index.size());

    fs::create_directories(file.parent_path());
    std::ofstream stream(file, std::ios::binary);
    stream << "TMB1";
    stream.write(reinterpret_cast<const char*>(&size), sizeof size);
    stream << index << text;
}

TestBundles::TestBundles(const std::map<std::string, Needs>& bundles)
    : folder(fs::temp_directory_path() / ("bundles-" + std::to_string(getpid())) / "")
{
    nlohmann::json manifest = nlohmann::json::object();
    for (const auto& [keyPath, needs] : bundles) {
        write(folder + keyPath, needs.name, "template", needs.xml);
        manifest[keyPath] = needs.bundles;
    }
    write(folder + "BundleManifest", "AssetBundleManifest", "text", manifest.dump());
    write(folder + "resources", "language/English", "text", "yes=OK\nlevel=Level {0} of {1}\nlines=a\\nb\n");
}

TestBundles::~TestBundles()
{
    fs::remove_all(folder);
}
