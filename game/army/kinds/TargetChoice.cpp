#include "game/army/kinds/TargetChoice.h"

#include "game/army/Army.h"
#include "game/army/Fighter.h"
#include "game/army/buildings/JianTaBase.h"
#include "game/army/buildings/ResistBase.h"

// A boss has room for all of them.
static constexpr int mostPursuers = 5;
// Somebody else must be so much better a target to draw a fighter away from his foe.
static constexpr float loyalty = 0.5f;

TargetChoice::TargetChoice(Fighter& fighter) : fighter(fighter), army(fighter.army) {}

void TargetChoice::Run(float SecTime, const Orders& orders)
{
    ChooseTower(orders.isOnAttack);
    ChooseCart();
    if ((sinceFence += SecTime) >= army.side.fenceSeconds) {
        sinceFence = 0;
        ChooseFence();
    }
    // Nobody turns away from a fight because his foe has fallen.
    const bool hasWon = fighter.foe && !fighter.foe->IsAlive();
    if ((sinceFoe += SecTime) >= army.side.foeSeconds || hasWon) {
        sinceFoe = 0;
        ChooseFoe(orders);
    }
}

void TargetChoice::ChooseFoe(const Orders& orders)
{
    if (!orders.mayChase || army.IsLuring() || army.Foe().IsLuring()) {
        fighter.foe = nullptr;
        return;
    }
    Fighter* best = nullptr;
    float least = std::numeric_limits<float>::max();
    for (const auto& foe : army.Foe().fighters) {
        if (!foe->IsAlive() || foe->Is_wushi ||
            army.side.depth(foe->GetPos().z) >= army.side.depth(orders.lastPrey))
            continue;
        const bool isHeld = foe.get() == fighter.foe.get();
        const int others = foe->IsBoss() ? 0 : foe->pursuers - isHeld;
        const float distance = fighter.DistanceTo(*foe);
        const bool isSeen = distance <= orders.sight;
        const bool isFree = others < mostPursuers;
        const float cost = distance + float(others) - (isHeld ? loyalty : 0);
        if (cost < least && (isHeld && army.side.isStubborn ? isSeen || isFree : isSeen && isFree)) {
            best = foe.get();
            least = cost;
        }
    }
    fighter.foe = best;
}

void TargetChoice::ChooseCart()
{
    BattleTarget* nearest = nullptr;
    for (const auto& cart : army.Foe().carts)
        if (cart && cart->IsAlive() && (!nearest || fighter.DistanceTo(*cart) < fighter.DistanceTo(*nearest)))
            nearest = cart.get();
    const bool isSeen = nearest && fighter.DistanceTo(*nearest) <= fighter.strength.rayDistans;
    fighter.cart = isSeen ? nearest : nullptr;
}

void TargetChoice::ChooseFence()
{
    ResistBase* best = nullptr;
    float least = 0;
    for (const auto& fence : army.Foe().fences) {
        const float cost =
            fighter.DistanceTo(*fence) + float(fence->pursuers - (fence.get() == fighter.fence.get()));
        if (fence->IsAlive() && (!best || cost < least)) {
            best = fence.get();
            least = cost;
        }
    }
    fighter.fence = best;
}

void TargetChoice::ChooseTower(bool isOnAttack)
{
    const auto isNear = [&](const auto& tower) {
        return tower->IsAlive() && fighter.DistanceTo(*tower) <= fighter.strength.rayDistans;
    };
    const auto& towers = army.Foe().towers;
    const auto found = isOnAttack ? std::ranges::find_if(towers, isNear) : towers.end();
    fighter.tower = found != towers.end() ? found->get() : nullptr;
}
