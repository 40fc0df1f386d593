/*
 * Paints the life bars of the switched-on objects as flat capsules into a batch. Bars enter a
 * shared list when they are made and leave it when they are destroyed, and one call walks that
 * list with the camera's axes. Each bar is built up in layers: rim, empty trough, fill and a
 * streak of light.
 */
#include "engine/render/effects/HealthBar.h"

#include "engine/assets/Attributes.h"
#include "engine/render/effects/EffectBatch.h"
#include "engine/scene/Object.h"

namespace engine {

static std::vector<HealthBar*> bars;

HealthBar::HealthBar()
{
    bars.push_back(this);
}

HealthBar::~HealthBar()
{
    std::erase(bars, this);
}

void HealthBar::read(const pugi::xml_node& node)
{
    width = attribute::number(node, "width", width);
    isEnemy = attribute::choice(node, "look", {{"player", false}, {"enemy", true}}, isEnemy);
}

void HealthBar::paintAll(EffectBatch& batch, vec3 right, vec3 up)
{
    for (const HealthBar* bar : bars)
        if (bar->isEnabled() && bar->object().isActive())
            bar->paint(batch, right, up);
}

static Colour rgb(unsigned hex)
{
    // Two hex digits for each channel: 0x4A2E17 becomes 74, 46 and 23, each divided by 255. The
    // colour is opaque.
    return {vec3(float(hex >> 16), float(hex >> 8 & 0xFF), float(hex & 0xFF)) / 255.0f, 1};
}

void HealthBar::paint(EffectBatch& batch, vec3 right, vec3 up) const
{
    const mat4& place = object().toWorld();
    // The length of the first axis stands for the scale in both directions of the bar.
    const float scale = glm::length(vec3(place[0]));
    const vec3 centre(place[3]);
    // Long bars are thicker, but not as much as they are longer.
    const vec2 half = vec2(width / 2, 0.035f + 0.035f * width) * scale;
    const auto at = [&](float x, float y) { return centre + right * x + up * y; };

    // A lying capsule from left to right whose colour changes from top to bottom.
    const auto capsule = [&](float from, float to, float radius, float lift, const Colour& top,
                             const Colour& bottom) {
        constexpr int steps = 8;
        // Keeps room for both round ends: a capsule shorter than two radii grows to the left until
        // it is a circle.
        from = std::min(from, to - 2 * radius);
        // The two outline points at one height, from the top at i = 0 to the bottom at i = steps.
        // At the top they lie one radius inside the ends, halfway down right at them.
        const auto edge = [&](int i) {
            const float angle = glm::radians(180 * float(i) / steps);
            const float y = std::cos(angle), x = std::sin(angle);
            const Colour paint = glm::mix(bottom, top, y * 0.5f + 0.5f);
            return std::pair(EffectBatch::Point(at(from + radius - x * radius, lift + y * radius), paint),
                             EffectBatch::Point(at(to - radius + x * radius, lift + y * radius), paint));
        };
        for (int i = 0; i < steps; ++i) {
            const auto [left, right] = edge(i);
            const auto [lowerLeft, lowerRight] = edge(i + 1);
            batch.quad(left, right, lowerRight, lowerLeft);
        }
    };

    const float line = 0.05f * scale;
    // The layers lie in one plane, so they are painted from back to front.
    capsule(-half.x - line, half.x + line, half.y + line, 0, rgb(0x4A2E17), rgb(0x4A2E17));
    capsule(-half.x, half.x, half.y, 0, rgb(0x7A5A40), rgb(0x7A5A40));
    if (fraction <= 0)
        return;
    // Never shorter than it is high, so that the last bit of life can be seen.
    const float end = std::max(-half.x + 2 * half.x * std::min(fraction, 1.0f), -half.x + 2 * half.y);
    const auto paint = [&](unsigned enemy, unsigned player) {
        return glm::mix(rgb(isEnemy ? enemy : player), white, flash);
    };
    capsule(-half.x, end, half.y, 0, paint(0xFF7A66, 0x8BE35F), paint(0xD93A30, 0x57B947));
    const Colour streak(1, 1, 1, 0.35f);
    // A short fill has no room for the streak. It lies in the upper half, between 0.34 and 0.66 of
    // the half height.
    if (end + half.x > 3 * half.y)
        capsule(-half.x + half.y * 0.8f, end - half.y * 0.8f, half.y * 0.16f, half.y * 0.5f, streak, streak);
}

} // namespace engine
