#pragma once

#include <functional>
#include <map>
#include <mutex>
#include <set>
#include <string>

#include "engine/assets/Bundle.h"
#include "engine/assets/Model.h"
#include "tools/pack/Content.h"

// Reads all models, effects and grounds as the game will and builds what can be seen of them, so that whoever
// writes them hears what is wrong and where.
class WorldCheck : engine::AssetSource
{
public:
    explicit WorldCheck(const Content& content);
    ~WorldCheck() override;

    // Throws the first fault.
    void run();
    // --- what templates name; may be called from several threads

    // Of the kind "model" or "effect".
    bool has(const std::string& kind, const std::string& name) const;
    // What is wrong with the look of a model; without a name it is the first. A fault of the model itself is
    // thrown.
    std::string lookComplaint(const std::string& model, const std::string& look);

private:
    using Texts = std::map<std::string, Source>;

    std::shared_ptr<const engine::Sprite> sprite(const std::string&) override { return nullptr; }
    std::shared_ptr<const engine::SoundClip> sound(const std::string&) override { return nullptr; }
    std::shared_ptr<const engine::TextAsset> file(const std::string& bundle,
                                                  const std::string& name) override;
    std::string text(const std::string&) override { return ""; }

    const Texts& textsOf(const std::string& bundle) const { return bundles.at(bundle); }
    const engine::Model& figure(const std::string& name);
    // Colours that the model lacks are those of a ground, if it stands on one.
    void build(const engine::Model& model, int look, const std::string& ground = "",
               const engine::Palette& surroundings = {});

    std::set<std::string> basesOf(const std::string& model) const;
    // What the work throws gets the file and line of what it is about.
    void blaming(const Source& source, const std::function<void()>& work) const;

    std::map<std::string, Texts> bundles;
    std::map<std::string, std::unique_ptr<const engine::Model>> figures;
    std::set<std::tuple<std::string, int, std::string>> built;
    std::mutex lock;
    AssetSource& before;
};
