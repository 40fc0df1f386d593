/*
 * Turns the drag of a pointer into cuts on the monsters beneath it. Each Update takes the way from
 * the last point to the present one, tests it in short steps with rays from the camera, and lets a
 * trail follow over the field. The last point joins one call to the next and is empty while
 * nothing is pressed. A list of marked monsters keeps the many tests of one swipe from cutting the
 * same monster again at once.
 */
#include "game/modes/dormant/Reward_Touch.h"

#include "engine/platform/Input.h"
#include "engine/platform/Screen.h"
#include "engine/render/Camera.h"
#include "game/app/core/GameAudio.h"
#include "game/battle/ModeLogicBase.h"
#include "game/battle/field/SceneModeManager.h"

// Of the screen's width, between two points of a swipe.
static constexpr float step = 0.05f;
static constexpr vec3 chest{0, 0.6f, 0};
static constexpr float radius = 0.55f;
static constexpr float markSeconds = 0.1f;
static constexpr float cutSeconds = 0.5f;
// A cut takes so many times a monster's own attack.
static constexpr float cut = 3;
static constexpr float magesCut = 6;

Reward_Touch::Reward_Touch(ModeLogicBase& battle)
    : battle(battle), trail(SceneModeManager::Instance().Show("Traileffect"))
{
    trail.setActive(false);
}

void Reward_Touch::Update()
{
    const Input& input = Input::get();
    trail.setActive(input.isDown());
    if (!input.isDown())
        return lastPoint.reset();
    // A new touch has no last point, so it begins and ends at the pointer and makes a single test.
    Swipe(lastPoint.value_or(input.pointer()), input.pointer());
    MoveTrail(input.pointer());
    // Set last, because MoveTrail still compares the pointer with the point before.
    lastPoint = input.pointer();
}

void Reward_Touch::MoveTrail(vec2 point)
{
    const Ray ray = Camera::main()->ray(point);
    // A level ray would divide by zero below, and a rising one does not come down to the field.
    if (ray.direction.y >= 0)
        return;
    // Where the ray meets chest height. From a height of 10.6 with a fall of 0.5 per unit, 10 /
    // -0.5 is -20, so the place lies 20 units along the ray.
    const vec3 place = ray.origin - ray.direction * ((ray.origin.y - chest.y) / ray.direction.y);
    if (const vec3 way = place - trail.worldPosition(); lastPoint && point != *lastPoint)
        trail.setAngles({0, glm::degrees(std::atan2(way.x, way.z)), 0});
    trail.setWorldPosition(place);
}

void Reward_Touch::Swipe(vec2 from, vec2 to)
{
    // On a canvas 1000 wide a step is 50, so a drag of 120 makes int(2.4) + 1 = 3 tests, 40 apart.
    // The added 1 also keeps the division below from meeting zero.
    const int steps = int(distance(from, to) / (step * Screen::get().canvasSize().x)) + 1;
    for (int i = 1; i <= steps; ++i)
        CutAt(glm::mix(from, to, float(i) / float(steps)));
}

void Reward_Touch::CutAt(vec2 point)
{
    const Ray ray = Camera::main()->ray(point);
    // The length of the cross product is the distance from the chest to the ray, as long as the
    // direction has length 1.
    for (const auto& monster : battle.enemy.fighters)
        if (monster->IsAlive() && std::ranges::count(mMarkList, monster.get()) == 0 &&
            length(cross(monster->GetPos() + chest - ray.origin, ray.direction)) < radius)
            GameAwardBlood(*monster);
}

void Reward_Touch::GameAwardBlood(Fighter& monster)
{
    mMarkList.push_back(&monster);
    // The pointer is only compared when the mark is removed, so the monster may be gone by then.
    battle.clock.After(
        markSeconds, [this, marked = &monster] { std::erase(mMarkList, marked); }, this);
    GameAudio::PlayAtCamera("soure_jizhong");
    monster.Flash("eff_shouji", cutSeconds);
    // The harm follows the monster's own attack: with 20 it loses 60, or 120 if it is an
    // eArmyMaster_3.
    monster.ZhaDanBlood(monster.strength.attack * (monster.type == ArmyType::eArmyMaster_3 ? magesCut : cut));
}
