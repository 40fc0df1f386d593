#pragma once

#include <cstdint>
#include <string>
#include <unordered_map>
#include <vector>

#include "engine/assets/Model.h"

namespace engine {

struct MeshVertex
{
    vec3 at;
    std::array<int16_t, 4> normal;
    // The alpha says how the surface answers light, as in a Palette.
    std::array<uint8_t, 4> colour;

    bool operator==(const MeshVertex&) const = default;
};

// Turns the shapes of content into triangles:
//
//     ball w h d               an ellipsoid
//     box w h d r              its edges rounded by r
//     cyl rb rt h r            bottom and top radius; r, if given, cuts the edges
//     cone r h                 stands on its base
//     caps r len               an upright capsule
//     gem r h                  a six-sided crystal on its tip
//     lathe r,y[,colour] …     a profile turned round the y axis, bottom to top; a colour paints the wall
//                              from there on
//
// Sizes are full extents, centred on the origin unless said.
class MeshBuilder
{
public:
    // Sides is the share of their sides that round parts keep.
    explicit MeshBuilder(float sides) : share(sides) {}

    // Throws when the shape or one of its colours is unknown.
    void add(const std::string& shape, const std::string& colour, const Palette& palette, const mat4& place);

    std::vector<MeshVertex> vertices;
    std::vector<uint32_t> indices;

private:
    struct Corner
    {
        vec3 at;
        vec3 normal;
    };
    struct Ring
    {
        float radius;
        float height;
        Colour colour;
    };
    using Profile = std::vector<Ring>;

    void addShape(const std::string& kind, std::istream& numbers, const Colour& colour, const Colour& light);
    void addBox(vec3 size, float round, const Colour& colour);
    void addGem(float radius, float height, const Colour& lower, const Colour& upper);
    // Bends of the profile below the limit are smooth.
    void addLathe(const Profile& profile, float smoothBelow = 48);

    int sidesOf(float radius) const;
    int bandsOf(float radius) const;
    Profile arc(float radius, float from, float to, float lift, const Colour& colour) const;
    Profile straightened(const Profile& profile) const;

    void addTriangle(const Corner& a, const Corner& b, const Corner& c, const Colour& colour);
    void addQuad(const Corner& a, const Corner& b, const Corner& c, const Corner& d, const Colour& colour);
    uint32_t addVertex(const Corner& corner, const Colour& colour);

    const float share;
    // Of the piece that is being added.
    mat4 place{1};
    glm::mat3 normalPlace{1};
    std::unordered_multimap<size_t, uint32_t> known;
};

} // namespace engine
