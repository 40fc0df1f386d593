/*
 * Reads the content folder once, in the constructor, and sorts what it finds into one plan for
 * each bundle. Parts come first, because rows are filled into parts as soon as their file is read.
 * Below the bundle folders the ending decides: rows become templates or pictures, a schema is only
 * checked for its table, and the rest goes to readAsset. Two maps remember which bundle owns each
 * sprite and each sound, so no two pictures and no two sounds may share a name, even in different
 * bundles.
 */
#include "tools/pack/Content.h"

#include <algorithm>

#include "tools/pack/Files.h"
#include "tools/pack/JsonFile.h"
#include "tools/pack/Rows.h"
#include "tools/pack/pictures/DrawingWriter.h"

namespace fs = std::filesystem;

namespace {

const std::string schemaEnding = ".schema.json";
const std::string rowsEnding = ".rows.json";

// Files in an order that doesn't hang on the disk.
std::vector<fs::path> filesBelow(const fs::path& folder)
{
    std::vector<fs::path> files;
    if (fs::exists(folder))
        for (const auto& entry : fs::recursive_directory_iterator(folder))
            if (entry.is_regular_file() && entry.path().filename().string()[0] != '.')
                files.push_back(entry.path());
    std::sort(files.begin(), files.end());
    return files;
}

// "resources" is one bundle, "multi" has one for each folder in it. "single" has one for each asset, or for
// a folder where a file could stand; the slash at the end says that the asset's name is still to come.
std::string bundleOf(const fs::path& file)
{
    // Outside resources a file needs at least three steps. single/a/b.svg gives "single/a/", to
    // which the caller adds b; single/a/b/c.svg gives "single/a/b"; multi/a.svg has no folder to
    // name its bundle and gives nothing.
    const std::vector<std::string> steps(file.begin(), file.end());
    if (steps[0] == "resources")
        return steps[0];
    if (steps.size() < 3)
        return "";
    const std::string folder = steps[0] + "/" + steps[1];
    if (steps[0] == "multi")
        return folder;
    return folder + "/" + (steps.size() > 3 ? steps[2] : "");
}

std::string find(const std::map<std::string, std::string>& owners, const std::string& name)
{
    // Empty can stand for none, since readBundles refuses an empty bundle name.
    const auto found = owners.find(name);
    return found == owners.end() ? "" : found->second;
}

} // namespace

Content::Content(const fs::path& folder)
    : folder(folder), colours(readJson(read(folder / "looks.json"))),
      words(readJson(read(folder / "elements.json")))
{
    readParts();
    readTexts();
    // The texts are in there, if nothing else is.
    plans["resources"];
    for (const char* top : {"resources", "multi", "single"})
        readBundles(top);
}

Source Content::read(const fs::path& file) const
{
    return {file.string(), readFile(file)};
}

const XmlFile& Content::part(const std::string& name) const
{
    const auto found = parts.find(name);
    if (found == parts.end())
        throw std::runtime_error("there is none of that name");
    return *found->second;
}

std::string Content::bundleOfSprite(const std::string& name) const
{
    return find(sprites, name);
}

std::string Content::bundleOfSound(const std::string& name) const
{
    return find(sounds, name);
}

void Content::readParts()
{
    // A drawing below parts turns up in both searches. It must be listed once, or it would clash
    // with itself in the map below.
    std::vector<fs::path> files = filesBelow(folder / "parts");
    // Every picture can be a part of others.
    for (const fs::path& file : filesBelow(folder))
        if (file.extension() == ".svg" && std::ranges::find(files, file) == files.end())
            files.push_back(file);

    for (const auto& file : files) {
        auto part = std::make_unique<XmlFile>(read(file));
        // A drawing and a template may share their name.
        const std::string name = file.extension() == ".svg" ? file.filename().string() : file.stem().string();
        // Folders don't count: parts/a/x.xml and parts/b/x.xml are both x and clash, while x.svg
        // keeps its ending and doesn't.
        if (!parts.emplace(name, std::move(part)).second)
            throw std::runtime_error(file.string() + ":1: there is another part of that name");
    }
}

void Content::readTexts()
{
    for (const auto& file : filesBelow(folder / "texts"))
        allTexts.read(read(file));
}

void Content::readBundles(const std::string& top)
{
    for (const auto& file : filesBelow(folder / top)) {
        const std::string bundle = bundleOf(fs::relative(file, folder));
        if (bundle.empty())
            throw std::runtime_error(file.string() + ":1: belongs into a folder, which becomes a bundle");
        // Both endings also end in .json, so they are tested before readAsset could take such a
        // file for a table.
        if (file.string().ends_with(rowsEnding))
            readRows(bundle, file);
        else if (file.string().ends_with(schemaEnding))
            demandTable(file);
        else
            readAsset(bundle.back() == '/' ? bundle + file.stem().string() : bundle, file);
    }
}

// A table that has lost its name or its schema would never be checked.
void Content::demandTable(const fs::path& schema) const
{
    std::string table = schema.string();
    table.replace(table.size() - schemaEnding.size(), std::string::npos, ".json");
    if (!fs::exists(table) || table.ends_with(rowsEnding))
        read(schema).fault(0, "there is no table \"" + fs::path(table).filename().string() +
                                  "\" beside it; rows and lines have no schema");
}

void Content::readAsset(const std::string& bundle, const fs::path& file)
{
    const std::string name = file.stem(), ending = file.extension();
    Source source = read(file);
    BundlePlan& plan = plans[bundle];

    if (ending == ".xml") {
        plan.templates.push_back({name, std::make_shared<XmlFile>(std::move(source)), "", {}});
    } else if (ending == ".svg") {
        addPicture(bundle, name, XmlFile(std::move(source)), {});
    } else if (ending == ".txt") {
        plan.texts.push_back({name, std::move(source)});
    } else if (ending == ".json") {
        // The result is dropped: this call is there to fault broken JSON. It has to come before
        // source is moved away.
        readJson(source);
        plan.texts.push_back({name, std::move(source)});
        if (const fs::path schema = fs::path(file).replace_extension(schemaEnding); fs::exists(schema))
            plan.texts.back().schema = read(schema);
    } else if (ending == ".sound" || ending == ".abc") {
        // One map serves both endings, so a .sound and an .abc can't share a name either. emplace
        // leaves the first owner in place, and that is the one the fault names.
        if (!sounds.emplace(name, bundle).second)
            source.fault(0, "there is another sound of that name in " + sounds[name]);
        (ending == ".abc" ? plan.music : plan.sounds).push_back({name, std::move(source)});
    } else {
        source.fault(0, "nothing is known about files that end with \"" + ending + "\"");
    }
}

void Content::readRows(const std::string& bundle, const fs::path& file)
{
    const Source source = read(file);
    const Rows rows(source, colours);
    for (const Rows::Row& row : rows.rows) {
        const std::string own = bundle.back() == '/' ? bundle + row.name : bundle;
        try {
            const XmlFile& used = part(rows.part + (rows.isPicture ? ".svg" : ""));
            Attributes parameters = row.values;
            for (const std::string& ingredient : row.ingredients)
                if (!takesParameter(used.root(), ingredient))
                    parameters.erase(ingredient);
            if (rows.isPicture) {
                addPicture(own, row.name, used, parameters);
                continue;
            }
            // A trial: the filled values are dropped, and a runtime error is caught below, where
            // the row's name is known. The plan keeps the bare parameters, and the null file tells
            // Packer to write the part with them.
            Values values(colours);
            takeParameters(used.root(), parameters, values);
            plans[own].templates.push_back({row.name, nullptr, rows.part, parameters});
        } catch (const std::runtime_error& error) {
            // part says only that there is none of that name, so the row and the part are named
            // here.
            source.fault(source.text.find(row.name),
                         "\"" + row.name + "\" from part \"" + rows.part + "\": " + error.what());
        }
    }
}

void Content::addPicture(const std::string& bundle, const std::string& name, const XmlFile& drawing,
                         const Attributes& parameters)
{
    const DrawingWriter writer(
        colours, [this](const std::string& part) -> const XmlFile& { return this->part(part); });
    // The filled drawing keeps the file name of the one it came from, so that it still points to a
    // file somebody can open.
    const XmlFile filled({drawing.source.file, writer.write(drawing, parameters)});
    // The key is the name without the ending: tree is looked up as tree, though its picture is
    // called treesp.
    if (!sprites.emplace(name, bundle).second)
        drawing.fault(drawing.root(), "there is another picture \"" + name + "\" in " + sprites[name]);
    // A texture and the sprite cut from it once shared a name; the sprite's got this ending.
    plans[bundle].pictures.emplace_back(name + "sp", filled);
}
