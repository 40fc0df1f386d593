/*
 * Works out what an endless level holds from its number: waves, the time before the first, leaders
 * and looks. Waves and time are the same at each call, apart from the army that is passed in, but
 * leaders and looks are drawn anew, so a caller that needs them twice has to keep them.
 */
#include "game/modes/endless/EndlessLevel.h"

#include "game/data/PlayerDate.h"

namespace {

// Seconds until the first wave, for an army that counts at least so much.
struct FirstWave
{
    int army;
    float sneak;
    float other;
};
constexpr FirstWave waits[] = {{50, 6, 3}, {45, 7, 4}, {40, 8, 6}, {30, 14, 12}, {20, 16, 14}, {10, 18, 15}};

// Every so many levels one more kind has one more look.
constexpr int levelsPerSkin = 4;

} // namespace

EndlessLevel EndlessLevel::Current()
{
    return {PlayerDate::mEndLessPlayLevel};
}

int EndlessLevel::GetTotalWaveNum() const
{
    if (number <= perDecade || IsBoss() || Digit() == 9)
        return 1;
    // Digits 1 to 3 give 0, 4 to 6 give 1, 7 and 8 give 2. Odd decades so have one to three waves,
    // and even ones two to four, except that the last third stays at two up to level 50.
    const int third = (Digit() - 1) / 3;
    if (number / perDecade % 2 == 1)
        return third + 1;
    return third == 2 && number <= 50 ? 2 : third + 2;
}

float EndlessLevel::GetBindingTime(std::span<const ArmyType> army) const
{
    int count = 0;
    for (const ArmyType type : army)
        count += type == ArmyType::eArmySword_1 || type == ArmyType::eArmyMill_4 ? 1 : 2;
    // The rows run from large to small and the first that fits wins. Ten eArmySword_1 and ten
    // archers count 10 + 20 = 30 and get 14 or 12 seconds.
    for (const FirstWave& row : waits)
        if (count >= row.army)
            return IsSneak() ? row.sneak : row.other;

    if (Digit() == 1 && Decade() > 1)
        return 42;
    return IsBoss() || Decade() > 1 ? 25 : Decade() == 1 ? 20 : 15;
}

int EndlessLevel::DrawLeaders() const
{
    if (IsIntroduction() || IsBoss() || Digit() % 3 != 0)
        return 0;
    // The comparison counts as 1, so a level with digit 9 gets one leader fewer than drawn.
    return Random::game().range(2, 5) - (Digit() == 9);
}

EndlessLevel::Skins EndlessLevel::IntoSkinSet() const
{
    Skins skins{};
    const int steps = number / levelsPerSkin;
    for (int kind = 0; kind < int(skins.size()); ++kind) {
        // Level 9 makes two steps, so kinds 0 and 1 have a second look and kind 2 does not yet.
        // Third looks begin once every kind has its second.
        const int looks = 1 + (steps > kind) + (steps > kind + int(skins.size()));
        skins[size_t(kind)] = Random::game().range(1, looks + 1);
    }
    return skins;
}
