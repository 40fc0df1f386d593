/*
 * Puts a probe on the canvas, taps its buttons and checks that its mark lies where the camera sees
 * a cube that has moved.
 */
#include "engine/assets/Assets.h"
#include "engine/gui/touch/Sight.h"
#include "engine/render/Camera.h"
#include "game/army/stage/BattlePrefab.h"
#include "tests/game/GameTest.h"

using CanvasProbeTest = GameTest;

TEST_F(CanvasProbeTest, TheMarkFindsTheCubeWhereverItGoes)
{
    Start();
    Object& probe = battlePrefab("maintest")->instantiate(World::get().find("Canvas"));
    probe.rename("Probe");
    Object& cube = Object::create("Cube");
    // A point 100 along the camera's own z axis; the 1 at the end makes the camera's position
    // count as well.
    const vec3 home = Camera::main()->object().toWorld() * vec4(0, 0, 100, 1);
    cube.setWorldPosition(home);

    Tap("Canvas/Probe/Btn_Move");
    Tap("Canvas/Probe/Btn_Mark");
    EXPECT_NE(cube.worldPosition(), home);
    const vec2 seen = Camera::main()->canvasPoint(cube.worldPosition()).value();
    EXPECT_LT(distance(sight::centre(probe.get("Mark")).value(), seen), 0.1f);
}
