#pragma once

#include <map>
#include <memory>
#include <string>
#include <vector>

#include "engine/assets/Assets.h"
#include "engine/assets/Clip.h"
#include "engine/core/Math.h"

namespace engine {

// How a joint is turned, moved and scaled away from its rest.
struct JointPose
{
    quat turn{1, 0, 0, 0};
    vec3 move{0};
    float size = 1;
};

// One entry for each joint of a model.
using Pose = std::vector<JointPose>;

// The pose between two: 0 is from, 1 is to.
Pose blend(const Pose& from, const Pose& to, float share);

// Colours by their role: "skin", "trim"… The alpha says how the surface answers light: 0 matte, 0.5 shiny,
// 1 glowing.
using Palette = std::map<std::string, Colour, std::less<>>;

// A figure or building as text: solid pieces on joints, looks, poses and clips; docs/models.md tells its
// form.
class Model : public Asset
{
public:
    // Reads the text asset of that name in the bundle "multi/models" and keeps it. Throws when it is
    // missing or wrong.
    static std::shared_ptr<const Model> named(const std::string& name);

    // What the text is based on is looked for in the same bundle.
    Model(std::string name, const std::string& json);

    struct Joint
    {
        std::string name;
        // Stands before it in the list. The first joint is the figure itself and has none: -1.
        int parent;
        vec3 at;
        // Its turn at rest.
        quat turn;
        // What a hand holds keeps its direction, however the arm turns: its poses are seen from the feet.
        bool steady;
        // How large it is in each look, with all that it carries.
        std::vector<float> size;
    };

    // A ball, box, lathe… on a joint.
    struct Piece
    {
        // That of its part.
        std::string name;
        std::string shape;
        // Where the shape names none.
        std::string colour;
        int joint;
        // Looks before this one lack it.
        int fromLook;
        // Reflects, for the second of a pair.
        mat4 place;
    };

    // What it can wear, such as a soldier's nine tiers.
    struct Look
    {
        std::string name;
        Palette colours;
    };

    struct PoseKey
    {
        float seconds;
        Pose pose;
        // How the figure gets here from the key before.
        Ease ease;
    };

    std::vector<Joint> joints;
    std::vector<Piece> pieces;
    std::vector<Look> looks;
    // What an animator plays for it; the first is its idle state.
    std::shared_ptr<const Clips> clips;
    // By the name of the clip.
    std::map<std::string, std::vector<PoseKey>> keys;

    // Made of cotton: light from all sides, and no shadow.
    bool soft = false;
    // The effect of its pieces when it fades; it may be empty.
    std::string fallsInto;

    // Both are -1 for a name that it lacks; without a name the look is the first one.
    int joint(std::string_view name) const;
    int look(std::string_view name) const;

    // The pose at a second of a clip; without a clip, at the start of the first one.
    Pose pose(const Clip* clip, float seconds) const;
    // Where the joints of a posed figure stand, seen from its feet.
    std::vector<mat4> places(const Pose& pose, int look) const;
};

} // namespace engine
