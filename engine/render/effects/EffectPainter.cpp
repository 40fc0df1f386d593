/*
 * Turns an effect plan into triangles and solid models for one moment in time. For each part that
 * is active, paint works out size, alpha, random seed and placement and leaves them in members;
 * paintPart then calls the method for the shape, which reads them, mostly through on, facing,
 * colour and chance. No movement is stored between calls: positions follow from the time and the
 * number alone, so the same input gives the same picture.
 */
#include "engine/render/effects/EffectPainter.h"

namespace engine {

// The camera matrix leads from camera to world, so its columns hold the right, the up and the
// position of the eye.
EffectPainter::EffectPainter(Canvas canvas, const mat4& camera)
    : canvas(std::move(canvas)), eye(camera[3]), right(camera[0]), up(camera[1])
{
}

void EffectPainter::paint(const EffectPlan& plan, const Palette& colours, const mat4& at, float seconds,
                          int number)
{
    palette = &colours;
    time = seconds;
    seed = number;
    for (size_t i = 0; i < plan.parts.size(); ++i) {
        part = &plan.parts[i];
        if (seconds < part->from || seconds > part->until)
            continue;
        size = part->size.at(seconds);
        alpha = part->alpha.at(seconds);
        dice = number * 31 + int(i) * 1009;
        place = glm::translate(at, part->at) * glm::mat4_cast(part->turn);
        if (size > 0 && alpha > 0)
            paintPart();
    }
}

void EffectPainter::paintPart()
{
    switch (part->shape) {
    case EffectPlan::Shape::Bits:
        return paintBits();
    case EffectPlan::Shape::Disc:
        return paintDisc();
    case EffectPlan::Shape::Ring:
        return paintRing();
    case EffectPlan::Shape::Cracks:
        return paintCracks();
    case EffectPlan::Shape::Wall:
        return paintWall();
    case EffectPlan::Shape::Zigzags:
        return paintZigzags();
    case EffectPlan::Shape::Star:
        return paintStar();
    case EffectPlan::Shape::Tips:
        return paintTips();
    case EffectPlan::Shape::Glow:
        return paintGlow();
    case EffectPlan::Shape::Crescent:
    case EffectPlan::Shape::Swing:
        return paintCrescent();
    case EffectPlan::Shape::Trail:
        return paintTrail();
    }
}

// --- measures

float EffectPainter::chance(int number) const
{
    // Scrambles seed and number, then keeps 24 bits, which a float holds exactly: the result runs
    // from 0 to just under 1. A number gives the same result until dice changes, so separate
    // traits need separate numbers.
    uint32_t n = uint32_t(dice + number * 7919) * 2654435761u;
    n = (n ^ (n >> 15)) * 2246822519u;
    return float((n ^ (n >> 13)) & 0xFFFFFF) / float(0x1000000);
}

vec3 EffectPainter::on(float degrees, float radius, float height) const
{
    // Zero degrees point along the part's z axis and 90 along its x axis. Size scales the radius
    // but not the height.
    const float angle = glm::radians(degrees);
    return place * vec4(std::sin(angle) * radius * size, height, std::cos(angle) * radius * size, 1);
}

vec3 EffectPainter::front() const
{
    // So much nearer to the camera that the figure in its middle doesn't hide it.
    constexpr float nearer = 0.4f;
    const vec3 centre(place[3]);
    return centre + glm::normalize(eye - centre) * nearer;
}

vec3 EffectPainter::facing(float degrees, float radius) const
{
    const float angle = glm::radians(degrees);
    // Right and up know nothing of the scale in place, so it is read off the length of its first
    // column.
    const float scale = radius * size * glm::length(vec3(place[0]));
    return front() + (right * std::sin(angle) + up * std::cos(angle)) * scale;
}

Colour EffectPainter::colour(size_t number) const
{
    const auto& roles = part->colours;
    // A number past the end takes the last role, so a part with one colour paints middle and rim
    // alike. The list of roles mustn't be empty, and the palette must hold the role that is asked
    // for.
    const Colour found = palette->find(roles[std::min(number, roles.size() - 1)])->second;
    return {vec3(found), found.a * alpha};
}

// --- on the ground

void EffectPainter::paintDisc()
{
    constexpr int sides = 32;
    const float radius = part->measures[0];
    for (int i = 0; i < sides; ++i)
        canvas.ground.triangle({on(0, 0), colour(0)}, {on(360.0f * float(i) / sides, radius), colour(1)},
                               {on(360.0f * float(i + 1) / sides, radius), colour(1)});
}

void EffectPainter::paintRing()
{
    constexpr int sides = 40;
    const auto [inner, outer, c, d] = part->measures;
    for (int i = 0; i < sides; ++i) {
        const float a = 360.0f * float(i) / sides, b = 360.0f * float(i + 1) / sides;
        canvas.ground.quad({on(a, inner), colour(0)}, {on(b, inner), colour(0)}, {on(b, outer), colour(1)},
                           {on(a, outer), colour(1)});
    }
}

void EffectPainter::paintCracks()
{
    const auto [count, radius, width, d] = part->measures;
    for (int i = 0; i < int(count); ++i) {
        // Each crack starts within the first 0.7 of its share of the circle. With 5 cracks a share
        // is 72 degrees, so at least 21.6 stay free before the next.
        const float way = 360 * (float(i) + chance(i) * 0.7f) / count;
        const float length = radius * (0.6f + 0.4f * chance(i + 100));
        const vec3 elbow = on(way + 6 * (chance(i + 200) - 0.5f), length * 0.5f);
        // Normalised, so the width stays the same in world units whatever the size or the scale of
        // place.
        const vec3 across = glm::normalize(on(way + 90, 1) - on(0, 0)) * width * 0.5f;
        canvas.ground.triangle({on(0, 0) - across, colour(0)}, {on(0, 0) + across, colour(0)},
                               {elbow, colour(0)});
        canvas.ground.triangle({elbow - across * 0.7f, colour(0)}, {elbow + across * 0.7f, colour(0)},
                               {on(way, length), colour(0)});
    }
}

// --- in the air

void EffectPainter::paintWall()
{
    constexpr int sides = 32;
    const float radius = part->measures[0], height = part->measures[1];
    const vec3 centre = on(0, 0);
    const vec2 toEye = glm::normalize(vec2(eye.x - centre.x, eye.z - centre.z));
    // It fades towards its sides, or it would look like a box of glass.
    const auto point = [&](int i, float up, size_t paint) {
        const vec3 at = on(360.0f * float(i) / sides, radius, up);
        // 1 where the wall faces the eye, 0 at its sides. Squaring it in the alpha makes the far
        // side, at -1, count as full too.
        const float facing = glm::dot(glm::normalize(vec2(at.x - centre.x, at.z - centre.z)), toEye);
        const Colour full = colour(paint);
        return Point(at, {vec3(full), full.a * facing * facing});
    };
    for (int i = 0; i < sides; ++i)
        canvas.air.quad(point(i, 0, 0), point(i + 1, 0, 0), point(i + 1, height, 1), point(i, height, 1));
}

void EffectPainter::paintZigzags()
{
    constexpr int segments = 5;
    constexpr float flicker = 0.08f;
    const auto [count, radius, lowest, highest] = part->measures;
    // The seed moves on every 0.08 seconds, so the bolts jump rather than glide: at 0.2 seconds it
    // is 2 steps on, or 202. paint sets dice afresh for the next part.
    dice += int(time / flicker) * 101;

    for (int i = 0; i < int(count); ++i) {
        const int number = i * 20;
        const vec3 foot =
            on(360 * (float(i) + chance(number)) / count, radius * (0.35f + 0.6f * chance(number + 1)));
        const float height = glm::mix(lowest, highest, chance(number + 2));
        // The wide strip goes first and the narrow core second. Both ask for the same chance
        // numbers, so they follow one path.
        for (const bool core : {false, true}) {
            const vec3 half = right * (core ? 0.04f : 0.085f);
            vec3 last = foot;
            for (int k = 1; k <= segments; ++k) {
                const float sway = (chance(number + 2 + k) - 0.5f) * 0.46f;
                const vec3 next = foot + vec3(0, height * float(k) / segments, 0) + right * sway;
                canvas.air.quad({last - half, colour(core)}, {last + half, colour(core)},
                                {next + half, colour(core)}, {next - half, colour(core)});
                last = next;
            }
        }
    }
}

void EffectPainter::paintStar()
{
    const auto [points, radius, inner, d] = part->measures;
    const float step = 360 / points;
    // Alike in all parts of one effect, so that they lie within each other.
    const float turned = float(seed % 16) / 16;
    const Point centre(front(), colour(0));
    for (int i = 0; i < int(points); ++i) {
        const float way = step * (float(i) + turned);
        const Point a(facing(way - step / 2, inner), colour(0)), b(facing(way + step / 2, inner), colour(0));
        canvas.air.triangle(centre, a, b);
        canvas.air.triangle(a, b, {facing(way, radius), colour(0)});
    }
}

void EffectPainter::paintTips()
{
    const auto [count, inner, outer, width] = part->measures;
    // The width is measured along the inner circle: 0.1 at a radius of 0.5 is 0.2 radians, so half
    // is about 5.7 degrees. The inner radius mustn't be 0.
    const float half = glm::degrees(width / inner) / 2;
    for (int i = 0; i < int(count); ++i) {
        const float way = 360 / count * (float(i) + chance(i) * 0.6f);
        canvas.air.triangle({facing(way - half, inner), colour(0)}, {facing(way + half, inner), colour(0)},
                            {facing(way, outer), colour(0)});
    }
}

void EffectPainter::paintGlow()
{
    constexpr int sides = 18;
    for (int i = 0; i < sides; ++i)
        canvas.air.triangle({front(), colour(0)},
                            {facing(360.0f * float(i) / sides, part->measures[0]), colour(1)},
                            {facing(360.0f * float(i + 1) / sides, part->measures[0]), colour(1)});
}

void EffectPainter::paintCrescent()
{
    constexpr int steps = 14;
    const float radius = part->measures[0], width = part->measures[3];
    const float from = part->measures[1], to = part->measures[2];
    const bool isSwing = part->shape == EffectPlan::Shape::Swing;
    const auto edge = [&](int i, float side) {
        const float share = float(i) / steps;
        // As good as zero at both ends and thickest past the middle, at a share of about 0.6, so
        // the shape leans towards its end.
        const float thick = width * std::sin(share * 3.1416f) * (0.4f + 0.6f * share);
        const float way = glm::mix(from, to, share), reach = radius - thick * side;
        // A swing lies in the plane of the part, a crescent turns to the camera. Only the inner
        // edge moves in with the thickness; the outer keeps to the radius.
        return Point(isSwing ? on(way, reach) : facing(way, reach), glm::mix(colour(0), colour(1), share));
    };
    for (int i = 0; i < steps; ++i)
        canvas.air.quad(edge(i, 0), edge(i + 1, 0), edge(i + 1, 1), edge(i, 1));
}

void EffectPainter::paintTrail()
{
    const auto [length, width, c, d] = part->measures;
    const vec3 head(place[3]);
    const vec3 tail(place * vec4(0, 0, -length * size, 1));
    // At right angles to both the trail and the line of sight, so the ribbon shows its broad side
    // to the camera.
    const vec3 across = glm::normalize(glm::cross(tail - head, eye - head)) * width * 0.5f;
    canvas.air.quad({head - across, colour(0)}, {head + across, colour(0)}, {tail + across * 0.3f, colour(1)},
                    {tail - across * 0.3f, colour(1)});
}

// --- solid bits

// How high something is that lands after 1 and bounces once, in parts of its highest point.
static float bounce(float flight)
{
    constexpr float second = 0.45f;
    constexpr float secondHeight = 0.14f;
    // Stops at 1, reached at a flight of 1.45, and the height is 0 from then on. At a flight of
    // 0.5 the height is 1, at 1.225 it is 0.14.
    const float hop = std::min((flight - 1) / second, 1.0f);
    return flight < 1 ? 4 * flight * (1 - flight) : 4 * secondHeight * hop * (1 - hop);
}

void EffectPainter::paintBits()
{
    const EffectPlan::Bits& bits = *part->bits;
    const float age = time - part->from;
    const float longest = bits.lands > 0 ? bits.lands : part->until - part->from;
    for (int i = 0; i < bits.count; ++i) {
        const int number = i * 10;
        const float way = 360 * (float(i) + chance(number)) / float(bits.count);
        const float start = glm::mix(bits.ring.x, bits.ring.y, chance(number + 1));
        // Scales height and distance alike. As the time of a fall goes with the root of its
        // height, a reach of 0.64 lands after 0.8 of the longest time.
        const float reach = 0.6f + 0.4f * chance(number + 2);
        // Whatever flies low is down soon, and stays on the ground.
        const float seconds = bits.fall ? longest * std::sqrt(reach) : longest;
        // Stays at 1 after landing, so drift and spin stop while bounce goes on from the age.
        const float share = std::min(age / seconds, 1.0f);
        // The last term takes away the part's own height above the effect, all of it once share is
        // 1.
        const float height = bits.fall ? bits.up * reach * bounce(age / seconds) - part->at.y * share * share
                                       : bits.up * reach * share;
        const float angle = glm::radians(way);
        const vec3 at = vec3(std::sin(angle), 0, std::cos(angle)) * (start + bits.away * reach * share);

        const vec3 turn(chance(number + 3) * 360 + bits.spin * seconds * share, way, 0);
        const float scale = glm::mix(bits.size.x, bits.size.y, chance(number + 4)) * size;
        const mat4 put = glm::translate(place, at + vec3(0, height, 0)) * glm::mat4_cast(fromAngles(turn));
        // An empty list is caught here, before the remainder by 0 and the lookup in colour.
        const Colour tint = part->colours.empty() ? Colour(0) : colour(size_t(i) % part->colours.size());
        canvas.addSolid(bits.model, glm::scale(put, vec3(scale)), tint);
    }
}

} // namespace engine
