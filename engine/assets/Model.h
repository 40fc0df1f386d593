#pragma once

#include <map>
#include <memory>
#include <span>
#include <string>
#include <vector>

#include "engine/anim/Animator.h"
#include "engine/assets/Assets.h"
#include "engine/core/Math.h"

namespace engine {

// Where a joint stands: relative to its parent in a pose, relative to the figure's feet once posed.
struct JointPlace
{
    quat turn{1, 0, 0, 0};
    vec3 move{0};
};

// A figure or building as text: solid pieces on joints, colours, poses and clips. docs/content.md tells
// its form. It needs no window: arrows leave from a posed hand in a test too.
class Model : public Asset
{
public:
    // Reads the text asset of that name in the bundle "multi/models" and keeps it. Throws when it is
    // missing or wrong.
    static std::shared_ptr<const Model> named(const std::string& name);

    // Others are what "based-on" names, found by the same call.
    Model(std::string name, const std::string& json);
    ~Model() override;

    struct Joint
    {
        std::string name;
        // Stands before it in the list; the first joint is the figure itself and its own parent.
        int parent;
        vec3 at;
        // How much larger what it holds is, from a certain look on.
        std::map<int, float> grow;
    };

    // A ball, box, lathe… in its place on a joint. Mirrored pieces have a mirrored place.
    struct Piece
    {
        int joint;
        std::string shape;
        std::string colour;
        mat4 place;
        // Only looks with this number or a higher one have it.
        int fromLook;
    };

    const std::vector<Joint>& joints() const;
    const std::vector<Piece>& pieces() const;
    // -1 for a name that it lacks.
    int joint(std::string_view name) const;

    // The looks that it can wear, such as a soldier's nine tiers; the first is worn if none is asked for.
    const std::vector<std::string>& looks() const;
    // The alpha says how the surface answers light: 0 matte, 0.5 shiny, 1 glowing.
    Colour colour(const std::string& role, const std::string& look) const;
    bool hasColour(const std::string& role, const std::string& look) const;

    // What an animator plays for it. Never empty for a figure.
    std::shared_ptr<const Clips> clips;

    // The joints as they stand at a second of a clip, in the order of joints(); without a clip as in the
    // first one.
    std::vector<JointPlace> pose(const Clip* clip, float seconds) const;

private:
    struct Data;
    std::unique_ptr<Data> data;
};

} // namespace engine
