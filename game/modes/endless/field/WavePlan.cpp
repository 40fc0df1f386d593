/*
 * Decides how many monsters a level has, splits them into waves and draws who is in each wave. The
 * constructor fixes the sizes from the level and one of three ways to share; the coins and the mix
 * of two kinds are then reckoned from the average wave. Draws come from the game's random numbers,
 * so a plan made by Draw differs from one time to the next.
 */
#include "game/modes/endless/field/WavePlan.h"

namespace {

constexpr ArmyType sword = ArmyType::eArmySword_1;
constexpr ArmyType shooter = ArmyType::eArmyShooter_2;
constexpr ArmyType mage = ArmyType::eArmyMaster_3;

constexpr int introductionWave = 10;
// The last wave takes the rest, and is never larger.
constexpr float largestWave = 40;

// Of the waves before the last, by their number and the way.
constexpr int ways = 3;
// The first index is the number of waves before the last, so the empty row serves levels of a
// single wave, and four waves are the most that fit.
constexpr float shares[4][ways][3] = {
    {},
    {{0.35f}, {0.4f}, {0.3f}},
    {{0.2f, 0.3f}, {0.15f, 0.25f}, {0.15f, 0.3f}},
    {{0.15f, 0.2f, 0.25f}, {0.15f, 0.2f, 0.3f}, {0.1f, 0.2f, 0.3f}},
};

constexpr int introductionGold = 1500;
constexpr int bossGold = 2500;
constexpr int goldPerMonster = 150;
constexpr int mostGold = 3000;

} // namespace

WavePlan::WavePlan(EndlessLevel level, int way) : level(level)
{
    if (level.IsIntroduction() || level.IsBoss()) {
        total = level.IsBoss() ? 1 : introductionWave;
        sizes = {total};
        return;
    }
    const int waves = level.GetTotalWaveNum();
    const std::span<const float> earlier(shares[waves - 1][way], size_t(waves - 1));
    float rest = 1;
    for (const float share : earlier)
        rest -= share;
    // Two waves of grade 3, shared the first way, give 2 * 13 = 26 monsters: 9.1 and 16.9, rounded
    // to 9 and 17. The cap there is 40 / 0.65, or 62, of which the last wave would get 40.
    total = std::min(waves * (3 * level.EnemyGrade() + 4), GetIntNum(largestWave / rest));
    for (const float share : earlier)
        sizes.push_back(GetIntNum(float(total) * share));
    sizes.push_back(GetIntNum(float(total) * rest));
}

WavePlan WavePlan::Draw(EndlessLevel level)
{
    return {level, Random::game().range(0, ways)};
}

int WavePlan::GetIntNum(float t)
{
    char text[32];
    // Only the first digit after the point decides: 16.9 gives 17 and 9.1 gives 9. 2.9999998 is
    // printed as "3", without a point, and stays at the 2 that the cast leaves.
    std::snprintf(text, sizeof text, "%.7g", t);
    const size_t point = std::string_view(text).find('.');
    return int(t) + (point != std::string_view::npos && text[point + 1] >= '5');
}

int WavePlan::CountCoins() const
{
    if (level.IsIntroduction())
        return introductionGold;
    // The division comes first and drops the remainder: 27 monsters in two waves count as 13 a
    // wave, which is 1950. From 20 a wave on, the cap holds.
    return level.IsBoss() ? bossGold : std::min(total / TotalLevelNum() * goldPerMonster, mostGold);
}

std::vector<ArmyType> WavePlan::DrawKinds(EndlessLevel level)
{
    static const std::vector<ArmyType> lists[] = {{sword},       {shooter},       {sword, shooter},
                                                  {sword, mage}, {shooter, mage}, {sword, shooter, mage}};
    if (level.IsIntroduction())
        return {ArmyType(level.number - 1)};
    return lists[Random::game().range(0, int(std::size(lists)))];
}

std::vector<ArmyType> WavePlan::DrawWave(int size, const std::vector<ArmyType>& kinds) const
{
    // Three kinds can only be the full list, which is why MixThree isn't told them.
    if (kinds.size() == 1)
        return std::vector<ArmyType>(size_t(size), kinds[0]);
    return kinds.size() == 2 ? MixTwo(size, kinds[0], kinds[1]) : MixThree(size);
}

// Whichever kind is drawn comes, unless it has had its share.
std::vector<ArmyType> WavePlan::MixTwo(int size, ArmyType first, ArmyType second) const
{
    // Half of an average wave, not of this one. With 26 monsters in two waves it is 6, so a last
    // wave of 17 has six of each kind, and chance alone picks the other five.
    const int half = total / TotalLevelNum() / 2;
    const int parts = level.Digit() > 5 ? 3 : 4;
    // Mages get a quarter, or a third when the digit is above 5. Of ten, a quarter makes 7 and 2,
    // and the one left over may be of either kind.
    const std::array<int, 2> most =
        second == mage ? std::array{size * (parts - 1) / parts, size / parts} : std::array{half, half};
    std::array<int, 2> made{};
    std::vector<ArmyType> wave;
    while (int(wave.size()) < size) {
        const auto drawn = size_t(Random::game().range(0, 2));
        // When both kinds have had their share this still takes one of them, so the wave reaches
        // its size.
        const size_t taken = made[drawn] < most[drawn] ? drawn : 1 - drawn;
        ++made[taken];
        wave.push_back(taken == 0 ? first : second);
    }
    return wave;
}

std::vector<ArmyType> WavePlan::MixThree(int size) const
{
    const int mostMages = size / (level.Digit() > 5 ? 4 : 5);
    std::vector<ArmyType> wave;
    // Once the mages have had their share, the range ends before them; this needs the mage to be
    // the last of the three values. A wave too small for one share gets none.
    while (int(wave.size()) < size)
        wave.push_back(ArmyType(Random::game().range(0, std::ranges::count(wave, mage) < mostMages ? 3 : 2)));
    return wave;
}
