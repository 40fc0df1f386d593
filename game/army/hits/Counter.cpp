#include "game/army/hits/Counter.h"

float counterFactor(ArmyType attacker, ArmyType victim)
{
    // By the victim's kind, then the attacker's: sword, shooter, mage.
    static constexpr float factors[3][3] = {{0.8f, 1.6f, 1.9f}, {1.45f, 0.8f, 1.6f}, {0.7f, 1.9f, 0.8f}};
    if (attacker > ArmyType::eArmyMaster_3 || victim > ArmyType::eArmyMaster_3)
        return 1;
    return factors[int(victim)][int(attacker)];
}
