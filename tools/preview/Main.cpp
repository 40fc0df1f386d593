/*
 * Renders the templates of one asset bundle into a picture from the command line. PreviewAssets
 * gathers the shared resources, the bundle's dependencies, the bundle and one language table into
 * maps by name, and is set as the asset source before the first template is instantiated, so that
 * lookups made then can find them. A bare scene supplies the camera and the canvas that the panels
 * hang on, and the picture is saved after sixty ticks.
 */
#include <cstdio>
#include <exception>
#include <map>

#include <nlohmann/json.hpp>

#include "engine/Engine.h"
#include "engine/assets/Bundle.h"
#include "engine/core/Log.h"
#include "engine/gui/Canvas.h"
#include "engine/platform/Screen.h"
#include "engine/render/Picture.h"
#include "engine/scene/Object.h"
#include "game/main/Components.h"

using namespace engine;

namespace {

// All that one bundle needs, and its texts in one language.
class PreviewAssets : public AssetSource
{
public:
    PreviewAssets(const std::string& folder, const std::string& bundle, const std::string& language)
        : folder(folder)
    {
        // A later load replaces entries of the same name, so the bundle itself comes last and wins
        // over what it needs.
        load("resources");
        const auto manifest = Bundle::read(folder + "/BundleManifest").assets.at(0);
        const auto needs = nlohmann::json::parse(dynamic_cast<const TextAsset&>(*manifest).text);
        for (const std::string other : needs.at(bundle))
            load(other);
        load(bundle);
        readTexts(find<TextAsset>("language/" + language)->text);
    }

    template <class T> std::shared_ptr<const T> find(const std::string& name) const
    {
        // An unknown name and an asset of another type both give null.
        const auto found = assets.find(name);
        return found == assets.end() ? nullptr : std::dynamic_pointer_cast<const T>(found->second);
    }

    std::shared_ptr<const Sprite> sprite(const std::string& name) override
    {
        return find<Sprite>(name + "sp");
    }
    std::shared_ptr<const SoundClip> sound(const std::string& name) override { return find<SoundClip>(name); }
    std::shared_ptr<const TextAsset> file(const std::string& bundle, const std::string& name) override
    {
        load(bundle);
        return find<TextAsset>(name);
    }
    std::string text(const std::string& key) override { return texts[key]; }

private:
    void load(const std::string& bundle)
    {
        for (const auto& asset : Bundle::read(folder + "/" + bundle).assets)
            assets[asset->name] = asset;
    }

    void readTexts(const std::string& table)
    {
        for (size_t at = 0, end; (end = table.find('\n', at)) != std::string::npos; at = end + 1) {
            const std::string line = table.substr(at, end - at);
            // Splits at the first equals sign: "a=b=c" gives the key "a" and the text "b=c". A
            // line without one becomes both key and text, since npos + 1 wraps to 0.
            texts[line.substr(0, line.find('='))] = line.substr(line.find('=') + 1);
        }
    }

    const std::string folder;
    std::map<std::string, std::shared_ptr<const Asset>> assets;
    std::map<std::string, std::string> texts;
};

} // namespace

// Shows a template as it stands, without the game behind it.
int main(int count, char** words)
{
    const std::vector<std::string> given(words + 1, words + count);
    if (given.size() < 3) {
        std::fprintf(stderr, "usage: preview ASSETS BUNDLE PICTURE.png [Chinese|English [HEIGHT]]\n");
        return 2;
    }
    try {
        // Only the height can be chosen. If it is no number, stoi throws, which ends in the
        // handler below with exit code 1.
        if (given.size() > 4)
            Screen::get().setSize(int(Screen::canvasWidth), std::stoi(given[4]));
        registerElements();
        registerComponents();
        PreviewAssets assets(given[0], given[1], given.size() > 3 ? given[3] : "English");
        AssetSource::use(assets);

        Template("scene", "<Object><Object><camera/></Object><Canvas scale=\"0.01\"/></Object>")
            .instantiateScene();
        // Reads the bundle afresh to get its own templates alone, since the map in assets also
        // holds those of its dependencies.
        for (const auto& asset : Bundle::read(given[0] + "/" + given[1]).assets)
            if (const auto* panel = dynamic_cast<const Template*>(asset.get()))
                panel->instantiate(&Canvas::get().object());
        for (int i = 0; i < 60; ++i)
            step();
        picture::save(given[2]);
        // Logged errors turn the exit code to 1, though the picture has been saved by then.
        return log::errorCount() > 0;
    } catch (const std::exception& error) {
        std::fprintf(stderr, "%s\n", error.what());
        return 1;
    }
}
