/*
 * Builds a Model from its JSON text. The constructor merges the text with those it is based on and
 * then reads looks, joints, parts and clips, in an order that matters: joints hold one size for
 * each look, parts turn the names of joints and looks into indices, and poses have one entry for
 * each joint. Wrong input throws, and a Fault strings together the names that lead to the error.
 */
#include "engine/assets/ModelText.h"

#include <sstream>
#include <stdexcept>

#include "engine/assets/Bundle.h"
#include "engine/assets/Model.h"

namespace engine {

using namespace modelText;

// --- faults

static std::string described(const std::string& name, const std::exception& cause)
{
    // Names are joined by commas and the cause itself follows a colon, as in "parts, helmet:
    // nothing is known about this".
    return name + (dynamic_cast<const Fault*>(&cause) ? ", " : ": ") + cause.what();
}

Fault::Fault(const std::string& name, const std::exception& cause)
    : runtime_error(described(name, cause)), place{name}
{
    // The inner names go behind the own one, so the outermost stands first: "parts" around
    // "helmet" gives parts, helmet.
    if (const auto* inner = dynamic_cast<const Fault*>(&cause))
        place.insert(place.end(), inner->place.begin(), inner->place.end());
}

void modelText::allowOnly(const Json& json, std::initializer_list<std::string_view> members)
{
    // The readers use defaults for members that are absent, so a misspelt one would otherwise have
    // no effect and no message.
    for (const auto& [name, value] : json.items())
        if (std::find(members.begin(), members.end(), name) == members.end())
            in(name, [] { throw std::runtime_error("nothing is known about this"); });
}

// --- words and numbers

std::vector<std::string> modelText::split(const std::string& text, char separator)
{
    std::vector<std::string> words;
    std::istringstream in(text);
    // std::ws drops blanks before a word but not behind it, so "a , b" gives "a " and "b". With a
    // blank as separator, several in a row count as one. An empty text gives no words.
    for (std::string word; std::getline(in >> std::ws, word, separator);)
        words.push_back(word);
    return words;
}

const Json& modelText::table(const Json& json, const char* key)
{
    // Static, because a reference is returned. Otherwise the result points into json, which has to
    // outlive it.
    static const Json none = Json::object();
    const auto found = json.find(key);
    return found == json.end() ? none : *found;
}

vec3 modelText::vector(const Json& from, const char* key, float otherwise)
{
    const auto [x, y, z] = numbers<3>(from.value(key, ""), {otherwise, otherwise, otherwise});
    return {x, y, z};
}

Json modelText::parse(const std::string& text)
{
    const Json own = Json::parse(text);
    Json result = Json::object();
    // Bases are merged from left to right, each with its own bases already in it, so a later one
    // wins over an earlier one and the model's own text over them all. merge_patch goes into
    // objects member by member, replaces other values whole and removes a member whose new value
    // is null.
    for (const std::string& base : split(own.value("based on", ""), ' ')) {
        const auto file = AssetSource::get().file("multi/models", base);
        if (!file)
            throw std::runtime_error("there is no model \"" + base + "\" to be based on");
        result.merge_patch(parse(file->text));
    }
    result.merge_patch(own);
    return result;
}

// --- looks

static Colour readColour(const Json& all, const std::string& role, float alpha, int depth = 0)
{
    const std::string text = all.value(role, "");
    // A role can name another role instead of a colour. The depth ends a circle of roles that name
    // each other, which would otherwise never stop.
    if (!text.starts_with('#') && all.contains(text) && depth < 8)
        return readColour(all, text, alpha, depth + 1);

    Colour result;
    // The first seven characters, such as #FFE35A, are the colour; the text behind them is for the
    // alpha.
    if (!parseColour(std::string_view(text).substr(0, 7), result))
        throw std::runtime_error("\"" + text + "\" is no colour for \"" + role + "\"");
    result.a = numbers<1>(text.substr(7), {alpha})[0];
    return result;
}

Palette modelText::palette(const Json& colours, float alpha)
{
    Palette result;
    for (const auto& [role, text] : colours.items())
        in(role, [&, &role = role] { result[role] = readColour(colours, role, alpha); });
    return result;
}

static void readLooks(Model& model, const Json& json)
{
    const Json& shared = table(json, "colours");
    forEach(json, "looks", [&](const std::string& name, const Json& own) {
        // Each look starts from the shared colours and changes the ones it names. Roles are looked
        // up after the merge, so a shared colour that refers to "trim" takes the trim of this
        // look.
        Json colours = shared;
        colours.merge_patch(own);
        model.looks.push_back({name, palette(colours)});
    });
    // A model without looks gets a nameless one, so look 0 exists and each joint has at least one
    // size.
    if (model.looks.empty())
        in("colours", [&] { model.looks.push_back({"", palette(shared)}); });
}

static int lookNamed(const Model& model, const std::string& name)
{
    // An empty name gives the first look, so a part without "from" is there in all of them.
    const int look = model.look(name);
    if (look < 0)
        throw std::runtime_error("there is no look \"" + name + "\"");
    return look;
}

// --- joints and pieces

static int jointNamed(const Model& model, const std::string& name)
{
    // No name means the root. While joints are being read, only those already in the list are
    // found, so a parent gets a lower index than its children, as Model::places needs.
    const int joint = name.empty() ? 0 : model.joint(name);
    if (joint < 0)
        throw std::runtime_error("there is no joint \"" + name + "\"");
    return joint;
}

static void readJoints(Model& model, const Json& json)
{
    // The root has to come first: index 0 is what jointNamed gives for an empty name and what
    // steady joints turn with.
    model.joints.push_back(
        {"root", -1, vec3(0), quat(1, 0, 0, 0), false, std::vector<float>(model.looks.size(), 1)});
    forEach(json, "joints", [&](const std::string& name, const Json& text) {
        allowOnly(text, {"on", "at", "turn", "steady", "grows"});
        Model::Joint joint{name,
                           jointNamed(model, text.value("on", "")),
                           vector(text, "at"),
                           fromAngles(vector(text, "turn")),
                           text.value("steady", false),
                           {}};
        joint.size.resize(model.looks.size(), 1);
        // A size holds from its look to the last one, until another entry replaces it. With five
        // looks, 1.2 from look 1 and then 1.5 from look 3 give 1, 1.2, 1.2, 1.5, 1.5. In the
        // reverse order 1.2 would overwrite the 1.5 as well.
        for (const auto& [look, size] : table(text, "grows").items())
            std::fill(joint.size.begin() + lookNamed(model, look), joint.size.end(), size.get<float>());
        model.joints.push_back(std::move(joint));
    });
}

static mat4 placed(vec3 at, vec3 turn, vec3 scale)
{
    // Works from right to left: scaled along the part's own axes, then turned, then moved.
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
        // A ring replaces "copies", which isn't read then. The parts stand at equal angles around
        // the y axis through at, each turned by its own angle. The shift is a share of one step: a
        // count of 4 with a shift of 0.5 gives 45, 135, 225 and 315.
        const auto [count, radius, height, shift] = numbers<4>(part["ring"], {});
        for (int i = 0; i < int(count); ++i) {
            const vec3 yaw(0, 360 * (float(i) + shift) / count, 0);
            places.push_back(placed(at + fromAngles(yaw) * vec3(0, height, radius), turn + yaw, scale));
        }
        return places;
    }
    // The "0" stands for one copy that isn't shifted, so a part without "copies" is still placed
    // once.
    for (const std::string& copy : split(part.value("copies", "0"), ',')) {
        const auto [x, y, z, pitch, roll, size] = numbers<6>(copy, {0, 0, 0, 0, 0, 1});
        places.push_back(placed(at + vec3(x, y, z), turn + vec3(pitch, 0, roll), scale * size));
    }
    return places;
}

// Parts for both sides are told for the left one.
static std::string rightOf(std::string joint)
{
    // "hand_l" becomes "hand_r". Other names stay as they are, and the second piece then remains
    // on the same joint.
    if (joint.ends_with("_l"))
        joint.back() = 'r';
    return joint;
}

static void readPart(Model& model, const std::string& name, const Json& part)
{
    allowOnly(part, {"on", "shape", "colour", "at", "turn", "scale", "from", "pair", "copies", "ring"});
    const std::string on = part.value("on", "");
    const std::string pair = part.value("pair", "");
    // Whatever "pair" says, apart from "upside down", reflects from left to right.
    const vec3 reflection = pair == "upside down" ? vec3(1, -1, 1) : vec3(-1, 1, 1);

    Model::Piece piece{name,
                       part.at("shape"),
                       part.value("colour", ""),
                       jointNamed(model, on),
                       lookNamed(model, part.value("from", "")),
                       mat4(1)};
    for (const mat4& place : partPlaces(part)) {
        piece.place = place;
        model.pieces.push_back(piece);
        if (pair.empty())
            continue;
        model.pieces.push_back(piece);
        // The reflection stands on the left and so applies to the finished place, in the space of
        // the joint: a piece at x 0.3 gets its twin at x -0.3, with its turn mirrored too.
        model.pieces.back().place = glm::scale(mat4(1), reflection) * place;
        // The reflected place now counts from the joint on the right instead of the left one.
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
        // Replaces the whole entry, so a joint that is named keeps nothing of what the pose held
        // for it before.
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
        // Both stay empty when the entry ends early or its number can't be read. An empty pose is
        // then looked up like any other name; an empty ease, like each word but "linear", gives
        // InOutQuad.
        std::string pose, ease;
        in >> seconds >> pose >> ease;
        if (!poses.contains(pose))
            throw std::runtime_error("there is no pose for \"" + entry + "\"");
        // Model::pose divides by the distance between two keys, so equal times are refused too.
        if (!keys.empty() && seconds <= keys.back().seconds)
            throw std::runtime_error("\"" + entry + "\" comes too late");
        keys.push_back({seconds, poses.at(pose), ease == "linear" ? Ease::Linear : Ease::InOutQuad});
    }
    if (keys.empty())
        throw std::runtime_error("a clip needs a pose, as in \"0 idle\"");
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
    forEach(json, "poses", [&](const std::string& name, const Json& joints) {
        // The first pose starts from rest, and the later ones start from a copy of it. If the
        // first bends an arm and the second names a leg alone, the arm is bent in both.
        Pose pose = first.value_or(Pose(model.joints.size()));
        readPose(pose, model, joints);
        if (!first)
            first = pose;
        poses[name] = std::move(pose);
    });

    auto clips = std::make_shared<Clips>();
    forEach(json, "clips", [&](const std::string& names, const Json& text) {
        allowOnly(text, {"seconds", "loops", "when", "keys", "events"});
        // One entry can make several clips: "walk run" gives two with the same values, each with
        // its own name as the condition unless "when" is there.
        for (const std::string& name : split(names, ' ')) {
            Clip clip;
            clip.name = name;
            clip.seconds = text.at("seconds");
            clip.loops = text.value("loops", false);
            clip.condition = text.value("when", name);
            clip.events = readEvents(text.value("events", ""));
            clips->push_back(std::move(clip));
            // Stored under the clip's name, by which Model::pose finds the keys.
            model.keys[name] = readKeys(poses, text.at("keys"));
        }
    });
    model.clips = std::move(clips);
}

// --- the whole

Model::Model(std::string ownName, const std::string& text) : Asset(std::move(ownName))
{
    // name is the member of Asset; ownName has been moved away by now.
    in("model " + name, [&] {
        const Json json = parse(text);
        // "based on" has to be in this list, because the merged text still contains it.
        allowOnly(json, {"based on", "soft", "falls into", "colours", "looks", "joints", "parts", "poses",
                         "clips"});
        soft = json.value("soft", false);
        fallsInto = json.value("falls into", "");
        readLooks(*this, json);
        readJoints(*this, json);
        forEach(json, "parts", [&](const std::string& key, const Json& part) { readPart(*this, key, part); });
        readClips(*this, json);
    });
}

} // namespace engine
