/*
 * Checks models and effects by having the engine's own classes read them. While an instance lives
 * it is the asset source, so files that those classes ask for come from the texts gathered in the
 * constructor. run goes through effects and models, lookComplaint through one look of one model,
 * and both share the caches of figures and built meshes. Their work runs inside blaming, which
 * turns the path of a fault back into a place in a text.
 */
#include "tools/pack/world/WorldCheck.h"

#include <span>

#include "engine/assets/ModelText.h"
#include "engine/render/effects/EffectPlan.h"
#include "engine/render/models/MeshBuilder.h"
#include "engine/render/scenery/SceneryPlan.h"
#include "tools/pack/JsonFile.h"
#include "tools/pack/Words.h"

using namespace engine;

namespace {

const std::string models = "multi/models";
const std::string effects = "multi/effects";
// What a fault's path has where another text of the models begins.
const std::string ofModel = "model ";
const std::string ofGround = "scenery ";

// How many names of a path a text has, one in the other, and where the last of them stands.
struct Trace
{
    size_t length = 0;
    size_t offset = 0;
};

// Walks the raw text, counting braces, and takes a name only directly inside the object of the one
// before. For the path parts, head in {"parts": {"head": 1}} it finds parts at offset 2 and head
// at 12, so the length is 2.
Trace follow(std::span<const std::string> path, const std::string& text)
{
    Trace trace;
    size_t depth = 0;
    for (size_t at = 0; at < text.size() && trace.length < path.size(); ++at) {
        if (text[at] == '{')
            ++depth;
        // With parts found, the length is 1; the end of its object takes the depth from 2 to 1,
        // and the rest of the path can no longer come.
        if (text[at] == '}' && --depth <= trace.length)
            break;
        if (text[at] != '"')
            continue;
        const size_t begin = at + 1;
        // Strings are skipped whole, so braces in them do not count, and a backslash takes the
        // next character with it.
        for (at = begin; text[at] != '"'; ++at)
            at += text[at] == '\\';
        const bool isName = text[text.find_first_not_of(" \t\r\n", at + 1)] == ':';
        if (isName && depth == trace.length + 1 && text.substr(begin, at - begin) == path[trace.length])
            trace = {trace.length + 1, begin};
    }
    return trace;
}

} // namespace

WorldCheck::WorldCheck(const Content& content) : before(AssetSource::get())
{
    for (const std::string& bundle : {models, effects}) {
        // Makes the entry even when the content lacks the bundle, as textsOf throws for a missing
        // one.
        Texts& texts = bundles[bundle];
        if (const auto plan = content.bundles().find(bundle); plan != content.bundles().end())
            for (const Plain& text : plan->second.texts) {
                if (!readJson(text.source).is_object())
                    text.source.fault(0, "this should be in { }");
                texts.emplace(text.name, text.source);
            }
    }
    // Comes last: if the constructor throws before this, no destructor runs to put the former
    // source back.
    AssetSource::use(*this);
}

WorldCheck::~WorldCheck()
{
    AssetSource::use(before);
}

std::shared_ptr<const TextAsset> WorldCheck::file(const std::string& bundle, const std::string& name)
{
    const Texts& texts = textsOf(bundle);
    const auto found = texts.find(name);
    return found == texts.end() ? nullptr : std::make_shared<TextAsset>(name, found->second.text);
}

// --- checks

void WorldCheck::run()
{
    // What others are based on may lack something, and is read with them.
    std::set<std::string> bases;
    for (const auto& [name, source] : textsOf(models))
        blaming(source, [&, &name = name] { bases.merge(basesOf(name)); });

    for (const auto& [name, source] : textsOf(effects))
        blaming(source, [this, &source = source] {
            for (const EffectPlan::Part& part : EffectPlan(source.text).parts)
                if (part.bits)
                    build(*part.bits->model, 0);
        });
    for (const auto& [name, source] : textsOf(models)) {
        if (bases.contains(name))
            continue;
        blaming(source, [this, &name = name, &source = source] {
            // A model with a "path" is read as scenery, and the things on it are built in its
            // colours. Others are only read here.
            if (!modelText::parse(source.text).contains("path")) {
                figure(name);
                return;
            }
            const SceneryPlan plan(name);
            if (!plan.missing.empty())
                modelText::in(ofGround + name, [&] { throw plan.missing.front(); });
            for (const SceneryPlan::Thing& thing : plan.things)
                build(*thing.model, thing.look, name, plan.palettes[thing.palette]);
        });
    }
}

bool WorldCheck::has(const std::string& kind, const std::string& name) const
{
    return textsOf(kind == "effect" ? effects : models).contains(name);
}

std::string WorldCheck::lookComplaint(const std::string& model, const std::string& look)
{
    // figure and build change the caches, and templates may ask from several threads. run takes no
    // lock, so it must not go on at the same time.
    const std::lock_guard hold(lock);
    std::string wrong;
    // Throws for a model without a text, so ask has first.
    blaming(textsOf(models).at(model), [&] {
        const int worn = figure(model).look(look);
        if (worn < 0)
            wrong = "model \"" + model + "\" has no look \"" + look + "\"";
        else
            build(figure(model), worn);
    });
    return wrong;
}

const Model& WorldCheck::figure(const std::string& name)
{
    // If reading throws, the entry stays empty and the next call reads again.
    auto& known = figures[name];
    if (!known)
        known = std::make_unique<Model>(name, textsOf(models).at(name).text);
    if (!known->fallsInto.empty() && !has("effect", known->fallsInto))
        modelText::in(ofModel + name, [&] {
            modelText::in("falls into", [] { throw std::runtime_error("there is no such effect"); });
        });
    return *known;
}

void WorldCheck::build(const Model& model, int look, const std::string& ground, const Palette& surroundings)
{
    // The ground belongs to the key because its palette may change the colours: one look on two
    // grounds is built twice.
    if (!built.emplace(model.name, look, ground).second)
        return;
    Palette colours = model.looks[size_t(look)].colours;
    // insert leaves what is already there, so the model's own colours win over those of the
    // ground.
    colours.insert(surroundings.begin(), surroundings.end());
    MeshBuilder mesh(0.5f);
    modelText::in(ofModel + model.name, [&] {
        modelText::in("parts", [&] {
            for (const Model::Piece& piece : model.pieces)
                if (piece.fromLook <= look)
                    modelText::in(piece.name,
                                  [&] { mesh.add(piece.shape, piece.colour, colours, piece.place); });
        });
    });
}

// --- where a fault is

std::set<std::string> WorldCheck::basesOf(const std::string& model) const
{
    std::set<std::string> bases;
    const auto source = textsOf(models).find(model);
    if (source == textsOf(models).end())
        return bases;
    // Goes on into the bases of bases: if oak is based on tree and tree on plant, oak gets both.
    for (const std::string& base : wordsOf(readJson(source->second).value("based on", ""))) {
        bases.merge(basesOf(base));
        bases.insert(base);
    }
    return bases;
}

void WorldCheck::blaming(const Source& source, const std::function<void()>& work) const
{
    try {
        work();
    } catch (const Fault& fault) {
        // It may be that of a model within, or of one that this is based on.
        std::span<const std::string> path = fault.place;
        std::vector<const Source*> suspects{&source};
        // The last model or scenery named is the innermost, so it replaces the ones before. "model
        // oak", "parts", "trunk" leaves the model oak and the path parts, trunk.
        for (size_t i = 0; i < fault.place.size(); ++i) {
            const std::string& name = fault.place[i];
            if (!name.starts_with(ofModel) && !name.starts_with(ofGround))
                continue;
            const std::string model = name.substr(name.find(' ') + 1);
            path = std::span(fault.place).subspan(i + 1);
            suspects = {&textsOf(models).at(model)};
            for (const std::string& base : basesOf(model))
                suspects.push_back(&textsOf(models).at(base));
        }
        // A part may come from a base, so the text that has most of the path is blamed. On a tie
        // max_element gives the first, which is the model itself.
        const auto culprit = std::ranges::max_element(
            suspects, {}, [&](const Source* suspect) { return follow(path, suspect->text).length; });
        (*culprit)->fault(follow(path, (*culprit)->text).offset, fault.what());
    } catch (const std::exception& fault) {
        source.fault(0, fault.what());
    }
}
