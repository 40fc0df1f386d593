// How a model is read from its text.

#include <sstream>
#include <stdexcept>

#include <nlohmann/json.hpp>

#include "engine/assets/Bundle.h"
#include "engine/assets/Model.h"

namespace engine {

using Json = nlohmann::ordered_json;

// --- words and numbers

static std::vector<std::string> split(const std::string& text, char separator)
{
    std::vector<std::string> words;
    std::istringstream in(text);
    for (std::string word; std::getline(in >> std::ws, word, separator);)
        words.push_back(word);
    return words;
}

// The numbers of a text; those that it leaves out stay as they are.
template <size_t Count>
static std::array<float, Count> numbers(const std::string& text, std::array<float, Count> result)
{
    const char* at = text.c_str();
    for (float& number : result) {
        char* end = nullptr;
        const float value = std::strtof(at, &end);
        if (end == at)
            break;
        number = value;
        at = end;
    }
    if (std::string_view(at).find_first_not_of(' ') != std::string_view::npos)
        throw std::runtime_error("these should be at most " + std::to_string(Count) + " numbers: " + text);
    return result;
}

// The entries of a table, which may be missing.
static const Json& table(const Json& json, const char* key)
{
    static const Json none = Json::object();
    const auto found = json.find(key);
    return found == json.end() ? none : *found;
}

static vec3 vector(const Json& from, const char* key, float otherwise = 0)
{
    const auto [x, y, z] = numbers<3>(from.value(key, ""), {otherwise, otherwise, otherwise});
    return {x, y, z};
}

// --- looks

using ColourTexts = std::map<std::string, std::string>;

// "#FFC233 .5", or the role whose colour it shares.
static Colour colour(const ColourTexts& all, const std::string& role, int depth = 0)
{
    const auto found = all.find(role);
    if (found == all.end() || depth > 8)
        throw std::runtime_error("no colour for \"" + role + "\"");
    const std::string& text = found->second;
    if (!text.starts_with('#'))
        return colour(all, text, depth + 1);

    Colour result;
    if (!parseColour(text.substr(0, 7), result))
        throw std::runtime_error("no colour: " + text);
    result.a = numbers<1>(text.substr(7), {0})[0];
    return result;
}

static Model::Look readLook(const std::string& name, const Json& shared, const Json& own)
{
    Json merged = shared;
    merged.merge_patch(own);
    const ColourTexts texts = merged.get<ColourTexts>();

    Model::Look look{name, {}};
    for (const auto& [role, text] : texts)
        look.colours[role] = colour(texts, role);
    return look;
}

static void readLooks(Model& model, const Json& json)
{
    const Json& colours = table(json, "colours");
    for (const auto& [name, own] : table(json, "looks").items())
        model.looks.push_back(readLook(name, colours, own));
    if (model.looks.empty())
        model.looks.push_back(readLook("", colours, Json::object()));
}

static int lookNamed(const Model& model, const std::string& name)
{
    const int look = model.look(name);
    if (look < 0)
        throw std::runtime_error("there is no look \"" + name + "\"");
    return look;
}

// --- joints and pieces

static int jointNamed(const Model& model, const std::string& name)
{
    const int joint = name.empty() ? 0 : model.joint(name);
    if (joint < 0)
        throw std::runtime_error("there is no joint \"" + name + "\"");
    return joint;
}

static void readJoints(Model& model, const Json& json)
{
    model.joints.push_back(
        {"root", -1, vec3(0), quat(1, 0, 0, 0), false, std::vector<float>(model.looks.size(), 1)});
    for (const auto& [name, text] : table(json, "joints").items()) {
        Model::Joint joint{name,
                           jointNamed(model, text.value("on", "")),
                           vector(text, "at"),
                           fromAngles(vector(text, "turn")),
                           text.value("steady", false),
                           {}};
        joint.size.resize(model.looks.size(), 1);
        for (const auto& [look, size] : table(text, "grows").items())
            std::fill(joint.size.begin() + lookNamed(model, look), joint.size.end(), size.get<float>());
        model.joints.push_back(std::move(joint));
    }
}

static mat4 placed(vec3 at, vec3 turn, vec3 scale)
{
    return glm::scale(glm::translate(mat4(1), at) * glm::mat4_cast(fromAngles(turn)), scale);
}

// Where a part stands: once, several times or in a ring.
static std::vector<mat4> partPlaces(const Json& part)
{
    const vec3 at = vector(part, "at");
    const vec3 turn = vector(part, "turn");
    const vec3 scale = vector(part, "scale", 1);

    std::vector<mat4> places;
    if (part.contains("ring")) {
        const auto [count, radius, height, shift] = numbers<4>(part["ring"], {});
        for (int i = 0; i < int(count); ++i) {
            const vec3 yaw(0, 360 * (float(i) + shift) / count, 0);
            places.push_back(placed(at + fromAngles(yaw) * vec3(0, height, radius), turn + yaw, scale));
        }
        return places;
    }
    for (const std::string& copy : split(part.value("copies", "0"), ',')) {
        const auto [x, y, z, pitch, roll, size] = numbers<6>(copy, {0, 0, 0, 0, 0, 1});
        places.push_back(placed(at + vec3(x, y, z), turn + vec3(pitch, 0, roll), scale * size));
    }
    return places;
}

// Parts for both sides are told for the left one.
static std::string rightOf(std::string joint)
{
    if (joint.ends_with("_l"))
        joint.back() = 'r';
    return joint;
}

static void readPart(Model& model, const Json& part)
{
    const std::string on = part.value("on", "");
    const std::string pair = part.value("pair", "");
    const vec3 reflection = pair == "upside down" ? vec3(1, -1, 1) : vec3(-1, 1, 1);

    Model::Piece piece{part.at("shape"), part.value("colour", ""), jointNamed(model, on),
                       lookNamed(model, part.value("from", "")), mat4(1)};
    for (const mat4& place : partPlaces(part)) {
        piece.place = place;
        model.pieces.push_back(piece);
        if (pair.empty())
            continue;
        model.pieces.push_back(piece);
        model.pieces.back().place = glm::scale(mat4(1), reflection) * place;
        if (pair == "other joint")
            model.pieces.back().joint = jointNamed(model, rightOf(on));
    }
}

// --- poses and clips

// Changes the joints that the text names: "pitch yaw roll x y z size".
static void readPose(Pose& pose, const Model& model, const Json& json)
{
    for (const auto& [joint, text] : json.items()) {
        const auto [pitch, yaw, roll, x, y, z, size] = numbers<7>(text, {0, 0, 0, 0, 0, 0, 1});
        pose[size_t(jointNamed(model, joint))] = {fromAngles({pitch, yaw, roll}), {x, y, z}, size};
    }
}

// "0 idle, .22 wind, .32 hit linear"
static std::vector<Model::PoseKey> readKeys(const std::map<std::string, Pose>& poses, const std::string& text)
{
    std::vector<Model::PoseKey> keys;
    for (const std::string& entry : split(text, ',')) {
        std::istringstream in(entry);
        float seconds = 0;
        std::string pose, ease;
        in >> seconds >> pose >> ease;
        if (!poses.contains(pose))
            throw std::runtime_error("there is no pose for \"" + entry + "\"");
        keys.push_back({seconds, poses.at(pose), ease == "linear" ? Ease::Linear : Ease::InOutQuad});
    }
    return keys;
}

static std::vector<ClipEvent> readEvents(const std::string& text)
{
    std::vector<ClipEvent> events;
    for (const std::string& entry : split(text, ',')) {
        std::istringstream in(entry);
        ClipEvent event{0, ""};
        if (!(in >> event.time >> event.message))
            throw std::runtime_error("not a second and a message: " + entry);
        events.push_back(event);
    }
    return events;
}

static void readClips(Model& model, const Json& json)
{
    // What a pose doesn't mention is as in the first one.
    std::map<std::string, Pose> poses;
    std::optional<Pose> first;
    for (const auto& [name, joints] : table(json, "poses").items()) {
        Pose pose = first.value_or(Pose(model.joints.size()));
        readPose(pose, model, joints);
        if (!first)
            first = pose;
        poses[name] = std::move(pose);
    }

    auto clips = std::make_shared<Clips>();
    for (const auto& [names, text] : table(json, "clips").items())
        for (const std::string& name : split(names, ' ')) {
            Clip clip;
            clip.name = name;
            clip.seconds = text.at("seconds");
            clip.loops = text.value("loops", false);
            clip.condition = text.value("when", name);
            clip.events = readEvents(text.value("events", ""));
            clips->push_back(std::move(clip));
            model.keys[name] = readKeys(poses, text.at("keys"));
        }
    model.clips = std::move(clips);
}

// --- the whole

// A model changes what it is based on entry by entry; null takes an entry away.
static Json withBase(const std::string& text)
{
    const Json own = Json::parse(text);
    Json result = Json::object();
    for (const std::string& base : split(own.value("based on", ""), ' ')) {
        const auto file = AssetSource::get().file("multi/models", base);
        if (!file)
            throw std::runtime_error("there is no model \"" + base + "\" to be based on");
        result.merge_patch(withBase(file->text));
    }
    result.merge_patch(own);
    return result;
}

Model::Model(std::string ownName, const std::string& text) : Asset(std::move(ownName))
{
    std::string part;
    try {
        const Json json = withBase(text);
        soft = json.value("soft", false);
        readLooks(*this, json);
        readJoints(*this, json);
        for (const auto& [key, value] : table(json, "parts").items()) {
            part = ", " + key;
            readPart(*this, value);
        }
        part.clear();
        readClips(*this, json);
    } catch (const std::exception& failure) {
        throw std::runtime_error("model " + name + part + ": " + failure.what());
    }
}

} // namespace engine
