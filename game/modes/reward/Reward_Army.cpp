/*
 * Builds the carts, owns them, and hands each tick and each tap on to all of them. Wrecks are
 * passed over by the carts' own checks, not here.
 */
#include "game/modes/reward/Reward_Army.h"

#include "game/army/Army.h"

static constexpr vec3 brossV3[] = {{0, 0, 16}, {0.91f, 0, 14}, {-1.04f, 0, 14}, {2, 0, 16}, {-2, 0, 16}};
static constexpr vec3 approach{0, 0, 11};
static constexpr float fencesPerCart = 10;

void Reward_Army::StartGame(float fenceHp)
{
    for (const vec3 place : brossV3) {
        // Each starts 11 units behind its place, so the one for z 16 drives up from z 5. With
        // fences of 100 hp it has 1000.
        brossBowList.push_back(
            std::make_unique<Brossbow>(army, place - approach, place, fenceHp * fencesPerCart));
        // The army only refers to the cart, which belongs to the list above.
        army.carts.emplace_back(brossBowList.back().get());
    }
}

void Reward_Army::Update(float SecTime)
{
    for (const auto& cart : brossBowList)
        cart->Update(SecTime);
}

void Reward_Army::OnClickGameAward()
{
    for (const auto& cart : brossBowList)
        cart->LaunchArrows();
}

int Reward_Army::Standing() const
{
    return int(std::ranges::count_if(brossBowList, &Brossbow::IsAlive));
}
