/*
 * Reads a ground set's text into a plan and answers where its path, plazas and hills are. The
 * constructor reads the ground first and the things last, since planting asks the finished ground
 * for heights and free places. A fault in the ground ends the reading with an exception, while one
 * in a single thing is put into missing and the rest goes on. Chance comes from dice with a fixed
 * seed, so the order of entries and draws decides what a place looks like.
 */
#include "engine/render/scenery/SceneryPlan.h"

#include "engine/assets/Bundle.h"
#include "engine/assets/ModelText.h"
#include "engine/core/Random.h"

namespace engine {

using namespace modelText;

// --- questions about the ground

bool SceneryPlan::Ellipse::contains(vec2 at, float margin) const
{
    // Dividing by the radii turns the ellipse into a circle of radius 1; the margin widens both
    // radii.
    return glm::length((at - centre) / (radius + margin)) < 1;
}

float SceneryPlan::Hill::heightAt(vec2 at) const
{
    // A height of 6 gives 7.5 - 1.5 = 6 at the centre. Near the rim the ball is already below the
    // ground and the result drops to almost -1.5; SceneryPlan::heightAt() starts from 0 and so
    // ignores that.
    const vec2 away = (at - centre) / (vec2(size.x, size.z) / 2.0f);
    const float left = 1 - glm::dot(away, away);
    return left > 0 ? std::sqrt(left) * (size.y + sunk) - sunk : 0;
}

float SceneryPlan::heightAt(vec2 at) const
{
    float height = 0;
    for (const Hill& hill : hills)
        height = std::max(height, hill.heightAt(at));
    return height;
}

SceneryPlan::PathPoint SceneryPlan::pathAt(float z) const
{
    // The points must come with rising z, and there must be at least one. Outside them the nearest
    // end is returned with its own z, not the one asked for.
    const auto next = std::find_if(path.begin(), path.end(), [&](const PathPoint& p) { return p.z > z; });
    if (next == path.begin() || next == path.end())
        return next == path.end() ? path.back() : path.front();
    const PathPoint& last = *std::prev(next);
    // From a left of -1 at z 0 to -3 at z 10, z 2.5 has a share of 0.156 and a left of about
    // -1.31.
    const float share = glm::smoothstep(last.z, next->z, z);
    return {z, glm::mix(last.left, next->left, share), glm::mix(last.right, next->right, share)};
}

bool SceneryPlan::isOnPath(vec2 at, float margin) const
{
    const PathPoint edges = pathAt(at.y);
    // The path ends at its last point but goes on before its first, as wide as it is there.
    if (at.y < path.back().z && at.x > edges.left - margin && at.x < edges.right + margin)
        return true;
    const auto covers = [&](const Ellipse& e) { return e.contains(at, margin); };
    return std::ranges::any_of(plazas, covers) || std::ranges::any_of(mines, covers);
}

// --- reading

// A role may name several colours: "#5FB548 or #7CC95A". Each palette takes the next one.
static Palette readPalette(const Json& colours, size_t number)
{
    Json chosen = colours;
    for (auto& [role, text] : chosen.items()) {
        std::vector<std::string> choices;
        std::string rest = text;
        for (size_t at; (at = rest.find(" or ")) != std::string::npos; rest = rest.substr(at + 4))
            choices.push_back(rest.substr(0, at));
        choices.push_back(rest);
        // With two choices the three palettes take the first, the second and the first again.
        text = choices[number % choices.size()];
    }

    Palette palette = modelText::palette(chosen);
    const Colour leaf = palette.at("leaf");
    // A role that the set names itself is kept; only a missing one is derived from the leaf.
    palette.emplace("leafL", glm::mix(leaf, Colour(1, 1, 1, leaf.a), 1 / 6.0f));
    palette.emplace("leafD", leaf * Colour(vec3(0.72f), 1));
    return palette;
}

static SceneryPlan::Ellipse readEllipse(const Json& text)
{
    const auto [x, z, width, depth] = numbers<4>(text, {});
    // The last two numbers are taken as radii, not halved as a hill's size is.
    return {{x, z}, {width, depth}};
}

// Plants one of what an entry is "of".
static void plant(SceneryPlan& plan, Random& dice, const Json& entry, vec2 at, float turn)
{
    allowOnly(entry,
              {"of", "look", "at", "both sides", "every", "turn", "size", "scatter", "count", "apart"});
    const std::vector<std::string> kinds = split(entry.at("of"), ' ');
    const auto model = Model::named(kinds[size_t(dice.range(0, int(kinds.size())))]);
    // A single number leaves the largest at 0, and the maximum below then makes the size a fixed
    // one.
    const auto [smallest, largest] = numbers<2>(entry.value("size", "1"), {1, 0});
    const float size = dice.range(smallest, std::max(smallest, largest));

    const int look = model->look(entry.value("look", ""));
    if (look < 0)
        throw std::runtime_error("model " + model->name + " has no such look");
    const mat4 place = glm::translate(mat4(1), vec3(at.x, plan.heightAt(at), at.y)) *
                       glm::mat4_cast(fromAngles({0, turn, 0}));
    const size_t palette = size_t(dice.range(0, int(plan.palettes.size())));
    plan.things.push_back({model, look, palette, glm::scale(place, vec3(size))});
}

static void plantInPlace(SceneryPlan& plan, Random& dice, const Json& entry)
{
    const auto [x, z] = numbers<2>(entry.at("at"), {});
    // Without "every" the count is 1. With "0 4 3" and a start at z 10, it plants at 10, 14 and
    // 18.
    const auto [stepX, stepZ, count] = numbers<3>(entry.value("every", ""), {0, 0, 1});
    const float turn = entry.value("turn", 0.0f);
    for (int i = 0; i < int(count); ++i) {
        const vec2 at = vec2(x, z) + vec2(stepX, stepZ) * float(i);
        plant(plan, dice, entry, at, turn);
        // The twin draws its own kind, size and palette, so it may differ.
        if (entry.value("both sides", false))
            plant(plan, dice, entry, {-at.x, at.y}, -turn);
    }
}

static bool isFree(const SceneryPlan& plan, vec2 at, float apart)
{
    if (plan.isOnPath(at, 0.3f) || plan.soil.contains(at, 0.2f))
        return false;
    return std::none_of(plan.things.begin(), plan.things.end(), [&](const SceneryPlan::Thing& thing) {
        return glm::distance(at, vec2(thing.place[3].x, thing.place[3].z)) < apart;
    });
}

// "nearest furthest first last": x on either side of the path, and z.
static void scatter(SceneryPlan& plan, Random& dice, const Json& entry)
{
    const auto [nearest, furthest, first, last] = numbers<4>(entry.at("scatter"), {});
    const float apart = entry.value("apart", 1.0f);
    const float turn = entry.value("turn", 180.0f);
    int wanted = entry.at("count");
    // Twenty tries for each one wanted, so a crowded strip gets fewer things instead of looping
    // forever.
    for (int tries = wanted * 20; tries > 0 && wanted > 0; --tries) {
        const float side = dice.range(0, 2) ? 1.0f : -1.0f;
        const float x = dice.range(nearest, furthest) * side;
        const vec2 at(x, dice.range(first, last));
        if (!isFree(plan, at, apart))
            continue;
        plant(plan, dice, entry, at, dice.range(-turn, turn));
        --wanted;
    }
}

static void readThings(SceneryPlan& plan, const Json& json, const char* group)
{
    // Always the same dice, so that a place looks the same whenever one comes back.
    Random dice;
    dice.seed(11);
    // What has a fixed place is planted first, so that scattered things can keep clear of it.
    for (const bool isScattered : {false, true})
        for (const auto& [name, entry] : table(json, group).items())
            try {
                if (entry.contains("scatter") == isScattered)
                    in(group, [&, &name = name, &entry = entry] {
                        in(name, [&] { (isScattered ? scatter : plantInPlace)(plan, dice, entry); });
                    });
            } catch (const Fault& fault) {
                plan.missing.push_back(fault);
            }
}

SceneryPlan::SceneryPlan(const std::string& name)
{
    const auto file = AssetSource::get().file("multi/models", name);
    if (!file)
        throw std::runtime_error("there is no scenery \"" + name + "\"");
    in("scenery " + name, [&] {
        const Json json = parse(file->text);
        allowOnly(json, {"based on", "colours", "light", "path", "plazas", "mines", "soil", "hills", "things",
                         "camp", "fallen leaves"});
        for (size_t i = 0; i < 3; ++i)
            in("colours", [&] { palettes.push_back(readPalette(table(json, "colours"), i)); });
        // The three palettes have the same roles, since they differ only in the colours chosen, so
        // checking the first is enough.
        for (const char* role : {"field", "outside", "path", "edge", "soil", "tuft", "chalk", "hill"})
            if (!palettes[0].contains(role))
                throw std::runtime_error("no colour for \"" + std::string(role) + "\"");

        const Json& lights = table(json, "light");
        light = {vector(lights, "sun"), vector(lights, "shade"), vector(lights, "haze"),
                 numbers<1>(lights.at("most haze"), {})[0]};

        forEach(json, "path", [&](const std::string& z, const Json& edges) {
            const auto [left, right] = numbers<2>(edges, {});
            path.push_back({numbers<1>(z, {})[0], left, right});
        });
        // pathAt() takes the last point without looking whether there is one.
        if (path.empty())
            throw std::runtime_error("it has no path");
        forEach(json, "plazas",
                [&](const std::string&, const Json& text) { plazas.push_back(readEllipse(text)); });
        forEach(json, "mines",
                [&](const std::string&, const Json& text) { mines.push_back(readEllipse(text)); });
        soil = readEllipse(json.at("soil"));
        forEach(json, "hills", [&](const std::string&, const Json& text) {
            const auto [x, z, width, height, depth] = numbers<5>(text, {});
            hills.push_back({{x, z}, {width, height, depth}});
        });
        fallenLeaves = json.value("fallen leaves", 0);
        readThings(*this, json, "things");
        // The camp comes second, so its scattered things avoid the lasting ones, and its entries
        // can't shift where those stand.
        const size_t lasting = things.size();
        readThings(*this, json, "camp");
        for (size_t i = lasting; i < things.size(); ++i)
            things[i].isOfCamp = true;
    });
}

} // namespace engine
