/*
 * Turns the planned bundles into files in the output folder. run packs them side by side into
 * strings; meanwhile lookUp checks the names that templates and tables hand to it and notes in
 * needed which other bundles they come from. Only when all are packed are these needs complete,
 * and the manifest is made from them. Then files that differ are written, files that belong to no
 * bundle are removed, and the cache is cleaned.
 */
#include "tools/pack/Packer.h"

#include "tools/pack/Files.h"
#include "tools/pack/LineTables.h"
#include "tools/pack/Parallel.h"
#include "tools/pack/Schema.h"
#include "tools/pack/pictures/Atlas.h"
#include "tools/pack/templates/TemplateWriter.h"

namespace fs = std::filesystem;

namespace {

// Always loaded, so nobody has to ask for it.
const std::string resources = "resources";
// The pictures that panels share. Code asks it for sprites that no template names.
const std::string sharedAtlas = "multi/normalaltas";
const std::string panels = "multi/gui_";
const std::string tables = "multi/config";

nlohmann::json entry(const std::string& name, const char* type)
{
    return {{"name", name}, {"type", type}};
}

void collect(const std::string& bundle, const std::map<std::string, std::set<std::string>>& needs,
             std::set<std::string>& found)
{
    const auto own = needs.find(bundle);
    if (own == needs.end())
        return;
    // Each bundle is followed once, so a circle ends: if a needs b and b needs a, collecting for a
    // finds b, then a, and stops there.
    for (const std::string& other : own->second)
        if (found.insert(other).second)
            collect(other, needs, found);
}

// Everything in the folder that is no bundle will be deleted, so it has to be the packer's own.
const fs::path& claimed(const fs::path& out)
{
    if (!fs::exists(out) || fs::exists(out / "BundleManifest") || Cache::isAt(out / ".cache"))
        return out;
    // A folder with nothing but an empty .cache passes, so that a run which failed early can be
    // repeated.
    for (const auto& entry : fs::directory_iterator(out))
        if (entry.path().filename() != ".cache")
            throw std::runtime_error(out.string() + ": this folder has files that the packer didn't make. " +
                                     "Name an empty one.");
    return out;
}

} // namespace

Packer::Packer(const Content& content, const fs::path& out)
    : content(content), out(claimed(out)), cache(out / ".cache"), world(content)
{
}

void Packer::run()
{
    // lookUp asks world while bundles are being packed, so this has to be over before that starts.
    world.run();

    std::vector<std::string> names;
    std::map<std::string, Bundles> needs;
    for (const auto& [bundle, plan] : content.bundles()) {
        names.push_back(bundle);
        // Makes the entry now, so that packing never changes the map itself; each bundle fills
        // only its own set.
        needs[bundle];
    }

    std::vector<std::string> packed(names.size());
    inParallel(names.size(), [&](size_t i) {
        packed[i] = pack(names[i], content.bundles().at(names[i]), needs.at(names[i]));
    });

    names.push_back("BundleManifest");
    packed.push_back(manifest(needs));
    std::set<fs::path> current;
    for (size_t i = 0; i < names.size(); ++i) {
        const fs::path file = out / names[i];
        current.insert(file);
        if (!fs::exists(file) || readFile(file) != packed[i])
            writeFile(file, packed[i]);
    }

    // Kept pictures and sounds are spared here, since clean deals with them by their use. Folders
    // stay, even empty ones.
    for (const auto& entry : fs::recursive_directory_iterator(out))
        if (entry.is_regular_file() && entry.path().parent_path() != out / ".cache" && !current.count(entry))
            fs::remove(entry);
    cache.clean();
}

std::string Packer::pack(const std::string& bundle, const BundlePlan& plan, Bundles& needed)
{
    BundleFile file;
    for (const Atlas& atlas : Atlas::make(fs::path(bundle).filename(), plan.pictures, cache)) {
        file.add(entry(atlas.texture, "texture"), atlas.png);
        for (const auto& sprite : atlas.sprites)
            file.add(sprite);
    }
    for (const Blueprint& blueprint : plan.templates)
        file.add(entry(blueprint.name, "template"), write(bundle, blueprint, needed));
    for (const Plain& text : plan.texts) {
        // The sprites and sounds that a schema hands on are looked up just like a template's, so
        // they too can add to needed.
        if (text.schema)
            Schema(*text.schema, text.source, [&](const std::string& kind, const std::string& value) {
                return lookUp(bundle, kind, value, needed);
            }).check();
        file.add(entry(text.name, "text"), text.source.text);
    }
    if (bundle == tables)
        checkLineTables(plan.texts);

    for (const Plain& sound : plan.sounds)
        addSound(file, sound, Sound::synthesise);
    for (const Plain& tune : plan.music)
        addSound(file, tune, Sound::perform);

    if (bundle == resources) {
        file.add(entry("language/Chinese", "text"), content.texts().chinese());
        file.add(entry("language/English", "text"), content.texts().english());
    }
    // lookUp never sees the sprites that only code asks for, so this need is added without it.
    if (bundle.starts_with(panels))
        needed.insert(sharedAtlas);
    return file.bytes();
}

// What make gives is kept under a fixed prefix and the source text. If make is changed to give
// other bytes for the same text, the old ones are still found until the prefix changes, too.
void Packer::addSound(BundleFile& file, const Plain& plain, Sound (*make)(const Source&))
{
    // The length is one line, then comes the sound.
    const std::string made = cache.get("sound 6 " + plain.source.text, [&] {
        const Sound sound = make(plain.source);
        return std::to_string(sound.seconds) + "\n" + sound.ogg;
    });
    nlohmann::json about = entry(plain.name, "sound");
    // stod stops at the line break: a length of 2.5 is read from the first line, and everything
    // behind that line is the sound.
    about["seconds"] = std::stod(made);
    file.add(std::move(about), made.substr(made.find('\n') + 1));
}

std::string Packer::write(const std::string& bundle, const Blueprint& blueprint, Bundles& needed)
{
    TemplateWriter writer(
        content.vocabulary(), content.palette(),
        [&](const std::string& name) -> const XmlFile& { return content.part(name); },
        [&](const std::string& kind, const std::string& value) {
            return lookUp(bundle, kind, value, needed);
        });
    return blueprint.file ? writer.write(*blueprint.file)
                          : writer.write(blueprint.part, blueprint.parameters);
}

// Returns what is wrong with the value, or nothing when there is no complaint. The kinds look and
// places carry two things, split at the first blank: places with "2 price" asks about the text
// price and 2 values.
std::string Packer::lookUp(const std::string& bundle, const std::string& kind, const std::string& value,
                           Bundles& needed)
{
    if (kind == "model" || kind == "effect")
        return world.has(kind, value) ? "" : "is no " + kind + " of the game";
    // That of a model, whose name comes first.
    if (kind == "look")
        return world.lookComplaint(value.substr(0, value.find(' ')), value.substr(value.find(' ') + 1));
    if (kind == "key")
        return content.texts().has(value) ? "" : "is no text of the game";
    // How many values there are, and the key of the text that shows them.
    if (kind == "places")
        return content.texts().placesComplaint(std::stoul(value), value.substr(value.find(' ') + 1));
    // Any other kind passes without a check.
    if (kind != "sprite" && kind != "sound")
        return "";

    const std::string owner = kind == "sprite" ? content.bundleOfSprite(value) : content.bundleOfSound(value);
    if (owner.empty())
        return "is no " + kind + " of the game";
    // For multi/gui_a a sprite from multi/b adds multi/b, while one from its own bundle or from
    // resources adds nothing.
    if (owner != bundle && owner != resources)
        needed.insert(owner);
    return "";
}

std::string Packer::manifest(const std::map<std::string, Bundles>& needs) const
{
    nlohmann::json list = nlohmann::json::object();
    for (const auto& [bundle, own] : needs) {
        Bundles all;
        collect(bundle, needs, all);
        // A circle of needs leads back to the bundle itself, which doesn't belong in its own list.
        all.erase(bundle);
        all.erase(resources);
        list[bundle] = all;
    }
    BundleFile file;
    file.add(entry("AssetBundleManifest", "text"), list.dump());
    return file.bytes();
}
