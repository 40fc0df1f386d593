/*
 * Picks what a fighter goes for among the other army's towers, carts, fences and fighters, and
 * stores it in the fighter, with null where nothing fits. Run looks at towers and carts on each
 * call that gets past its first test, but at fences and foes only when their timers reach the
 * side's interval. Foes and fences are weighed by distance plus the number of others after them,
 * while carts and towers go by their order in the list.
 */
#include "game/army/kinds/TargetChoice.h"

#include "game/army/Army.h"
#include "game/army/Fighter.h"
#include "game/army/buildings/JianTaBase.h"
#include "game/army/buildings/ResistBase.h"

// Somebody else must be so much better a target to draw a fighter away from his foe.
static constexpr float loyalty = 0.5f;

TargetChoice::TargetChoice(Fighter& fighter) : fighter(fighter), army(fighter.army) {}

void TargetChoice::Run(float SecTime, const Orders& orders)
{
    if (fighter.Is_tuxi() && fighter.type == ArmyType::eArmySword_1)
        return;
    ChooseTower(orders.isOnAttack);
    ChooseCart();
    if ((sinceFence += SecTime) >= army.side.fenceSeconds) {
        sinceFence = 0;
        ChooseFence();
    }
    // Nobody turns away from a fight because his foe has fallen.
    const bool hasWon = fighter.foe && !fighter.foe->IsAlive();
    // The time is added before hasWon is looked at, so it counts either way. A fallen foe is
    // replaced at once, and the interval starts anew.
    if ((sinceFoe += SecTime) >= army.side.foeSeconds || hasWon) {
        sinceFoe = 0;
        ChooseFoe(orders);
    }
}

void TargetChoice::ChooseFoe(const Orders& orders)
{
    seesFoe = false;
    if (!orders.mayChase || army.IsLuring() || army.Foe().IsLuring()) {
        fighter.foe = nullptr;
        return;
    }
    const vec3 here = fighter.GetPos();
    Fighter* best = nullptr;
    float least = std::numeric_limits<float>::max();
    for (const auto& foe : army.Foe().fighters) {
        if (!foe->IsAlive() || foe->strength.Is_wushi)
            continue;
        const vec3 place = foe->GetPos();
        const float distance = glm::distance(here, place);
        const bool isSeen = distance <= orders.sight;
        // Noted before the test of lastPrey, so that SeesFoe also tells of foes beyond that line.
        seesFoe = seesFoe || isSeen;
        if (army.side.depth(place.z) >= army.side.depth(orders.lastPrey))
            continue;
        // He is one of the pursuers of the foe he holds and must not count against himself: 3
        // pursuers are 2 others.
        const bool isHeld = foe.get() == fighter.foe.get();
        // A boss has room for all of them.
        const int others = foe->IsBoss() ? 0 : foe->pursuers - isHeld;
        const bool isFree = others < foe->strength.targetCount;
        const float cost = distance + float(others) - (isHeld ? loyalty : 0);
        // A stubborn side keeps its foe if he is either in sight or free; anybody else must be
        // both. With a held foe at distance 5 and 2 others the cost is 5 + 2 - 0.5 = 6.5, so a new
        // one at 6 with 1 other, costing 7, doesn't draw him away.
        if (cost < least && (isHeld && army.side.isStubborn ? isSeen || isFree : isSeen && isFree)) {
            best = foe.get();
            least = cost;
        }
    }
    fighter.foe = best;
}

// The first in sight, and then any earlier one that is as near.
void TargetChoice::ChooseCart()
{
    const bool isHeld = fighter.cart && fighter.cart->IsAlive();
    // The held cart is as near as itself, so the search finds it again at the latest, even beyond
    // rayDistans.
    const float farthest = isHeld ? fighter.DistanceTo(*fighter.cart.get()) : fighter.strength.rayDistans;
    const auto& carts = army.Foe().carts;
    const auto found = std::ranges::find_if(carts, [&](const auto& cart) {
        return cart && cart->IsAlive() && fighter.DistanceTo(*cart) <= farthest;
    });
    fighter.cart = found != carts.end() ? found->get() : nullptr;
}

void TargetChoice::ChooseFence()
{
    ResistBase* best = nullptr;
    float least = 0;
    for (const auto& fence : army.Foe().fences) {
        const int others = fence->pursuers - (fence.get() == fighter.fence.get());
        if (!fence->IsAlive() || others >= army.side.perFence)
            continue;
        // A raid is after one breach.
        const float cost = fighter.IsSaoRao() ? 0 : fighter.DistanceTo(*fence) + float(others);
        // The first fence that qualifies is taken whatever it costs, as least starts at 0. In a
        // raid all cost 0, so it also stays the choice.
        if (!best || cost < least) {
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
