#include "game/hud/news/FlyTexts.h"

#include "engine/gui/Text.h"
#include "engine/render/Camera.h"
#include "game/data/coins/UIStringCounter.h"
#include "game/hud/GUI_GamePanel.h"

namespace {

// Where the camera sees the player's own miners.
constexpr float crystalsInSight = -3;

// Blows at the same moment would write their numbers over each other.
vec3 beside(vec3 place)
{
    Random& random = Random::decoration();
    return place + vec3(random.range(-0.5f, 0.5f), random.range(-0.2f, 0.6f), 0);
}

} // namespace

// A word and the number that it is about come at once.
static constexpr vec3 overNumbers{0, 0.8f, 0};
// Critical hits stand out.
static constexpr Colour critical{1, 0.89f, 0.35f, 1};
static constexpr float criticalSize = 1.4f;

FlyTexts::FlyTexts(GUI_GamePanel& panel)
    : HudPart(panel), numbers(panel.resource->get("RootFlyTxt/FlyTxtPrefab")),
      crystals(panel.resource->get("RootFlyTxt/Crystals")),
      words(panel.resource->get("RootFlyTxt/FlyTxtPrefab_1"))
{
}

void FlyTexts::StartFlyTxt(vec3 startPos, float num, FlyTxtType type)
{
    const std::string digits = std::to_string(int(num));
    if (type == FlyTxtType::eMinusHp)
        return numbers.Fly(UIStringCounter::GetBitMapStrForDownHp(digits), white, beside(startPos),
                           &Utils::FlutterTxt);
    if (type == FlyTxtType::eMinusHpTwice)
        return numbers.Fly("-" + digits, critical, startPos, &Utils::FlutterTxt, criticalSize);
    if (Camera::main()->object().worldPosition().z < crystalsInSight)
        crystals.Fly(UIStringCounter::GetBitMapStrForUpCoin(digits), white, startPos, &Utils::FlutterCoin);
}

void FlyTexts::StartFlyTxt1(vec3 startPos, const std::string& text, Colour color)
{
    words.Fly(text, color, startPos + overNumbers, &Utils::FlutterTxt);
}

void FlyTexts::Pool::Fly(const std::string& text, Colour color, vec3 from, Course course, float size)
{
    // Whoever looks at the enemy's base doesn't see what happens behind him.
    if (!Camera::main()->canvasPoint(from))
        return;
    flights.resize(texts.childCount());
    Object& object = texts.child(next);
    Utils::Flight& flight = flights[next];
    next = (next + 1) % flights.size();

    for (TweenHandle& move : flight)
        move.cancel();
    Text& label = *object.component<Text>();
    label.setText(text);
    label.setColour(color);
    object.setActive(true);
    object.setScale(1.3f * size);
    tween::scale(object, size, 0.1f);
    flight = (Utils::Instance()->*course)(label, from, [&object] { object.setActive(false); });
}
