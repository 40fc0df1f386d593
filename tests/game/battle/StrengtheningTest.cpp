/*
 * Checks how strengthened turns the video counts kept in Settings into factors for hp, attack and
 * range. Each case stores one count under its key and is tried with and without the doubling.
 */
#include "game/modes/normal/Strengthening.h"

#include "engine/storage/Settings.h"
#include "tests/Common.h"

TEST(Strengthening, VideosMakeEachKindBetterInItsOwnWay)
{
    struct
    {
        ArmyType type;
        const char* key;
        int videos;
        float hp, attack, range;
    } const cases[] = {
        {ArmyType::eArmySword_1, "SetBianQiang1", 2, 1, 1, 1},
        {ArmyType::eArmySword_1, "SetBianQiang1", 5, 1.15f, 1, 1},
        {ArmyType::eArmyShooter_2, "SetBianQiang2", 14, 1, 1, 1.15f},
        {ArmyType::eArmyMill_4, "SetBianQiang3", 3, 1, 1.1f, 1},
        {ArmyType::eArmyMaster_3, "SetBianQiang4", 30, 1, 1.5f, 1},
    };
    Settings& settings = Settings::get();
    for (const auto& expected : cases) {
        // Without this the counts of earlier cases would stay and mix in.
        settings.clear();
        settings.set(expected.key, expected.videos);
        for (const float twice : {1.0f, 2.0f}) {
            // Stores 0 or 1. With 1 only the attack doubles: 1.1 becomes 2.2, while hp and range
            // stay as they were.
            settings.set("SetDoubleTime", int(twice) - 1);
            const Fighter::Strength strength = strengthened(expected.type, {});
            EXPECT_FLOAT_EQ(strength.hp, expected.hp) << expected.key;
            EXPECT_FLOAT_EQ(strength.attack, expected.attack * twice) << expected.key;
            EXPECT_FLOAT_EQ(strength.attackRang, expected.range) << expected.key;
        }
    }
    settings.clear();
}
