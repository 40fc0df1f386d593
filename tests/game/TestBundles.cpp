/*
 * Writes small real bundles to disk for a test and deletes them with the object: one for each key
 * path, plus the manifest of their needs and the English texts.
 */
#include "tests/game/TestBundles.h"

#include <filesystem>

#include "tools/pack/BundleFile.h"
#include "tools/pack/Files.h"

namespace fs = std::filesystem;

static void write(const fs::path& file, const std::string& name, const char* type, const std::string& text)
{
    BundleFile bundle;
    bundle.add({{"name", name}, {"type", type}}, text);
    writeFile(file, bundle.bytes());
}

// The process id keeps parallel runs apart, and the trailing slash lets file names simply be
// appended.
TestBundles::TestBundles(const std::map<std::string, Needs>& bundles)
    : folder(fs::temp_directory_path() / ("bundles-" + std::to_string(getpid())) / "")
{
    nlohmann::json manifest = nlohmann::json::object();
    for (const auto& [keyPath, needs] : bundles) {
        write(folder + keyPath, needs.name, "template", needs.xml);
        manifest[keyPath] = needs.bundles;
    }
    write(folder + "BundleManifest", "AssetBundleManifest", "text", manifest.dump());
    // The doubled backslash writes a backslash and an n, so that entry stays on one line.
    write(folder + "resources", "language/English", "text", "yes=OK\nlevel=Level {0} of {1}\nlines=a\\nb\n");
}

TestBundles::~TestBundles()
{
    fs::remove_all(folder);
}
