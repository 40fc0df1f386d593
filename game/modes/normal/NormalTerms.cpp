/*
 * Works out the strength and looks of everybody who joins a numbered level, and the health of its
 * buildings. The player's troops take their values from his troop levels, common monsters from a
 * grade that depends on the level, and bosses from the level number itself. Each call makes a
 * newcomer from scratch and many draw random numbers, so two calls for the same type may differ.
 * Only the number of elites is drawn once and kept for the battle.
 */
#include "game/modes/normal/NormalTerms.h"

#include "game/battle/ModeLogicBase.h"
#include "game/battle/troops/GameModeManager.h"
#include "game/battle/troops/tableStrength.h"
#include "game/data/TutorialProgress.h"
#include "game/data/coins/UIStringCounter.h"
#include "game/data/levels/LevelIncreNumManager.h"
#include "game/data/troops/ArmyLevels.h"
#include "game/data/troops/ArmyManager.h"
#include "game/modes/normal/LuckyNumber.h"
#include "game/modes/normal/NormalRules.h"

namespace {

constexpr int bombersHeads = 2;
// Bombs don't fly as far as arrows.
constexpr float bombersRange = 0.8f;
constexpr float mostHaste = 2;
// Levels that everybody gains who joins after a relive.
constexpr float relivedLevels = 2;
// From here on the super soldiers of a super start are of higher levels.
constexpr int levelOfVeterans = 16;
// The first spells that a player sees are better than his own will be for a while.
constexpr int firstMagesGrade = 30;

// Beyond this one monsters differ from each other.
constexpr int lastPlannedLevel = 490;

// Elites wear what others get so many grades later, up to this one.
constexpr int elitesLead = 15;
constexpr int highestElite = 44;

constexpr float beside = 1.5f;
constexpr int firstIncome = 19;

// The table gives the base, and what grows with the level is written over it. The haste is drawn
// for each newcomer, so troops of a kind don't walk in step.
Fighter::Strength troopStrength(ArmyType type, float level)
{
    const ArmyInfo& info = troopInfo(type);
    Fighter::Strength strength = tableStrength(info);
    strength.attack = info.mCurAttack(level);
    strength.hp = info.mCurHp(level);
    strength.moveSpeed += mostHaste * drawHaste();
    strength.attackSpeed = info.mCurAttackSpeed(level);
    strength.grade = ArmyLevels::InBattle(int(type));
    return strength;
}

// By which the strength of a kind is measured.
float gradeFor(const ArmyInfo& info, int level, bool isMiner)
{
    const LevelIncreNumManager& levels = LevelIncreNumManager::Instance();
    // The order of these cases matters. Beginners' levels come first, and miners are dealt with
    // before the levels after a boss, so they aren't weakened there.
    if (level < NormalRules::firstForAll)
        return isMiner ? info.Level() : 1;
    if (level > lastPlannedLevel)
        return float(Random::game().range(87, 92));
    // Whichever is higher: at troop level 20 a miner has at least grade 16, even where the level's
    // own grade is lower.
    if (isMiner)
        return std::max(info.Level() * 0.8f, levels.GetMonsterGrader());
    // Weaker than the player's own troops, whatever the level says.
    if (LevelIncreNumManager::IsAfterBoss(level))
        return info.Level() * (0.7f + 0.05f * float(Random::game().range(0, 4)));
    return levels.GetMonsterGrader();
}

float shareOf(int level, bool isMiner)
{
    // Drawn anew at each call, from 0.8 to 1.2. Attack, health and attack speed call it
    // separately, so a monster may be strong in one and weak in another.
    if (level > lastPlannedLevel)
        return float(Random::game().range(8, 13)) / 10;
    // Fighters have 0.65, 0.75 and 0.85 on levels 1 to 3, and the full strength from level 4 on.
    return level < NormalRules::firstForAll && !isMiner ? 0.65f + 0.1f * float(level - 1) : 1;
}

Fighter::Strength monsterStrength(ArmyType type, int level)
{
    const ArmyInfo& info = ArmyManager::Instance().GetMonterArmyInfo(int(type));
    const bool isMiner = type == ArmyType::eArmyMill_4;
    // Drawn once and used for all three values, so they belong to the same grade even where it is
    // random.
    const float grade = gradeFor(info, level, isMiner);
    Fighter::Strength strength = tableStrength(info);
    strength.attack = shareOf(level, isMiner) * info.mCurMonsterAttack(grade);
    strength.hp = shareOf(level, isMiner) * info.mCurMonsterHp(grade);
    strength.attackSpeed = shareOf(level, isMiner) * info.mCurMonsterAttackSpeed(grade);
    // This is the level's common grade, not the one that the strength was measured by.
    strength.grade = LevelIncreNumManager::Instance().MonsterGrade;
    return strength;
}

} // namespace

NormalTerms::NormalTerms(const ModeLogicBase& battle, const LuckyNumber* luckyNumber)
    : battle(battle), luckyNumber(luckyNumber),
      jingYingNum(Random::game().range(1, MonterMaker::mostElites + 1))
{
}

// --- the player's

Newcomer NormalTerms::Recruit(ArmyType type) const
{
    const float level = troopInfo(type).Level() + (battle.wasRelived ? relivedLevels : 0);
    Fighter::Strength strength = troopStrength(type, level);
    if (type == ArmyType::eArmyMaster_3 && TutorialProgress::isFirstBattle())
        strength.grade = firstMagesGrade;
    return {GameModeManager::GetObj(type), strength};
}

Newcomer NormalTerms::SuperSoldier(ArmyType type, Entrance entrance) const
{
    float level = troopInfo(type).Level();
    // The two bonuses don't add up: after a relive it is two levels, and otherwise two to four for
    // a super start from level 16 on.
    if (battle.wasRelived)
        level += relivedLevels;
    else if (entrance == Entrance::Super && battle.level.number >= levelOfVeterans)
        level += float(Random::game().range(2, 5));
    return {GameModeManager::GetBigObj(type), troopStrength(type, level)};
}

Newcomer NormalTerms::Bomber() const
{
    // The higher of the shooters' grade and the monsters', so bombers keep up on levels that have
    // outgrown the player's troops. With 12 and 18 they are of level 18.
    const int level = std::max(ArmyLevels::InBattle(int(ArmyType::eArmyShooter_2)),
                               LevelIncreNumManager::Instance().MonsterGrade);
    Fighter::Strength strength = troopStrength(ArmyType::eArmyShooter_2, float(level));
    // Puts the plain speed back in place of the one with haste from troopStrength, so bombers walk
    // alike.
    strength.moveSpeed = troopInfo(ArmyType::eArmyShooter_2).MoveSpeed;
    strength.creatHaveCount = bombersHeads;
    strength.attackRang *= bombersRange;
    return {GameModeManager::bomber, strength};
}

int NormalTerms::Price(ArmyType type) const
{
    return troopInfo(type).Price;
}

int NormalTerms::Dice() const
{
    // 0 stands for no dice, both without a lucky number and on levels where it doesn't count.
    return luckyNumber && luckyNumber->Counts() ? luckyNumber->Random_zizouqi : 0;
}

// --- the enemy's

Newcomer NormalTerms::Monster(ArmyType type) const
{
    return {GameModeManager::GetMonter(type, LevelIncreNumManager::Instance().MonsterGrade),
            monsterStrength(type, battle.level.number)};
}

Newcomer NormalTerms::Leader(ArmyType type) const
{
    // A leader is as strong as an elite, since both get their strength from Giant; they differ in
    // the tier of their look.
    return Giant(type, LevelIncreNumManager::Instance().MonsterGrade);
}

Newcomer NormalTerms::Elite(ArmyType type) const
{
    // Grade 20 wears the look of 35, while 35 is held at 44.
    return Giant(type, std::min(LevelIncreNumManager::Instance().MonsterGrade + elitesLead, highestElite));
}

Newcomer NormalTerms::Giant(ArmyType type, int grade) const
{
    return {.body = GameModeManager::GetElite(type),
            .strength = monsterStrength(type, battle.level.number),
            .look = "elite" + std::to_string(ArmyLevels::Tier(grade))};
}

Newcomer NormalTerms::Boss(ArmyType type) const
{
    const BossInfo& info = bossInfo(type);
    const int level = battle.level.number;
    // Bosses go by the level number and not by the monsters' grade, so the cases of gradeFor and
    // shareOf don't touch them.
    Fighter::Strength strength = tableStrength(info, level);
    strength.attack = info.mCurAttack(level);
    strength.hp = info.mCurHp(level);
    strength.attackSpeed = info.mCurAttackSpeed(level);
    return {GameModeManager::GetBoss(type), strength, 1};
}

vec3 NormalTerms::MonstersEntry() const
{
    // On either side of the middle, by chance. Where there is no tower everybody comes out of the
    // portal, and the side isn't used.
    const float x = Random::game().range(0, 2) ? beside : -beside;
    return battle.level.Kind().EnemyIsTower() ? vec3(x, 0, battle.enemy.side.spawn) : MonterMaker::portal;
}

int NormalTerms::MostElites() const
{
    return battle.level.Kind().hasElites ? jingYingNum : 0;
}

bool NormalTerms::HasBoss() const
{
    return battle.level.Kind().enemy == LevelKind::Enemy::Boss;
}

// --- buildings

float NormalTerms::HeadquartersHp() const
{
    return float(UIStringCounter::GetShuijingHP());
}

float NormalTerms::FenceHp() const
{
    return float(UIStringCounter::GetZhalanHP());
}

int NormalTerms::Income() const
{
    return battle.level.number + firstIncome;
}
