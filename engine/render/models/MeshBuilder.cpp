/*
 * Parses a line of text that describes a shape and appends its triangles to one growing list of
 * vertices and indices. Round shapes become a profile of rings that addLathe turns round the y
 * axis, while boxes and gems compute their own corners. Both ways end in addTriangle, which
 * settles the winding, and addVertex, which places, packs and shares the corners. The placement
 * and the table of known vertices belong to the piece being added, so add() sets them before
 * anything else runs.
 */
#include "engine/render/models/MeshBuilder.h"

#include <sstream>
#include <stdexcept>

#define GLM_ENABLE_EXPERIMENTAL
#include <glm/gtx/closest_point.hpp>

namespace engine {

static const Colour& colourOf(const Palette& palette, std::string_view role)
{
    const auto found = palette.find(role);
    if (found == palette.end())
        throw std::runtime_error("no colour for \"" + std::string(role) + "\"");
    return found->second;
}

void MeshBuilder::add(const std::string& shape, const std::string& role, const Palette& palette,
                      const mat4& at)
{
    place = at;
    // The inverse transpose keeps normals at right angles to their surface when the placement
    // scales the axes differently.
    normalPlace = glm::transpose(glm::inverse(glm::mat3(at)));
    // Vertices are shared only within one piece, so each call appends its own and a caller can
    // find a piece by the count before it.
    known.clear();

    std::istringstream in(shape);
    std::string kind;
    in >> kind;
    if (kind != "lathe") {
        const Colour& colour = colourOf(palette, role);
        // The lighter tone is optional: a role "ice" looks for "iceL" and otherwise uses its own
        // colour twice. Only the gem makes use of it.
        const auto light = palette.find(role + "L");
        addShape(kind, in, colour, light == palette.end() ? colour : light->second);
        return;
    }

    Profile profile;
    // The ring lives outside the loop because its colour carries over: in "lathe 0,0 0.5,0,trim
    // 0.5,1" the third ring is still painted with trim.
    Ring ring{0, 0, role.empty() ? white : colourOf(palette, role)};
    char comma = 0;
    while (in >> ring.radius >> comma >> ring.height) {
        std::string changed;
        if (in.peek() == ',' && in.get() && in >> changed)
            ring.colour = colourOf(palette, changed);
        profile.push_back(ring);
    }
    addLathe(straightened(profile));
}

void MeshBuilder::addShape(const std::string& kind, std::istream& in, const Colour& colour,
                           const Colour& light)
{
    // Measures left out stay 0, so a box with three numbers has sharp edges.
    std::array<float, 4> n{};
    for (float& number : n)
        in >> number;
    // Reading must have run into the end of the text. A fifth number or a stray word leaves
    // something behind and is refused.
    if (!in.eof())
        throw std::runtime_error("can't read the measures of \"" + kind + "\"");

    if (kind == "ball") {
        // The ball is built round with its largest half extent and then squeezed. Measures of 2 1
        // 1 give a radius of 1 and a scale of 1, 0.5, 0.5. The normals need a new matrix, as the
        // squeeze came after add() had made the first.
        const vec3 half = vec3(n[0], n[1], n[2]) * 0.5f;
        const float radius = std::max({half.x, half.y, half.z});
        place = glm::scale(place, half / radius);
        normalPlace = glm::transpose(glm::inverse(glm::mat3(place)));
        addLathe(arc(radius, -90, 90, 0, colour), 180);
    } else if (kind == "box") {
        addBox({n[0], n[1], n[2]}, n[3], colour);
    } else if (kind == "cyl") {
        const auto [bottom, top, height, cut] = n;
        // The profile runs from axis to axis, so both ends are closed. Measures of 0.5 0.5 1 0.1
        // give the radii 0, 0.4, 0.5, 0.5, 0.4, 0 at the heights -0.5, -0.5, -0.4, 0.4, 0.5, 0.5.
        Profile profile{{0, -height / 2, colour}, {bottom - cut, -height / 2, colour}};
        if (cut > 0) {
            profile.push_back({bottom, -height / 2 + cut, colour});
            profile.push_back({top, height / 2 - cut, colour});
        }
        profile.push_back({top - cut, height / 2, colour});
        profile.push_back({0, height / 2, colour});
        addLathe(straightened(profile));
    } else if (kind == "cone") {
        addLathe({{0, 0, colour}, {n[0], 0, colour}, {0, n[1], colour}});
    } else if (kind == "caps") {
        // The length includes both round ends. With a radius of 0.3 and a length of 1.6, the arcs
        // are centred 0.5 below and above the middle, and the wall between them comes from joining
        // the two profiles.
        const float straight = n[1] / 2 - n[0];
        Profile profile = arc(n[0], -90, 0, -straight, colour);
        const Profile upper = arc(n[0], 0, 90, straight, colour);
        profile.insert(profile.end(), upper.begin(), upper.end());
        addLathe(profile, 180);
    } else if (kind == "gem") {
        addGem(n[0], n[1], colour, light);
    } else {
        throw std::runtime_error("there is no shape \"" + kind + "\"");
    }
}

// --- round shapes

int MeshBuilder::sidesOf(float radius) const
{
    // A radius of 0.3 has 14 sides, of which a share of 0.5 leaves 7. Fewer than 4 would no longer
    // enclose a round shape.
    const int sides = radius < 0.05f ? 6 : radius <= 0.12f ? 8 : radius <= 0.5f ? 14 : 22;
    return std::max(4, int(std::lround(float(sides) * share)));
}

// From the lower to the upper pole of a ball.
int MeshBuilder::bandsOf(float radius) const
{
    const int bands = radius < 0.06f ? 4 : radius < 0.5f ? 7 : 9;
    return std::max(4, int(std::lround(float(bands) * share)));
}

// A piece of a circle round the axis; angles are degrees above the horizon.
MeshBuilder::Profile MeshBuilder::arc(float radius, float from, float to, float lift,
                                      const Colour& colour) const
{
    // The bands of a half circle are shared out by angle and rounded up: of 7 bands, a quarter
    // circle gets 4.
    const int steps = int(std::ceil(float(bandsOf(radius)) * (to - from) / 180));
    Profile profile;
    for (int i = 0; i <= steps; ++i) {
        const float angle = glm::radians(from + (to - from) * float(i) / float(steps));
        profile.push_back(
            {std::max(0.0f, radius * std::cos(angle)), lift + radius * std::sin(angle), colour});
    }
    // The cosine of a right angle isn't quite 0, but a pole must be a point.
    for (Ring& ring : profile)
        if (ring.radius < radius * 1e-4f)
            ring.radius = 0;
    return profile;
}

// Without the rings whose bend is too slight to be seen at this share of the sides.
MeshBuilder::Profile MeshBuilder::straightened(const Profile& profile) const
{
    constexpr float slightestWithoutSides = 0.04f;
    // At a full share this is 0 and no ring is dropped; a share of 0.5 lets rings go that lie less
    // than 0.02 off the line.
    const float slightest = (1 - share) * slightestWithoutSides;
    const auto pointOf = [](const Ring& ring) { return vec2(ring.radius, ring.height); };

    Profile kept;
    size_t last = 0;
    // Tells whether a straight wall from the last kept ring to this one can stand in for all the
    // rings between them.
    const auto isBridged = [&](size_t next) {
        const vec2 from = pointOf(profile[last]), to = pointOf(profile[next]);
        // A thin rod would vanish between its poles.
        if (from.x == 0 && to.x == 0)
            return false;
        // A wall takes the colour of its lower ring, so a ring that changes the colour has to
        // stay. The limit of a third of the radius keeps thin parts from losing their shape.
        return std::all_of(&profile[last + 1], &profile[next], [&](const Ring& ring) {
            const float off = glm::distance(pointOf(ring), glm::closestPointOnLine(pointOf(ring), from, to));
            return ring.colour == profile[last].colour && off < std::min(slightest, ring.radius / 3);
        });
    };
    // Every ring skipped since the last kept one is measured again, so small deviations can't add
    // up along a long curve. The first and last rings always stay, as they close the shape.
    for (size_t i = 0; i < profile.size(); ++i)
        if (i == 0 || i + 1 == profile.size() || !isBridged(i + 1)) {
            kept.push_back(profile[i]);
            last = i;
        }
    return kept;
}

// The normal between two walls of a profile; that of the first one where they meet in an edge.
static vec2 smoothed(vec2 own, vec2 other, float limit)
{
    // Both walls at a smooth bend arrive at the same sum, so their shared ring gets one normal and
    // shows no seam.
    return glm::dot(own, other) > limit ? glm::normalize(own + other) : own;
}

// Builds one band of triangles for each pair of neighbouring rings, which must not coincide, since
// a wall without length has no normal. The widest ring decides the number of sides for all of
// them, so the bands meet corner to corner.
void MeshBuilder::addLathe(const Profile& profile, float smoothBelow)
{
    float widest = 0;
    for (const Ring& ring : profile)
        widest = std::max(widest, ring.radius);
    const int sides = sidesOf(widest);
    // Normals are compared by their cosine. At 48 degrees the limit is about 0.67: a bevel of 45
    // degrees (0.71) is smoothed and a right angle (0) stays an edge. At 180 degrees the small
    // margin puts the limit below -1, so everything is smooth.
    const float limit = std::cos(glm::radians(smoothBelow)) - 1e-4f;

    std::vector<vec2> normals;
    for (size_t i = 0; i + 1 < profile.size(); ++i) {
        const vec2 way(profile[i + 1].radius - profile[i].radius, profile[i + 1].height - profile[i].height);
        // Turning the way by a right angle points outwards as long as the profile runs from bottom
        // to top: a wall going straight up gets (1, 0), a floor going outwards (0, -1).
        normals.push_back(glm::normalize(vec2(way.y, -way.x)));
    }

    for (size_t i = 0; i < normals.size(); ++i) {
        const Ring& low = profile[i];
        const Ring& high = profile[i + 1];
        // Across a pole, the wall goes on with its own mirror image.
        const vec2 across(-normals[i].x, normals[i].y);
        // Where a pole is blunt enough to be smoothed, the sum with the mirror image lies along
        // the axis, and all its triangles agree on one normal. A pointed tip keeps the slope of
        // its wall.
        const vec2 before = low.radius == 0 ? across : i > 0 ? normals[i - 1] : normals[i];
        const vec2 after = high.radius == 0 ? across : i + 1 < normals.size() ? normals[i + 1] : normals[i];
        const vec2 lowNormal = smoothed(normals[i], before, limit);
        const vec2 highNormal = smoothed(normals[i], after, limit);

        const auto corner = [&](const Ring& ring, vec2 normal, float side) {
            const float angle = glm::radians(360 * side / float(sides));
            const vec3 out(std::sin(angle), 0, std::cos(angle));
            return Corner{out * ring.radius + vec3(0, ring.height, 0), out * normal.x + vec3(0, normal.y, 0)};
        };
        for (int k = 0; k < sides; ++k) {
            // A pole is a single point, so its corner takes the direction halfway along the side,
            // which matters for the normals of a pointed tip.
            const float left = float(k), right = left + 1, middle = left + 0.5f;
            if (low.radius == 0)
                addTriangle(corner(low, lowNormal, middle), corner(high, highNormal, left),
                            corner(high, highNormal, right), low.colour);
            else if (high.radius == 0)
                addTriangle(corner(low, lowNormal, left), corner(low, lowNormal, right),
                            corner(high, highNormal, middle), low.colour);
            else
                addQuad(corner(low, lowNormal, left), corner(low, lowNormal, right),
                        corner(high, highNormal, right), corner(high, highNormal, left), low.colour);
        }
    }
}

// --- shapes with corners

void MeshBuilder::addBox(vec3 size, float round, const Colour& colour)
{
    // Only a large box at full share gets two steps for each rounded edge; the others make do with
    // one flat bevel.
    const int steps = std::max({size.x, size.y, size.z}) > 0.5f && share >= 1 ? 2 : 1;
    // Nobody sees so small a curve on what is so far away.
    if (share <= 0.5f && round <= 0.05f)
        round = 0;
    // The rounding is added back on top of this core: a box of 2 1 1 rounded by 0.1 has a core
    // reaching 0.9, 0.4 and 0.4 from the middle.
    const vec3 inner = size * 0.5f - round;

    // A point on the rounded corner that lies in the direction of signs: steps is shared out among the
    // three axes.
    const auto corner = [&](vec3 signs, int x, int y, int z) {
        const vec3 normal = glm::normalize(signs * vec3(float(x), float(y), float(z)));
        return Corner{signs * inner + normal * round, normal};
    };

    // Each of the eight corners is an eighth of a ball, cut into steps times steps triangles: one,
    // or four with two steps. Without rounding these have no area and are left out.
    for (const float x : {-1.0f, 1.0f})
        for (const float y : {-1.0f, 1.0f})
            for (const float z : {-1.0f, 1.0f})
                for (int i = 0; i < steps && round > 0; ++i)
                    for (int j = 0; j < steps - i; ++j) {
                        const vec3 signs(x, y, z);
                        const int k = steps - i - j;
                        addTriangle(corner(signs, i, j, k), corner(signs, i + 1, j, k - 1),
                                    corner(signs, i, j + 1, k - 1), colour);
                        // The triangle that points the other way and fills the gap between its
                        // neighbours; the last row has none.
                        if (k > 1)
                            addTriangle(corner(signs, i + 1, j + 1, k - 2), corner(signs, i + 1, j, k - 1),
                                        corner(signs, i, j + 1, k - 1), colour);
                    }

    // Each axis in turn has two faces across it and four edges along it.
    for (int axis = 0; axis < 3; ++axis) {
        // Takes signs and shares in the order of the current axis and the two after it, and turns
        // them back to x, y, z. For axis 1, a goes to y, b to z and c to x.
        const auto at = [&](float a, float b, float c, int i, int j, int k) {
            const std::array<float, 3> signs{a, b, c};
            const std::array<int, 3> shares{i, j, k};
            const auto turned = [axis](int n) { return size_t((n - axis + 3) % 3); };
            return corner({signs[turned(0)], signs[turned(1)], signs[turned(2)]}, shares[turned(0)],
                          shares[turned(1)], shares[turned(2)]);
        };
        for (const float a : {-1.0f, 1.0f}) {
            addQuad(at(a, -1, -1, steps, 0, 0), at(a, 1, -1, steps, 0, 0), at(a, 1, 1, steps, 0, 0),
                    at(a, -1, 1, steps, 0, 0), colour);
            // Edge strips have no share along their own axis, so their normals stand at right
            // angles to it and match those of the corners and faces they touch.
            for (const float b : {-1.0f, 1.0f})
                for (int i = 0; i < steps && round > 0; ++i)
                    addQuad(at(-1, a, b, 0, i, steps - i), at(1, a, b, 0, i, steps - i),
                            at(1, a, b, 0, i + 1, steps - i - 1), at(-1, a, b, 0, i + 1, steps - i - 1),
                            colour);
        }
    }
}

void MeshBuilder::addGem(float radius, float height, const Colour& lower, const Colour& upper)
{
    // Facets differ in tone, or a crystal in flat light would look like a blot.
    static constexpr std::array<float, 6> tones{0.87f, 1, 0.85f, 1, 0.93f, 1};
    // The facet on this side is mixed a tenth towards white instead of being multiplied by a tone.
    static constexpr int whitish = 3;

    const std::array<vec2, 4> profile{
        {{0, 0}, {radius, height * 0.38f}, {radius * 0.82f, height * 0.62f}, {0, height}}};
    for (int side = 0; side < 6; ++side) {
        const auto point = [&](vec2 ring, float shift) {
            const float angle = glm::radians(60 * (float(side) + shift));
            return vec3(std::sin(angle) * ring.x, ring.y, std::cos(angle) * ring.x);
        };
        for (size_t i = 0; i < 3; ++i) {
            const Colour& base = i == 2 ? upper : lower;
            const vec3 tone =
                side == whitish ? glm::mix(vec3(base), vec3(1), 0.1f) : vec3(base) * tones[size_t(side)];
            // The tone leaves the alpha alone, because it says how the surface answers light.
            const Colour colour(tone, base.a);

            const vec3 a = point(profile[i], -0.5f), b = point(profile[i], 0.5f);
            const vec3 c = point(profile[i + 1], 0.5f), d = point(profile[i + 1], -0.5f);
            const vec3 outward = point({1, 0}, 0);
            // Adding opposite edges gives one direction up the facet and one across it, even at
            // the tips, where two of the four corners coincide.
            vec3 normal = glm::normalize(glm::cross(c + d - a - b, b + c - a - d));
            if (glm::dot(normal, outward) < 0)
                normal = -normal;
            // The lowest facet has a and b in one point and the highest c and d, so each needs
            // only one triangle; the middle one needs both.
            if (i > 0)
                addTriangle({a, normal}, {b, normal}, {c, normal}, colour);
            if (i < 2)
                addTriangle({a, normal}, {c, normal}, {d, normal}, colour);
        }
    }
}

// --- triangles

void MeshBuilder::addQuad(const Corner& a, const Corner& b, const Corner& c, const Corner& d,
                          const Colour& colour)
{
    // The corners must follow each other round the rim, as the cut runs from a to c.
    addTriangle(a, b, c, colour);
    addTriangle(a, c, d, colour);
}

// Callers may pass corners in either order: the winding is checked against the placed normals and
// swapped where it disagrees.
void MeshBuilder::addTriangle(const Corner& a, const Corner& b, const Corner& c, const Colour& colour)
{
    const uint32_t first = addVertex(a, colour);
    uint32_t second = addVertex(b, colour);
    uint32_t third = addVertex(c, colour);

    // The front is where the normals point, also in a mirrored piece.
    const vec3 front =
        glm::cross(vertices[second].at - vertices[first].at, vertices[third].at - vertices[first].at);
    if (glm::dot(front, normalPlace * (a.normal + b.normal + c.normal)) < 0)
        std::swap(second, third);
    indices.insert(indices.end(), {first, second, third});
}

uint32_t MeshBuilder::addVertex(const Corner& corner, const Colour& colour)
{
    const vec3 normal = glm::normalize(normalPlace * corner.normal) * 32767.0f;
    // The clamp keeps the conversion to bytes in range, and the half rounds to the nearest: 0.5
    // becomes 128 and 1 stays 255.
    const Colour bytes = glm::clamp(colour, 0.0f, 1.0f) * 255.0f + 0.5f;
    MeshVertex vertex{vec3(place * vec4(corner.at, 1)),
                      {int16_t(normal.x), int16_t(normal.y), int16_t(normal.z), 0},
                      {uint8_t(bytes.r), uint8_t(bytes.g), uint8_t(bytes.b), uint8_t(bytes.a)}};

    // Neighbours compute the same corner with the last bits of their numbers differing.
    const glm::ivec3 rounded(glm::round(vertex.at * 8192.0f));
    const size_t key =
        size_t(rounded.x) * 73856093u ^ size_t(rounded.y) * 19349663u ^ size_t(rounded.z) * 83492791u;
    // The key knows only the position, so one key can hold several vertices: the corner of a sharp
    // box needs three, one for each face.
    const auto [from, to] = known.equal_range(key);
    for (auto it = from; it != to; ++it) {
        const MeshVertex& old = vertices[it->second];
        // Normals may differ by less than 64 of 32767, about 0.002, while colours must be equal.
        // The vertex that came first is kept as it is.
        if (old.colour == vertex.colour && std::abs(old.normal[0] - vertex.normal[0]) < 64 &&
            std::abs(old.normal[1] - vertex.normal[1]) < 64 &&
            std::abs(old.normal[2] - vertex.normal[2]) < 64)
            return it->second;
    }
    vertices.push_back(vertex);
    known.emplace(key, uint32_t(vertices.size() - 1));
    return uint32_t(vertices.size() - 1);
}

} // namespace engine
