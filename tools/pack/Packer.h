#pragma once

#include <filesystem>
#include <map>
#include <set>
#include <string>

#include "tools/pack/BundleFile.h"
#include "tools/pack/Cache.h"
#include "tools/pack/Content.h"
#include "tools/pack/sounds/Sound.h"
#include "tools/pack/world/WorldCheck.h"

// Turns the content into bundle files and a manifest.
class Packer
{
public:
    Packer(const Content& content, const std::filesystem::path& out);

    void run();

private:
    using Bundles = std::set<std::string>;

    std::string pack(const std::string& bundle, const BundlePlan& plan, Bundles& needed);
    void addSound(BundleFile& file, const Plain& plain, Sound (*make)(const Source&));
    std::string write(const std::string& bundle, const Blueprint& blueprint, Bundles& needed);
    // Notes the bundle that a template needs for a value, and says what is wrong if there is none.
    std::string lookUp(const std::string& bundle, const std::string& kind, const std::string& value,
                       Bundles& needed);
    std::string manifest(const std::map<std::string, Bundles>& needs) const;

    const Content& content;
    const std::filesystem::path out;
    Cache cache;
    WorldCheck world;
};
