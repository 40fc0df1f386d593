/*
 * Puts short texts on the canvas over the point of the world where something happened. StartFlyTxt
 * and StartFlyTxt1 choose a pool and a look, then hand over to Fly, which takes the pool's next
 * text, has PlaceNear find it a spot and starts its flight. PlaceNear compares spots by CoveredAt,
 * which reads the start, size and origin that Fly has stored for the other texts. A text counts
 * there for as long as its object is active.
 */
#include "game/hud/news/FlyTexts.h"

#include <limits>

#include "engine/gui/text/Text.h"
#include "engine/gui/touch/Sight.h"
#include "engine/platform/Screen.h"
#include "engine/render/Camera.h"
#include "engine/render/effects/HealthBar.h"
#include "game/army/buildings/GuardTowerBase.h"
#include "game/battle/ModeLogicBase.h"
#include "game/data/coins/UIStringCounter.h"
#include "game/hud/GUI_GamePanel.h"
#include "game/hud/chatter/GameChatManager.h"
#include "game/ui/places/Glove.h"
#include "game/ui/places/MessagePlace.h"
#include "game/ui/places/standingBox.h"

namespace {

// Where the camera sees the player's own miners.
constexpr float crystalsInSight = -3;
// A word and the number that it is about come at once.
constexpr vec3 overNumbers{0, 0.8f, 0};
// Critical hits stand out.
constexpr Colour critical{1, 0.89f, 0.35f, 1};
constexpr float criticalSize = 1.4f;
constexpr Colour healed{0.55f, 0.87f, 0.45f, 1};
constexpr float crystalWidth = 85;

// Of a headquarters' bar, on the canvas.
constexpr float barHeight = 40;
// The most that a text rises.
constexpr float rise = 72;
// Places around the one that was asked for, in widths and heights of the text, nearest first.
constexpr vec2 fan[] = {{0, 0},     {0.5f, -1},  {-0.5f, -1}, {1, 0},      {-1, 0},    {0.5f, 1},
                        {-0.5f, 1}, {0, -2},     {1.5f, -1},  {-1.5f, -1}, {1, -2},    {-1, -2},
                        {0, 2},     {1.5f, 1},   {-1.5f, 1},  {1, 2},      {-1, 2},    {2, 0},
                        {-2, 0},    {0.5f, -3},  {-0.5f, -3}, {0.5f, 3},   {-0.5f, 3}, {2, 2},
                        {-2, 2},    {1.5f, 3},   {-1.5f, 3},  {0, 4},      {1, 4},     {-1, 4}};

// Roughly, with some air for its drift. A Chinese letter has three bytes and is as wide as two digits.
vec2 roomFor(const Text& label, float scale)
{
    // Three bytes at font size 40 and scale 1 need (0.55 * 3 + 1) * 40 = 106 by 50 points.
    return vec2(0.55f * float(label.text().size()) + 1, 1.25f) * label.size() * scale;
}

} // namespace

FlyTexts::Pool::Pool(const Object& texts)
{
    for (size_t i = 0; i < texts.childCount(); ++i)
        flyers.push_back({&texts.child(i)});
}

FlyTexts::FlyTexts(GUI_GamePanel& panel)
    : HudPart(panel), bars(panel.resource->get("Root_Top/Top/HpShow")),
      boxes{&panel.resource->get("Root_Top/Top/AwardTime/Box"),
            &panel.resource->get("Root_Top/Top/Challenge"),
            &panel.resource->get("Root_Top/Top/Challenge/Des"),
            &panel.resource->get("CreateList/TimeLimitMode")},
      numbers(panel.resource->get("RootFlyTxt/FlyTxtPrefab")),
      crystals(panel.resource->get("RootFlyTxt/Crystals")),
      words(panel.resource->get("RootFlyTxt/FlyTxtPrefab_1"))
{
}

void FlyTexts::StartFlyTxt(vec3 startPos, float num, FlyTxtType type)
{
    // The fraction is cut off, not rounded: 12.9 flies as 12.
    const std::string digits = std::to_string(int(num));
    switch (type) {
    case FlyTxtType::eMinusHp:
        return Fly(numbers, startPos, {UIStringCounter::GetBitMapStrForDownHp(digits)});
    case FlyTxtType::eMinusHpTwice:
        return Fly(numbers, startPos, {.text = "-" + digits, .color = critical, .size = criticalSize});
    case FlyTxtType::eAddHp:
        return Fly(numbers, startPos, {"+" + digits, healed, &Utils::FlutterCoin});
    case FlyTxtType::eAddGold:
        if (Camera::main()->object().worldPosition().z < crystalsInSight)
            Fly(crystals, startPos,
                {.text = UIStringCounter::GetBitMapStrForUpCoin(digits),
                 .course = &Utils::FlutterCoin,
                 .iconWidth = crystalWidth});
    }
}

void FlyTexts::StartFlyTxt1(vec3 startPos, const std::string& text, Colour color)
{
    Fly(words, startPos + overNumbers, {text, color});
}

void FlyTexts::Fly(Pool& pool, vec3 from, const Look& look)
{
    // What happens out of sight has no number.
    const Camera& camera = *Camera::main();
    // Only the height is tested. A point off to the left or right still gets its text, because
    // PlaceNear pulls it in to the edge.
    const auto point = camera.canvasPoint(from);
    if (!point || point->y < 0 || point->y > Screen::get().canvasSize().y)
        return;
    Flyer& flyer = pool.flyers[pool.next];
    pool.next = (pool.next + 1) % pool.flyers.size();
    // The text may still be in the air from its last turn, and two flights must not move one
    // object.
    for (TweenHandle& move : flyer.flight)
        move.cancel();

    Object& object = *flyer.object;
    // Hidden while a place is sought, or CoveredAt would count this text's former flight as an
    // obstacle to itself.
    object.setActive(false);
    Text& label = *object.component<Text>();
    label.setText(look.text);
    label.setColour(look.color);
    flyer.size = roomFor(label, look.size) + vec2(look.iconWidth, 0);
    flyer.start = PlaceNear(*point, flyer.size);

    object.setActive(true);
    object.setScale(1.3f * look.size);
    tween::scale(object, look.size, 0.1f);
    // Any place of the world that is seen there.
    const Ray ray = camera.ray(flyer.start);
    // As far along the new ray as the event is from the ray's origin, so that a step aside on the
    // canvas does not change the distance.
    const vec3 place = ray.origin + ray.direction * distance(ray.origin, from);
    flyer.flight = (Utils::Instance()->*look.course)(label, place, [&object] { object.setActive(false); });
    flyer.origin = object.position();
}

vec2 FlyTexts::PlaceNear(vec2 point, vec2 size) const
{
    const vec2 canvas = Screen::get().canvasSize();
    const auto inSight = [&](vec2 place) {
        // On a canvas 1000 wide, the middle of a text 106 wide stays within 53 and 947. The inner
        // max keeps the upper bound from falling below the lower one when a text is wider than the
        // canvas, which std::clamp does not allow.
        const float x = std::clamp(place.x, size.x / 2, std::max(canvas.x - size.x / 2, size.x / 2));
        const float highest = HighestAt(x, size);
        return vec2(x, std::clamp(place.y, highest, std::max(canvas.y - size.y / 2, highest)));
    };
    const vec2 centre = inSight(point);
    vec2 best = centre;
    float leastCovered = std::numeric_limits<float>::max();
    for (const vec2 step : fan) {
        const vec2 place = inSight(centre + step * size);
        const float covered = CoveredAt(place, size);
        // Strictly less, so that among equally crowded places the earlier and nearer one stays.
        if (covered < leastCovered) {
            best = place;
            leastCovered = covered;
        }
        if (covered == 0)
            break;
    }
    return best;
}

// Canvas heights grow downwards, so the lowest edge above the text counts; a box matters only if
// it shares some width with it. With that edge at 150 and a text 50 high, the middle starts at 150
// + 72 + 25 = 247 at the highest.
float FlyTexts::HighestAt(float x, vec2 size) const
{
    float bottom = standingBox(bars).max.y;
    for (const Object* const object : boxes) {
        const Box2 box = standingBox(*object);
        if (box.min.x < x + size.x / 2 && x - size.x / 2 < box.max.x && sight::centre(*object))
            bottom = std::max(bottom, box.max.y);
    }
    return bottom + rise + size.y / 2;
}

bool FlyTexts::IsTaken(const Box2& place) const
{
    // The bar's width is in units of the world, so both of its ends are projected. If either has
    // no point on the canvas, the bar blocks nothing.
    const auto isOnBar = [&](const Army& army) {
        if (!army.headquarters)
            return false;
        const HealthBar& bar = army.headquarters->GetObj().get<HealthBar>("HpShow");
        const vec3 middle = bar.object().worldPosition();
        const auto left = Camera::main()->canvasPoint(middle - vec3(bar.width / 2, 0, 0));
        const auto right = Camera::main()->canvasPoint(middle + vec3(bar.width / 2, 0, 0));
        return left && right && touch({*left - vec2(0, barHeight / 2), *right + vec2(0, barHeight / 2)}, place);
    };
    const ModeLogicBase* const battle = panel.LiveBattle();
    return (battle && (isOnBar(battle->player) || isOnBar(battle->enemy))) ||
           MessagePlace::IsTaken(place, *panel.resource) || Glove::IsTaken(place) ||
           GameChatManager::IsTaken(place);
}

// Zero means free. The box for fixed obstacles includes the whole rise: a text of 106 by 50 at
// (500, 400) asks for 447 to 553 across and 303 to 425 down.
float FlyTexts::CoveredAt(vec2 place, vec2 size) const
{
    const Box2 box{place - size / 2.0f - vec2(0, rise), place + size / 2.0f};
    // Neighbours in the fan touch, give or take a rounding.
    static constexpr float touch = 1;
    // Better behind a banner than over another number.
    static constexpr float leastOverlap = 1;
    float covered = IsTaken(box) ? leastOverlap : 0;
    for (const Pool* const pool : {&numbers, &crystals, &words})
        for (const Flyer& other : pool->flyers) {
            if (!other.object->isActiveSelf())
                continue;
            const auto overlap = [&](vec2 there) {
                // Shared width and height. Two texts of 106 by 50 whose middles lie 50 apart on
                // one line share 55 by 49, which adds 2695.
                const vec2 common = (size + other.size) / 2.0f - glm::abs(place - there) - touch;
                return std::max(common.x, 0.0f) * std::max(common.y, 0.0f);
            };
            // Objects count their height upwards and the canvas downwards, hence the minus sign
            // below.
            const vec3 way = other.object->position() - other.origin;
            // All rise alike: whatever starts where another one did catches up with it.
            covered += std::max(overlap(other.start + vec2(way.x, -way.y)), overlap(other.start));
        }
    return covered;
}
