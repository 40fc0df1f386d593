/*
 * Finds models by name and works out where their joints stand at a moment of a clip. pose picks
 * the keys around that moment and blends them, then places turns the result into one matrix for
 * each joint. Joints are matched by index throughout, so a Pose needs an entry for each of them.
 */
#include "engine/assets/Model.h"

#include <stdexcept>

#include "engine/assets/Bundle.h"

namespace engine {

std::shared_ptr<const Model> Model::named(const std::string& name)
{
    static std::map<std::string, std::shared_ptr<const Model>> known;
    // Adds an empty entry for a new name. If loading throws, the entry stays empty and the next
    // call tries again.
    auto& model = known[name];
    if (!model) {
        const auto text = AssetSource::get().file("multi/models", name);
        if (!text)
            throw std::runtime_error("there is no model \"" + name + "\"");
        model = std::make_shared<Model>(name, text->text);
    }
    return model;
}

int Model::joint(std::string_view name) const
{
    for (size_t i = 0; i < joints.size(); ++i)
        if (joints[i].name == name)
            return int(i);
    return -1;
}

int Model::look(std::string_view name) const
{
    if (name.empty())
        return 0;
    for (size_t i = 0; i < looks.size(); ++i)
        if (looks[i].name == name)
            return int(i);
    return -1;
}

Pose blend(const Pose& from, const Pose& to, float share)
{
    Pose result(to.size());
    for (size_t i = 0; i < to.size(); ++i)
        result[i] = {glm::slerp(from[i].turn, to[i].turn, share), glm::mix(from[i].move, to[i].move, share),
                     glm::mix(from[i].size, to[i].size, share)};
    return result;
}

Pose Model::pose(const Clip* clip, float seconds) const
{
    const auto found = keys.find(clip ? clip->name : clips->empty() ? "" : clips->front().name);
    if (found == keys.end())
        return Pose(joints.size());

    const auto& all = found->second;
    const auto next =
        std::find_if(all.begin(), all.end(), [&](const PoseKey& k) { return k.seconds > seconds; });
    // The model's text gives each clip at least one key, so next can be read here.
    if (next == all.begin())
        return next->pose;
    const auto last = std::prev(next);
    if (next == all.end())
        return last->pose;
    // Between keys at 0 and 0.4, second 0.1 gives a share of 0.25 before easing.
    const float share = (seconds - last->seconds) / (next->seconds - last->seconds);
    return blend(last->pose, next->pose, ease(next->ease, share));
}

std::vector<mat4> Model::places(const Pose& pose, int look) const
{
    std::vector<mat4> result(joints.size());
    for (size_t i = 0; i < joints.size(); ++i) {
        const Joint& joint = joints[i];
        // Parents stand before their children in the list, so this matrix is finished already.
        const mat4 parent = joint.parent < 0 ? mat4(1) : result[size_t(joint.parent)];
        // A steady joint takes turn and scale from the root, but its place still from its parent,
        // below.
        const glm::mat3 frame(joint.steady ? result[0] : parent);
        // The turn at rest applies first, then that of the pose. The sizes go into the matrix, so
        // children inherit them.
        const glm::mat3 turned =
            frame * glm::mat3_cast(pose[i].turn * joint.turn) * pose[i].size * joint.size[size_t(look)];
        result[i] = mat4(turned);
        result[i][3] = parent * vec4(joint.at + pose[i].move, 1);
    }
    return result;
}

} // namespace engine
