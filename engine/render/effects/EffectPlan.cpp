/*
 * Turns the text of an effect into a plan that is read once by name and then shared. The
 * constructor walks the JSON, takes the looks first and then the parts, and hands each part to
 * small readers for its shape, its bits and its curves. Wrong input ends in an exception, so a
 * finished plan has at least one look, and each role its parts name has a colour in every look.
 */
#include "engine/render/effects/EffectPlan.h"

#include "engine/assets/Bundle.h"
#include "engine/assets/ModelText.h"

namespace engine {

using namespace modelText;

std::shared_ptr<const EffectPlan> EffectPlan::named(const std::string& name)
{
    static std::map<std::string, std::shared_ptr<const EffectPlan>> known;
    // The entry is made before the file is read. If reading throws, it stays empty and the next
    // call tries again.
    auto& plan = known[name];
    if (plan)
        return plan;

    const auto file = AssetSource::get().file("multi/effects", name);
    if (!file)
        throw std::runtime_error("there is no effect \"" + name + "\"");
    in("effect " + name, [&] { plan = std::make_shared<EffectPlan>(file->text); });
    return plan;
}

const Palette& EffectPlan::colours(std::string_view name) const
{
    // A name that no look has, such as an empty one, falls through to the first look. There is
    // one, because the constructor refuses a plan without looks.
    for (const Look& look : looks)
        if (look.name == name)
            return look.colours;
    return looks.front().colours;
}

static EffectPlan::Bits readBits(const std::string& model, const Json& part)
{
    const auto [inner, outer] = numbers<2>(part.value("ring", ""), {});
    const auto [smallest, largest] = numbers<2>(part.value("sizes", ""), {1, 1});
    // The values fill Bits by position, so their order must stay that of its fields.
    return {Model::named(model),      part.at("count"),         {inner, outer},
            {smallest, largest},      part.value("away", 0.0f), part.value("up", 0.0f),
            part.value("fall", true), part.value("spin", 0.0f), part.value("lands", 0.0f)};
}

static Curve readCurve(const Json& part, const char* key)
{
    const std::string text = part.value(key, "0,1");
    Curve curve = Curve::parse(text);
    if (curve.isEmpty())
        throw std::runtime_error("\"" + text + "\" is no curve");
    return curve;
}

static EffectPlan::Shape readShape(const std::string& word)
{
    using enum EffectPlan::Shape;
    static const std::map<std::string, EffectPlan::Shape> words{
        {"bits", Bits}, {"disc", Disc},         {"ring", Ring},   {"cracks", Cracks},
        {"wall", Wall}, {"zigzags", Zigzags},   {"star", Star},   {"tips", Tips},
        {"glow", Glow}, {"crescent", Crescent}, {"swing", Swing}, {"trail", Trail},
    };
    const auto found = words.find(word);
    if (found == words.end())
        throw std::runtime_error("there is no shape \"" + word + "\"");
    return found->second;
}

static EffectPlan::Part readPart(const Json& json)
{
    allowOnly(json, {"shape", "colours", "at", "turn", "time", "size", "alpha", "count", "ring", "sizes",
                     "away", "up", "fall", "spin", "lands"});
    EffectPlan::Part part;
    const std::string text = json.at("shape");
    // The first space parts the shape from what it needs: "bits stone" gives the word "bits" and
    // the model "stone". For other shapes the rest holds up to four measures.
    const size_t end = text.find(' ');
    part.shape = readShape(text.substr(0, end));
    if (part.shape == EffectPlan::Shape::Bits)
        part.bits = readBits(text.substr(end + 1), json);
    else
        part.measures = numbers<4>(text.substr(end + 1), {});

    part.colours = split(json.value("colours", ""), ' ');
    // Bits may go without colours, since they show a model. The other shapes have nothing else to
    // be painted with.
    if (part.colours.empty() && part.shape != EffectPlan::Shape::Bits)
        throw std::runtime_error("it has no colours");
    part.at = vector(json, "at");
    part.turn = fromAngles(vector(json, "turn"));
    // Without a time the part lasts from the start for 1e9 seconds, which is over thirty years and
    // so has no end in practice.
    const auto [from, until] = numbers<2>(json.value("time", ""), {0, 1e9f});
    part.from = from;
    part.until = until;
    part.size = readCurve(json, "size");
    part.alpha = readCurve(json, "alpha");
    return part;
}

EffectPlan::EffectPlan(const std::string& text)
{
    const Json json = Json::parse(text);
    allowOnly(json, {"seconds", "looks", "parts"});
    seconds = json.value("seconds", 0.0f);
    // Must come before the parts, whose roles are checked against the looks gathered here.
    forEach(json, "looks", [&](const std::string& name, const Json& colours) {
        looks.push_back({name, palette(colours, 1)});
    });
    forEach(json, "parts", [&](const std::string&, const Json& part) {
        parts.push_back(readPart(part));
        // With two looks, a role that only one of them knows is refused here, while loading, and
        // not when the other look is first painted.
        for (const std::string& role : parts.back().colours)
            for (const Look& look : looks)
                if (!look.colours.contains(role))
                    throw std::runtime_error("no colour for \"" + role + "\"");
    });
    if (looks.empty())
        throw std::runtime_error("it has no looks");
}

} // namespace engine
