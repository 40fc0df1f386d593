#include "engine/render/models/Shadows.h"

#include <GLES3/gl3.h>
#include <glm/gtc/constants.hpp>

#include "engine/render/Quality.h"
#include "engine/render/models/MeshBuilder.h"

namespace engine {

// --- corners of a piece

static vec3 sizeOf(std::span<const MeshVertex> piece)
{
    vec3 low(1e9f), high(-1e9f);
    for (const MeshVertex& vertex : piece) {
        low = glm::min(low, vertex.at);
        high = glm::max(high, vertex.at);
    }
    return high - low;
}

// One of so many directions that are spread evenly.
static vec3 direction(int number, int count)
{
    const float y = 1 - (float(number) * 2 + 1) / float(count);
    const float angle = float(number) * glm::pi<float>() * (3 - std::sqrt(5.0f));
    return {std::cos(angle) * std::sqrt(1 - y * y), y, std::sin(angle) * std::sqrt(1 - y * y)};
}

std::vector<vec3> Shadows::cornersOf(std::span<const MeshVertex> piece)
{
    const vec3 size = sizeOf(piece);
    const float longest = std::max({size.x, size.y, size.z});
    // Eyes, teeth and the like never reach over the edge of a shadow.
    if (longest < 0.12f)
        return {};

    const int count = int(Quality::get().sides * (longest > 0.6f ? 48 : 20));
    std::vector<vec3> corners;
    for (int i = 0; i < count; ++i) {
        const vec3 way = direction(i, count) / glm::max(size, vec3(1e-4f));
        const auto isLess = [way](const MeshVertex& a, const MeshVertex& b) {
            return glm::dot(a.at, way) < glm::dot(b.at, way);
        };
        const vec3 outermost = std::max_element(piece.begin(), piece.end(), isLess)->at;
        const auto isClose = [&](vec3 other) { return glm::distance(outermost, other) < longest * 0.1f; };
        if (std::none_of(corners.begin(), corners.end(), isClose))
            corners.push_back(outermost);
    }
    return corners;
}

bool Shadows::isOneBody(std::span<const MeshVertex> pieces)
{
    const vec3 size = sizeOf(pieces);
    return std::max({size.x, size.y, size.z}) < Quality::get().oneShadowBelow;
}

// --- outlines on the ground

// One side of the polygon round all points, which come in order from its one end to the other.
static void addSide(std::vector<vec2>& outline, auto from, auto to)
{
    const size_t first = outline.size();
    for (; from != to; ++from) {
        const auto isDent = [&] {
            const vec2 last = outline.back(), before = outline[outline.size() - 2];
            const vec2 way = last - before, next = *from - before;
            return way.x * next.y <= way.y * next.x;
        };
        while (outline.size() > first + 1 && isDent())
            outline.pop_back();
        outline.push_back(*from);
    }
    // The other side begins with it.
    outline.pop_back();
}

void Shadows::begin(const WorldView& seen)
{
    view = seen;
    polygons.clear();
}

void Shadows::add(std::span<const vec3> corners, const mat4& place)
{
    const vec3 light = WorldLight::direction();
    const mat4 rows = glm::transpose(place);
    const vec4 toX = rows[0] - rows[1] * (light.x / light.y);
    const vec4 toZ = rows[2] - rows[1] * (light.z / light.y);
    fallen.clear();
    for (const vec3& corner : corners)
        fallen.emplace_back(glm::dot(toX, vec4(corner, 1)), glm::dot(toZ, vec4(corner, 1)));

    std::sort(fallen.begin(), fallen.end(),
              [](vec2 a, vec2 b) { return a.x < b.x || (a.x == b.x && a.y < b.y); });
    outline.clear();
    addSide(outline, fallen.begin(), fallen.end());
    addSide(outline, fallen.rbegin(), fallen.rend());

    // Far ones are paler, like everything there.
    const float away = glm::distance(view.eye, vec3(place[3]));
    const float strength = 0.26f * glm::mix(1.0f, 0.25f, glm::smoothstep(32.0f, 120.0f, away));
    polygon.assign(outline.size(), EffectBatch::Point({}, {0.13f, 0.16f, 0.36f, strength}));
    for (size_t i = 0; i < outline.size(); ++i)
        polygon[i].at = {outline[i].x, 0.012f, outline[i].y};
    polygons.fan(polygon);
}

void Shadows::draw()
{
    WorldView clear = view;
    clear.light.mostHaze = 0;
    WorldShaders::get().useFlat(clear);
    // The stencil lets every point darken only once, however many shadows cover it.
    glEnable(GL_STENCIL_TEST);
    glStencilFunc(GL_EQUAL, 0, 0xFF);
    glStencilOp(GL_KEEP, GL_KEEP, GL_INCR);
    polygons.draw();
    glDisable(GL_STENCIL_TEST);
}

} // namespace engine
