/*
 * Paints a set's ground as flat polygons into one batch, layer over layer: field, soil, path and
 * plazas, pebbles, grass, leaves, and in battle the chalk line. Chance comes from one dice with a
 * fixed seed that the layers draw from in turn. A layer that takes more or fewer numbers therefore
 * shifts what is painted after it, so the amount drawn must not depend on the use.
 */
#include "engine/render/scenery/SceneryGround.h"

#include "engine/core/Random.h"

namespace engine {

namespace {

Colour mixed(const Colour& a, const Colour& b, float share)
{
    return {glm::mix(vec3(a), vec3(b), share), 1};
}

class GroundPainter
{
public:
    GroundPainter(EffectBatch& ground, const SceneryPlan& plan, SceneryUse use)
        : ground(ground), plan(plan), isBattle(use != SceneryUse::Camp)
    {
        // A camp gets no plazas; a mining battle adds those of the mines to the plan's own.
        if (isBattle)
            plazas = plan.plazas;
        if (use == SceneryUse::Mining)
            plazas.insert(plazas.end(), plan.mines.begin(), plan.mines.end());
        dice.seed(5);
    }

    void paint()
    {
        paintField();
        paintSoil();
        paintPath();
        paintPebbles();
        paintGrass();
        paintLeaves();
        if (isBattle)
            paintChalk();
    }

private:
    // Half the width: the field reaches from about -4.5 to 4.5.
    static constexpr float fieldWidth = 4.5f;
    static constexpr float near = -22, far = 190;

    Colour colour(const char* role) const { return {vec3(plan.palettes[0].at(role)), 1}; }

    static vec3 on(vec2 at) { return {at.x, 0, at.y}; }

    void triangle(vec2 a, vec2 b, vec2 c, const Colour& paint)
    {
        ground.triangle({on(a), paint}, {on(b), paint}, {on(c), paint});
    }

    void quad(vec2 a, vec2 b, vec2 c, vec2 d, const Colour& paint)
    {
        ground.quad({on(a), paint}, {on(b), paint}, {on(c), paint}, {on(d), paint});
    }

    // An ellipse with an uneven rim.
    void blob(vec2 centre, vec2 radius, const Colour& paint, float uneven, int sides, vec2 phase)
    {
        // The centre comes first, then sides + 1 rim points, the last on top of the first to close
        // the fan. The waves have 3 and 5 whole periods, so they meet there as well. Their weights
        // add up to 1, which keeps the rim within the given share: 0.09 means 0.91 to 1.09 of the
        // radius.
        std::vector<EffectBatch::Point> corners{{on(centre), paint}};
        for (int i = 0; i <= sides; ++i) {
            const float angle = glm::radians(360 * float(i) / float(sides));
            const float wave = std::sin(angle * 3 + phase.x) * 0.6f + std::sin(angle * 5 + phase.y) * 0.4f;
            const vec2 away = vec2(std::sin(angle), std::cos(angle)) * radius * (1 + uneven * wave);
            corners.emplace_back(on(centre + away), paint);
        }
        ground.fan(corners);
    }

    vec2 phase() { return {dice.range(0.0f, 6.0f), dice.range(0.0f, 6.0f)}; }

    void paintField();
    void paintSoil();
    void paintPath();
    void paintPebbles();
    void paintGrass();
    void paintLeaves();
    void paintChalk();

    EffectBatch& ground;
    const SceneryPlan& plan;
    const bool isBattle;
    std::vector<SceneryPlan::Ellipse> plazas;
    Random dice;
};

void GroundPainter::paintField()
{
    // In pieces, since the haze is computed at their corners.
    constexpr float length = 8;
    for (float z = near; z < far; z += length)
        for (const vec2 x : {vec2(-90, -18), vec2(-18, 18), vec2(18, 90)})
            quad({x[0], z}, {x[1], z}, {x[1], z + length}, {x[0], z + length}, colour("outside"));

    // The left edge is read 40 further on, so the two sides don't mirror each other. Each piece
    // ends with the values that the next begins with, which leaves no gaps.
    const auto edge = [](float z) {
        return fieldWidth + 0.07f * std::sin(z * 0.9f) + 0.05f * std::sin(z * 2.3f);
    };
    for (float z = near; z < 92; z += 1)
        quad({-edge(z + 40), z}, {edge(z), z}, {edge(z + 1), z + 1}, {-edge(z + 41), z + 1}, colour("field"));

    const Colour patch = mixed(colour("field"), colour("outside"), 0.45f);
    for (int i = 0; i < 46; ++i) {
        const float radius = dice.range(0.7f, 1.9f);
        const vec2 centre(dice.range(-fieldWidth + radius, fieldWidth - radius), dice.range(6.0f, 90.0f));
        blob(centre, {radius, radius * dice.range(0.5f, 1.0f)}, patch, 0.07f, 26, phase());
    }
}

void GroundPainter::paintSoil()
{
    // Drawn in any case, so that pebbles and grass keep their places.
    const vec2 wave = phase();
    if (!isBattle)
        return;
    // Both blobs share one wave, so the darker rim follows the outline evenly.
    blob(plan.soil.centre, plan.soil.radius + 0.14f, mixed(colour("soil"), {0.35f, 0.2f, 0.1f, 1}, 0.16f),
         0.03f, 44, wave);
    blob(plan.soil.centre, plan.soil.radius, colour("soil"), 0.03f, 44, wave);
}

void GroundPainter::paintPath()
{
    // First all edges, then all that lies within, so that path and plazas run into each other.
    constexpr float edgeWidth = 0.16f;
    // Four are drawn however many plazas there are, which keeps the later dice the same in every
    // use. A fifth plaza takes the first one's again.
    const std::vector<vec2> waves{phase(), phase(), phase(), phase()};
    for (const float margin : {edgeWidth, 0.0f}) {
        const Colour paint = colour(margin > 0 ? "edge" : "path");
        for (size_t i = 0; i < plazas.size(); ++i)
            blob(plazas[i].centre, plazas[i].radius + margin, paint, 0.09f, 36, waves[i % waves.size()]);
        // Before the path's first point pathAt() returns that point with its own z, so these quads
        // have no length; past the last point it stops the final quad at the path's end.
        for (float z = near; z < plan.path.back().z; z += 0.5f) {
            const auto a = plan.pathAt(z), b = plan.pathAt(z + 0.5f);
            quad({a.left - margin, a.z}, {a.right + margin, a.z}, {b.right + margin, b.z},
                 {b.left - margin, b.z}, paint);
        }
    }
}

void GroundPainter::paintPebbles()
{
    const Colour dark = mixed(colour("path"), colour("edge"), 0.6f);
    const Colour light = mixed(colour("path"), white, 0.45f);
    for (float z = 4; z < 70; z += dice.range(0.15f, 0.6f)) {
        const auto edges = plan.pathAt(z);
        const vec2 at(dice.range(edges.left + 0.25f, edges.right - 0.25f), z);
        const float radius = dice.range(0.08f, 0.26f);
        blob(at, {radius, radius * 0.55f}, dice.range(0, 5) < 3 ? dark : light, 0.04f, 9, phase());
    }
}

void GroundPainter::paintGrass()
{
    const Colour dark = mixed(colour("field"), colour("tuft"), 0.55f);
    const Colour light = mixed(colour("field"), white, 0.35f);
    for (int i = 0; i < 900; ++i) {
        const vec2 at(dice.range(-8.0f, 8.0f), dice.range(6.0f, 92.0f));
        // isOnPath() counts all plazas and mines whatever the use, so the tufts stand in the same
        // places in camp and battle.
        if (plan.isOnPath(at, 0.25f) || plan.soil.contains(at, 0.3f))
            continue;
        const Colour& paint = dice.range(0, 3) ? dark : light;
        const float size = dice.range(0.14f, 0.26f);
        // Blades that lean further are shorter: 1.15 times the size at -0.75, but 1.48 times at
        // -0.2.
        for (const float lean : {-0.75f, -0.2f, 0.3f, 0.8f}) {
            const vec2 foot = at + vec2(lean * 0.45f * size, 0);
            triangle(foot - vec2(0.07f * size, 0), foot + vec2(0.07f * size, 0),
                     foot + vec2(lean * 0.5f, 1.6f - std::abs(lean) * 0.6f) * size, paint);
        }
    }
}

void GroundPainter::paintLeaves()
{
    for (int i = 0; i < plan.fallenLeaves; ++i) {
        const vec2 at(dice.range(-7.0f, 7.0f), dice.range(8.0f, 90.0f));
        // The small addend keeps a draw of exactly (0, 0) from being normalised, which would
        // divide by zero.
        const vec2 way =
            glm::normalize(vec2(dice.range(-1.0f, 1.0f), dice.range(-1.0f, 1.0f)) + 0.01f) * 0.1f;
        const vec2 across = vec2(way.y, -way.x) * 0.55f;
        const Colour leaf(vec3(plan.palettes[size_t(i) % plan.palettes.size()].at("leaf")), 1);
        quad(at - way, at + across, at + way, at - across, leaf);
    }
}

void GroundPainter::paintChalk()
{
    // The middle of the battlefield.
    constexpr float line = 50;
    const Colour chalk(vec3(colour("chalk")), 0.85f);
    // Thirteen dashes of 0.42 with gaps of 0.22, from -4.1 to 4.
    for (float x = -4.1f; x < 4; x += 0.64f)
        quad({x, line - 0.07f}, {x + 0.42f, line - 0.07f}, {x + 0.42f, line + 0.07f}, {x, line + 0.07f},
             chalk);
}

} // namespace

void paintGround(EffectBatch& ground, const SceneryPlan& plan, SceneryUse use)
{
    GroundPainter(ground, plan, use).paint();
}

} // namespace engine
