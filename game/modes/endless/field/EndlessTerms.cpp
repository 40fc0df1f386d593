/*
 * Works out with what strength, look and price fighters enter an endless battle, and what
 * buildings and income are worth. Troops and monsters follow one pattern: take the table's
 * strength, replace attack, health and speed by values for a level, and choose a body. The
 * player's level grows with buffs and ended stories, while the enemy's side and the buildings
 * follow the current EndlessLevel, asked anew on each call.
 */
#include "game/modes/endless/field/EndlessTerms.h"

#include "game/battle/troops/GameModeManager.h"
#include "game/battle/troops/tableStrength.h"
#include "game/data/dormant/EventMessage.h"
#include "game/data/endless/buffValues.h"
#include "game/data/troops/ArmyLevels.h"
#include "game/data/troops/ArmyManager.h"
#include "game/modes/endless/buffs/BuffManager.h"
#include "game/modes/endless/buffs/StatTable.h"

namespace {

constexpr int growthSpurt = 5;
// Levels that everybody gains by how a story ended.
struct Lesson
{
    int event;
    Endings endings;
    int levels;
};
constexpr Lesson lessons[] = {
    {1, Endings::firstWell, 1}, {14, Endings::first, 2}, {15, Endings::first, 2}, {16, Endings::any, 1}};

// Troops wear another look every so many levels.
constexpr int levelsPerLook = 15;
// One entry per 15 levels, the last for all above: level 20 gives 3, level 31 gives 2, and from 45
// on it stays 3.
constexpr int looks[] = {1, 3, 2, 3};
constexpr int gradesPerSkin = 10;

constexpr float introductionShare = 0.8f;
constexpr vec3 entry{0, 0, 75};
constexpr int firstIncome = 19;

const BuffManager& buffs()
{
    return BuffManager::Instance();
}

// So much for each grade, and a power of the grade.
float buildingHp(int perGrade, double power, Buff buff)
{
    const double grade = EndlessLevel::Current().EnemyGrade();
    // Grade 10 with 1200 and a power of 3 makes 12000 + 1000, and a share of 0.1 lifts that to
    // 14300. The rounding comes before the share.
    return float(std::floor(perGrade * grade + std::pow(grade, power))) * (1 + buffs().Share(buff));
}

} // namespace

// --- the player's

int EndlessTerms::PlayendlessLevel(ArmyType type) const
{
    int level = wujinLv + buffs().Count(Buff::duoqi);
    if (buffs().Owned(Buff::baoZhaoShengZhang))
        level += growthSpurt;
    // Each story counts by itself, so all four together bring 1 + 2 + 2 + 1, or 6 levels.
    for (const Lesson& lesson : lessons)
        if (EventMessage::Instance().HasEnded(lesson.event, lesson.endings))
            level += lesson.levels;
    return type == ArmyType::eArmyShooter_2 ? level + buffs().Amount(Buff::kuaiRenYibu) : level;
}

Newcomer EndlessTerms::Recruit(ArmyType type) const
{
    const ArmyInfo& info = troopInfo(type);
    const int level = PlayendlessLevel(type);
    Fighter::Strength strength = tableStrength(info);
    strength.attack = info.hGetArmyAttack(float(level));
    strength.hp = info.hGetArmyHP(float(level));
    strength.attackSpeed = info.hGetArmySpeed(float(level));
    strength.attackStrike = 0;
    strength.grade = ArmyLevels::InBattle(int(type));
    strength.moveSpeed += drawHaste();
    // Comes after the values for the level, which would overwrite what it does to them.
    StatTable::Bless(strength);

    const int look = looks[std::min(level / levelsPerLook, int(std::size(looks)) - 1)];
    return {GameModeManager::GetTroop(type, look), strength};
}

Newcomer EndlessTerms::SuperSoldier(ArmyType type, Entrance) const
{
    Newcomer giant = Recruit(type);
    // Only the body differs from a recruit's, while the strength stays. Below level 15 it is look
    // 2, from there on look 3.
    giant.body = GameModeManager::GetTroop(type, PlayendlessLevel(type) < levelsPerLook ? 2 : 3);
    return giant;
}

Newcomer EndlessTerms::Bomber() const
{
    // A mixture: the table of eArmyMaster_3, the level of eArmyMill_5, attack by the enemy's
    // formula and health by the army's.
    const ArmyInfo& info = troopInfo(ArmyType::eArmyMaster_3);
    const auto level = float(PlayendlessLevel(ArmyType::eArmyMill_5));
    Fighter::Strength strength = tableStrength(info);
    strength.attack = info.hGetEnemyAttack(level);
    strength.hp = info.hGetArmyHP(level);
    strength.creatHaveCount = 0;
    const BuffDate* const spark = buffs().Owned(Buff::baozhakaishi);
    strength.exist_time = spark ? buffValues(*spark)[1] : bomberSeconds;
    return {GameModeManager::bomber, strength};
}

int EndlessTerms::Price(ArmyType type) const
{
    const int saved = type == ArmyType::eArmySword_1 ? buffs().Amount(Buff::kuxiu) : 0;
    // A saving above the price makes it free, not negative: 50 less 60 gives 0.
    return std::max(troopInfo(type).Price - saved, 0);
}

int EndlessTerms::kuangBingNum() const
{
    return BattleTerms::kuangBingNum() + buffs().Count(Buff::douguolai);
}

int EndlessTerms::FreeMiners() const
{
    return buffs().Count(Buff::wusi);
}

// --- the enemy's

Newcomer EndlessTerms::Monster(ArmyType type) const
{
    const ArmyInfo& info = ArmyManager::Instance().GetMonterArmyInfo(int(type));
    const EndlessLevel level = EndlessLevel::Current();
    // Each stack takes one grade off, down to 1: grade 4 with 6 stacks gives 1, not -2.
    const auto grade = float(std::max(level.mMonterLevel() - buffs().Count(Buff::hunLuan), 1));
    const float share = level.IsIntroduction() ? introductionShare : 1;
    Fighter::Strength strength = tableStrength(info);
    strength.attack = share * info.hGetEnemyAttack(grade);
    strength.hp = share * info.hGetEnemyHP(grade);
    strength.attackSpeed = info.hGetEnemySpeed(grade);
    // Types beyond the list share its last entry, so the list must not be empty. Skin 1 gives
    // grade 0 and skin 3 gives 20, and the same number chooses the body below.
    strength.grade = (skinList[std::min(size_t(type), skinList.size() - 1)] - 1) * gradesPerSkin;
    return {GameModeManager::GetMonter(type, strength.grade), strength};
}

Newcomer EndlessTerms::Boss(ArmyType type) const
{
    const BossInfo& info = bossInfo(type);
    // Bosses go by the level's number, so the stacks that lower a monster's grade don't touch
    // them.
    const int level = EndlessLevel::Current().number;
    Fighter::Strength strength = tableStrength(info, level);
    strength.attack = info.hGetBossAttack(level);
    strength.hp = info.hGetBossHP(level);
    strength.attackSpeed = info.mGetBossSpeed(level);
    return {GameModeManager::GetBoss(type), strength, 1};
}

vec3 EndlessTerms::MonstersEntry() const
{
    return entry;
}

bool EndlessTerms::HasBoss() const
{
    return EndlessLevel::Current().IsBoss();
}

// --- buildings

float EndlessTerms::HeadquartersHp() const
{
    return buildingHp(1200, 3, Buff::jianguhexin);
}

float EndlessTerms::FenceHp() const
{
    return buildingHp(200, 2.6, Buff::jiangufangyu);
}

int EndlessTerms::Income() const
{
    // Level 1 brings 20, and each further level one more.
    return EndlessLevel::Current().number + firstIncome;
}
