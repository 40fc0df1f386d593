#pragma once

#include <filesystem>
#include <map>
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include <nlohmann/json.hpp>

#include "tools/pack/Parameters.h"
#include "tools/pack/Texts.h"
#include "tools/pack/XmlFile.h"
#include "tools/pack/pictures/Picture.h"
#include "tools/pack/templates/Vocabulary.h"

// A template to be: a file of its own, or a part with the values of one row.
struct Blueprint
{
    std::string name;
    std::shared_ptr<const XmlFile> file;
    std::string part;
    Attributes parameters;
};

// A file that needs no other: a text, a sound, a piece of music.
struct Plain
{
    std::string name;
    Source source;
    // What a table has to look like, if that is written beside it.
    std::optional<Source> schema = {};
};

struct BundlePlan
{
    std::vector<Blueprint> templates;
    std::vector<Picture> pictures;
    std::vector<Plain> texts;
    std::vector<Plain> sounds;
    std::vector<Plain> music;
};

// Everything below the content folder, read and sorted into bundles.
class Content
{
public:
    explicit Content(const std::filesystem::path& folder);

    // By key path, such as "multi/gui_gamepanel".
    const std::map<std::string, BundlePlan>& bundles() const { return plans; }
    const Texts& texts() const { return allTexts; }
    const nlohmann::json& palette() const { return colours; }
    const Vocabulary& vocabulary() const { return words; }
    // Throws when there is no such part.
    const XmlFile& part(const std::string& name) const;
    // The bundle that a sprite or sound is in; nothing when there is none of that name.
    std::string bundleOfSprite(const std::string& name) const;
    std::string bundleOfSound(const std::string& name) const;

private:
    Source read(const std::filesystem::path& file) const;
    void readParts();
    void readTexts();
    void readBundles(const std::string& top);
    void demandTable(const std::filesystem::path& schema) const;
    void readAsset(const std::string& bundle, const std::filesystem::path& file);
    void readRows(const std::string& bundle, const std::filesystem::path& file);
    void addPicture(const std::string& bundle, const std::string& name, const XmlFile& drawing,
                    const Attributes& parameters);

    std::filesystem::path folder;
    nlohmann::json colours;
    Vocabulary words;
    Texts allTexts;
    std::map<std::string, std::unique_ptr<XmlFile>> parts;
    std::map<std::string, BundlePlan> plans;
    std::map<std::string, std::string> sprites;
    std::map<std::string, std::string> sounds;
};
