/*
 * Collects coloured triangles in memory and draws them all in one call. The shapes append their
 * points, three to a triangle, and mark the buffer as stale; draw uploads only after a change, so
 * an unchanged batch is drawn again without a copy. No shader or blending is set here, so the
 * caller has to have them ready.
 */
#include "engine/render/EffectBatch.h"

#include <epoxy/gl.h>

namespace engine {

EffectBatch::Point::Point(vec3 at, const Colour& paint) : at(at)
{
    // The half rounds to the nearest step: 0.5 becomes 128. Clamping keeps brighter paint from
    // overflowing the byte.
    for (int i = 0; i < 4; ++i)
        colour[size_t(i)] = uint8_t(std::clamp(paint[i], 0.0f, 1.0f) * 255 + 0.5f);
}

EffectBatch::EffectBatch()
{
    glGenVertexArrays(1, &layout);
    glBindVertexArray(layout);
    glGenBuffers(1, &buffer);
    glBindBuffer(GL_ARRAY_BUFFER, buffer);
    glVertexAttribPointer(0, 3, GL_FLOAT, GL_FALSE, sizeof(Point), nullptr);
    // The shader has to take its colour at location 2, where bytes from 0 to 255 arrive as 0 to 1.
    glVertexAttribPointer(2, 4, GL_UNSIGNED_BYTE, GL_TRUE, sizeof(Point),
                          reinterpret_cast<const void*>(offsetof(Point, colour)));
    glEnableVertexAttribArray(0);
    glEnableVertexAttribArray(2);
    glBindVertexArray(0);
}

EffectBatch::~EffectBatch()
{
    glDeleteBuffers(1, &buffer);
    glDeleteVertexArrays(1, &layout);
}

void EffectBatch::triangle(const Point& a, const Point& b, const Point& c)
{
    points.insert(points.end(), {a, b, c});
    changed = true;
}

void EffectBatch::quad(const Point& a, const Point& b, const Point& c, const Point& d)
{
    // The corners have to follow the outline, since a to c is the diagonal both triangles share.
    triangle(a, b, c);
    triangle(a, c, d);
}

void EffectBatch::disc(vec3 centre, vec2 radius, const Colour& middle, const Colour& rim, int sides)
{
    const auto onRim = [&](int i) {
        const float angle = glm::radians(360.0f * float(i) / float(sides));
        return Point(centre + vec3(std::sin(angle) * radius.x, 0, std::cos(angle) * radius.y), rim);
    };
    for (int i = 0; i < sides; ++i)
        triangle(Point(centre, middle), onRim(i), onRim(i + 1));
}

void EffectBatch::softShadow(vec3 at, vec2 foot)
{
    const vec3 dark(0.12f, 0.14f, 0.30f);
    const vec2 radius = foot * 1.5f;
    // Lies just above height 0, however high the thing itself is, and fades out towards the rim. A
    // foot 0.3 wide gives a radius of 0.45 and 12 sides.
    disc({at.x, 0.01f, at.z}, radius, Colour(dark, 0.34f), Colour(dark, 0), radius.x < 0.5f ? 12 : 20);
}

void EffectBatch::clear()
{
    points.clear();
    changed = true;
}

void EffectBatch::draw()
{
    if (points.empty())
        return;
    glBindVertexArray(layout);
    if (changed) {
        glBindBuffer(GL_ARRAY_BUFFER, buffer);
        glBufferData(GL_ARRAY_BUFFER, GLsizeiptr(points.size() * sizeof(Point)), points.data(),
                     GL_DYNAMIC_DRAW);
        changed = false;
    }
    glDrawArrays(GL_TRIANGLES, 0, GLsizei(points.size()));
}

} // namespace engine
