/*
 * Wires two buttons to a cube in the world: one shifts it at random, the other projects its
 * position and puts the mark there.
 */
#include "game/ui/dormant/MainTest.h"

#include "engine/gui/controls/Button.h"
#include "game/app/core/Global.h"

static constexpr float farthest = 5;

static Object& cube()
{
    return World::get().root().get("Cube");
}

static void moveCube()
{
    const float x = Random::decoration().range(-farthest, farthest);
    const float y = Random::decoration().range(-farthest, farthest);
    // Adds to the current position, so several presses can carry the cube beyond farthest.
    cube().setWorldPosition(cube().worldPosition() + vec3(x, y, 0));
}

void MainTest::wake()
{
    object().get<Button>("Btn_Mark").onClick([this] { MarkCube(); });
    object().get<Button>("Btn_Move").onClick(moveCube);
}

void MainTest::MarkCube() const
{
    const vec2 place = Global::ShowPos2DUI(cube().worldPosition());
    object().get("Mark").setAnchors({.size = object().get("Mark").size()}, place);
    log::info("the cube is at " + std::to_string(place.x) + " " + std::to_string(place.y) + " of the canvas");
}
