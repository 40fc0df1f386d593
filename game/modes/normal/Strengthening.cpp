#include "game/modes/normal/Strengthening.h"

#include "engine/storage/Settings.h"
#include "game/army/DoubleAttack.h"

namespace {

// By the number of videos.
struct Step
{
    int videos;
    float strength;
    float range;
};
constexpr Step steps[] = {{20, 1.5f, 1.25f}, {15, 1.3f, 1.2f}, {10, 1.25f, 1.15f}, {8, 1.2f, 1.1f},
                          {5, 1.15f, 1.06f}, {3, 1.1f, 1.03f}, {0, 1, 1}};

const Step& stepOf(ArmyType type)
{
    static constexpr const char* keys[] = {"SetBianQiang1", "SetBianQiang2", "SetBianQiang4",
                                           "SetBianQiang3"};
    const int videos = type <= ArmyType::eArmyMill_4 ? Settings::get().getInt(keys[int(type)]) : 0;
    return *std::ranges::find_if(steps, [&](const Step& step) { return videos >= step.videos; });
}

} // namespace

Fighter::Strength strengthened(ArmyType type, Fighter::Strength strength)
{
    const Step& step = stepOf(type);
    if (type == ArmyType::eArmySword_1)
        strength.hp *= step.strength;
    else if (type == ArmyType::eArmyShooter_2)
        strength.attackRang *= step.range;
    else
        strength.attack *= step.strength;
    if (DoubleAttack::IsOn())
        strength.attack *= 2;
    return strength;
}
