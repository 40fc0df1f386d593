/*
 * Sends one soldier at a time along the road, driven by the time that Run adds up. While somebody
 * is under way, Run only checks how far he has come. Past the end he returns to the pool, and a
 * new random wait begins.
 */
#include "game/hub/HubMarchers.h"

#include "engine/anim/Animator.h"
#include "engine/field/Agent.h"
#include "game/app/core/PoolManager.h"
#include "game/army/stage/BattlePrefab.h"
#include "game/battle/troops/GameModeManager.h"

static constexpr float startZ = 5;
static constexpr float endZ = 75;
static constexpr float laneWidth = 1.5f;
static constexpr float size = 2;
static constexpr float pace = 4;

void HubMarchers::Begin()
{
    End();
    seconds = 0;
    // Longer than the wait between two marchers, which is drawn from 3 to 5.
    wait = float(Random::decoration().range(5, 8));
}

void HubMarchers::End()
{
    if (marcher)
        PoolManager::Instance().Unspawn(*marcher);
    marcher = nullptr;
}

void HubMarchers::Run(float SecTime)
{
    if (marcher) {
        if (marcher->worldPosition().z < endZ)
            return;
        End();
        seconds = 0;
        wait = float(Random::decoration().range(3, 5));
    }

    seconds += SecTime;
    if (seconds >= wait)
        Send();
}

void HubMarchers::Send()
{
    const auto kind = ArmyType(Random::decoration().range(0, 3));
    const float lane = Random::decoration().range(-laneWidth, laneWidth);
    Object& soldier = spawnPrefab(GameModeManager::GetObj(kind), {lane, 0, startZ});
    soldier.setScale(size);
    soldier.setAngles(vec3(0));
    soldier.get<Animator>("").setBool("Move", true);

    Agent& agent = soldier.get<Agent>("");
    agent.speed = pace;
    agent.setEnabled(true);
    // The goal lies 10 beyond endZ, so he is still walking when Run takes him away at 75. The same
    // lane at both ends keeps his course straight.
    agent.setDestination({lane, 0, endZ + 10});
    marcher = &soldier;
}
