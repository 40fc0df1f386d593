/*
 * Gathers coloured triangles in memory and draws them with one indexed call. Every shape comes
 * down to fan, which appends points and indices and marks the batch as changed. draw sends both
 * lists to the GPU only if that mark is set, so an unchanged batch can be drawn again without an
 * upload.
 */
#include "engine/render/effects/EffectBatch.h"

#include <GLES3/gl3.h>

namespace engine {

EffectBatch::Point::Point(vec3 at, const Colour& paint) : at(at)
{
    // The clamp keeps the value within a byte, and the added half rounds: 0.34 becomes 87.
    for (int i = 0; i < 4; ++i)
        colour[size_t(i)] = uint8_t(std::clamp(paint[i], 0.0f, 1.0f) * 255 + 0.5f);
}

EffectBatch::EffectBatch()
{
    glGenVertexArrays(1, &layout);
    glBindVertexArray(layout);
    glGenBuffers(2, buffers.data());
    glBindBuffer(GL_ARRAY_BUFFER, buffers[0]);
    glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, buffers[1]);
    glVertexAttribPointer(0, 3, GL_FLOAT, GL_FALSE, sizeof(Point), nullptr);
    glVertexAttribPointer(2, 4, GL_UNSIGNED_BYTE, GL_TRUE, sizeof(Point),
                          reinterpret_cast<const void*>(offsetof(Point, colour)));
    glEnableVertexAttribArray(0);
    glEnableVertexAttribArray(2);
    glBindVertexArray(0);
}

EffectBatch::~EffectBatch()
{
    glDeleteBuffers(2, buffers.data());
    glDeleteVertexArrays(1, &layout);
}

void EffectBatch::fan(std::span<const Point> corners)
{
    const auto first = uint32_t(points.size()), end = first + uint32_t(corners.size());
    points.insert(points.end(), corners.begin(), corners.end());
    // With four corners starting at 10 this gives 10 11 12 and 10 12 13. Fewer than three give no
    // triangle.
    for (uint32_t i = first + 2; i < end; ++i) {
        indices.push_back(first);
        indices.push_back(i - 1);
        indices.push_back(i);
    }
    changed = true;
}

void EffectBatch::triangle(const Point& a, const Point& b, const Point& c)
{
    fan(std::array{a, b, c});
}

void EffectBatch::quad(const Point& a, const Point& b, const Point& c, const Point& d)
{
    fan(std::array{a, b, c, d});
}

void EffectBatch::disc(vec3 centre, vec2 radius, const Colour& middle, const Colour& rim, int sides)
{
    // One point for the middle and one more than sides for the rim, whose last repeats its first
    // to close the ellipse.
    std::vector<Point> corners(size_t(sides) + 2, Point(centre, rim));
    corners[0] = Point(centre, middle);
    for (int i = 0; i <= sides; ++i) {
        const float angle = glm::radians(360.0f * float(i) / float(sides));
        corners[size_t(i) + 1].at += vec3(std::sin(angle) * radius.x, 0, std::cos(angle) * radius.y);
    }
    fan(corners);
}

void EffectBatch::softShadow(vec3 at, vec2 foot)
{
    const vec3 dark(0.12f, 0.14f, 0.30f);
    const vec2 radius = foot * 1.5f;
    // Lifted a little from height 0, where it would share its depth with a ground lying there.
    disc({at.x, 0.01f, at.z}, radius, Colour(dark, 0.34f), Colour(dark, 0), radius.x < 0.5f ? 12 : 20);
}

void EffectBatch::clear()
{
    // The changed mark can stay as it is: draw skips an empty batch, and the next fan sets it.
    points.clear();
    indices.clear();
}

static void fill(GLenum target, unsigned buffer, const auto& content)
{
    glBindBuffer(target, buffer);
    glBufferData(target, GLsizeiptr(content.size() * sizeof content[0]), content.data(), GL_DYNAMIC_DRAW);
}

void EffectBatch::draw()
{
    if (indices.empty())
        return;
    // Comes before the uploads, as binding the index buffer changes whichever vertex array is
    // bound.
    glBindVertexArray(layout);
    if (std::exchange(changed, false)) {
        fill(GL_ARRAY_BUFFER, buffers[0], points);
        fill(GL_ELEMENT_ARRAY_BUFFER, buffers[1], indices);
    }
    glDrawElements(GL_TRIANGLES, GLsizei(indices.size()), GL_UNSIGNED_INT, nullptr);
}

} // namespace engine
