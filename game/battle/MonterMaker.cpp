/*
 * Spawns the enemy's fighters: the entry points choose a place, Create decides between an ordinary
 * fighter and an elite, and Make builds the body, gives it its post and strength and hands it to
 * the enemy army. Strength is a curve of the kind read at a grade and multiplied by a share, both
 * of which depend on the player's level. Bosses skip grade and share and read their curves at the
 * level itself. battle.IsEnd is true while the battle is still undecided, so Create and
 * CreateLeader return null when it is false.
 */
#include "game/battle/MonterMaker.h"

#include "game/battle/BattlePrefab.h"
#include "game/battle/GameModeManager.h"
#include "game/battle/ModeLogicBase.h"
#include "game/data/PlayerDate.h"
#include "game/data/levels/LevelIncreNumManager.h"
#include "game/data/levels/LevelMessage.h"
#include "game/data/troops/ArmyManager.h"
#include "game/enemy/MonterBase.h"

namespace {

constexpr float beside = 1.5f;
// Where those without a headquarters come from.
constexpr float portal = 80;

// Before this level monsters are a share of those of level 1; beyond the last one they differ from each
// other.
constexpr int firstRealLevel = 4;
constexpr int lastPlannedLevel = 490;

constexpr float smokeSeconds = 1;
constexpr int mostElites = 3;

// By which the strength of a kind is measured.
float gradeFor(const ArmyInfo& info, bool isMiner)
{
    const LevelIncreNumManager& levels = LevelIncreNumManager::Instance();
    const int level = PlayerDate::mPlayLevel;
    // On levels 1 to 3 all but miners count as grade 1, and shareOf shrinks them further.
    if (level < firstRealLevel)
        return isMiner ? info.Level() : 1;
    if (level > lastPlannedLevel)
        return float(Random::game().range(87, 92));
    // The level's grade is a floor for miners: at Level() 30 and a level grade of 20 they get 24,
    // at Level() 20 they get 20 rather than 16.
    if (isMiner)
        return std::max(info.Level() * 0.8f, levels.GetMonsterGrader());
    // Weaker than the player's own troops, whatever the level says.
    if (LevelIncreNumManager::IsAfterBoss())
        return info.Level() * (0.7f + 0.05f * float(Random::game().range(0, 4)));
    return levels.GetMonsterGrader();
}

// Scales attack, hp and attack speed. Levels 1, 2 and 3 give 0.65, 0.75 and 0.85 to all but
// miners. Beyond lastPlannedLevel each call draws 0.8 to 1.2 anew, so the three values of one
// fighter vary independently.
float shareOf(bool isMiner)
{
    const int level = PlayerDate::mPlayLevel;
    if (level > lastPlannedLevel)
        return float(Random::game().range(8, 13)) / 10;
    return level < firstRealLevel && !isMiner ? 0.65f + 0.1f * float(level - 1) : 1;
}

} // namespace

MonterMaker::MonterMaker(ModeLogicBase& battle)
    : battle(battle), jingYingNum(Random::game().range(1, mostElites + 1))
{
}

// The grade is drawn once and shared by all three curves, so a random grade can't differ between
// the attack and hp of one fighter. Movement and ranges don't grow with the level.
Fighter::Strength MonterMaker::StrengthOf(ArmyType type)
{
    const ArmyInfo& info = ArmyManager::Instance().GetMonterArmyInfo(int(type));
    const bool isMiner = type == ArmyType::eArmyMill_4;
    const float grade = gradeFor(info, isMiner);
    return {.attack = shareOf(isMiner) * info.mCurMonsterAttack(grade),
            .hp = shareOf(isMiner) * info.mCurMonsterHp(grade),
            .moveSpeed = info.MoveSpeed,
            .attackSpeed = shareOf(isMiner) * info.mCurMonsterAttackSpeed(grade),
            .attackRang = info.AttackRange,
            .rayDistans = info.AttackRayDistance,
            .creatHaveCount = info.CreatHaveCount};
}

// Post and strength are set before Add, so the army receives a finished fighter. The local shared
// pointer ends with this call, so the returned reference relies on the army keeping its own.
Fighter& MonterMaker::Make(ArmyType type, const std::string& body, vec3 place, float scale,
                           const Fighter::Strength& strength, std::optional<vec3> post)
{
    const auto fighter = std::make_shared<MonterBase>(battle.enemy, type, spawnPrefab(body, place), scale);
    fighter->post = post;
    fighter->SetMessage(strength);
    battle.enemy.Add(fighter);
    return *fighter;
}

Fighter* MonterMaker::Create(ArmyType type, vec3 place)
{
    if (!battle.IsEnd)
        return nullptr;
    // An elite starts at the same place as others but gets a post of its own, and appears without
    // smoke.
    if (IsElite(type))
        return &MakeLarge(type, place, ElitesPost());
    spawnPrefab("eff_xiaogaichuxian", place, smokeSeconds);
    const int grade = LevelIncreNumManager::Instance().MonsterGrade;
    return &Make(type, GameModeManager::GetMonter(type, grade), place, normalScale, StrengthOf(type));
}

Fighter& MonterMaker::MakeLarge(ArmyType type, vec3 place, vec3 post)
{
    return Make(type, GameModeManager::GetElite(type), place, bigScale, StrengthOf(type), post);
}

// Takes the first post that no enemy fighter has; a fighter without a post matches none. The
// result is dereferenced at once, so one must be free: IsElite is asked first and stops at
// jingYingNum large fighters, which is at most the number of posts.
vec3 MonterMaker::ElitesPost() const
{
    constexpr vec3 posts[mostElites] = {{0, 0, 66}, {1.5f, 0, 66}, {-1.5f, 0, 66}};
    const auto isFree = [&](const vec3& post) {
        return std::ranges::none_of(battle.enemy.fighters, [&](const auto& f) { return f->post == post; });
    };
    return *std::ranges::find_if(posts, isFree);
}

bool MonterMaker::IsElite(ArmyType type) const
{
    if (LevelMessage::Instance().mAttacktype != LevelAttackType::LevelElite || type > ArmyType::eArmyMaster_3)
        return false;
    const auto isLarge = [](const auto& fighter) { return fighter->IsLarge(); };
    // One chance in ten, and the number is drawn only while there is room for another elite.
    return std::ranges::count_if(battle.enemy.fighters, isLarge) < jingYingNum &&
           Random::game().range(0, 10) == 9;
}

Fighter* MonterMaker::MoterCreateArmy(ArmyType type)
{
    const bool hasHome = LevelMessage::Instance().EnemyIsTower;
    const float x = Random::game().range(0, 2) ? beside : -beside;
    return Create(type, hasHome ? vec3(x, 0, battle.enemy.side.spawn) : vec3(0, 0, portal));
}

// Needs a living line to hide behind: without an archer or mage in the enemy's list the newcomer
// takes the usual entry. Otherwise it appears in one of five columns at z 55, 56 or 57.
Fighter* MonterMaker::Rescue(ArmyType type)
{
    const auto shoots = [](const auto& fighter) {
        return fighter->type == ArmyType::eArmyShooter_2 || fighter->type == ArmyType::eArmyMaster_3;
    };
    if (std::ranges::none_of(battle.enemy.fighters, shoots))
        return MoterCreateArmy(type);
    static constexpr float places[] = {-2.5f, 2.5f, -1.5f, 1.5f, 0};
    Random& random = Random::game();
    return Create(type, {places[random.range(0, 5)], 0, float(random.range(55, 58))});
}

Fighter* MonterMaker::Ambush(float z)
{
    return Create(ArmyType::eArmySword_1, {float(Random::game().range(-2, 3)), 0, z});
}

Fighter* MonterMaker::CreateLeader(ArmyType type, vec3 post)
{
    if (!battle.IsEnd)
        return nullptr;
    return &MakeLarge(type, {0, 0, portal}, post);
}

Fighter* MonterMaker::InstansBoss(ArmyType type, vec3 post)
{
    static constexpr const char* bodies[] = {"monster_01_yuanren_boss", "monster_01_jianshi_boss",
                                             "monster_01_penghuo_boss"};
    // The distance from the first boss type indexes both the bodies and the boss data, so boss
    // types must be consecutive and in the order of this list.
    const int id = int(type) - int(ArmyType::eArmyBoss_xingxing_6);
    const BossInfo& info = ArmyManager::Instance().GetBossInfo(id);
    const int level = PlayerDate::mPlayLevel;
    return &Make(type, bodies[id], {0, 0, portal}, 1,
                 {.attack = info.mCurAttack(level),
                  .hp = info.mCurHp(level),
                  .moveSpeed = info.BossMoveSpeed,
                  .attackSpeed = info.mCurAttackSpeed(level),
                  .attackRang = float(info.BossAttackRange),
                  .rayDistans = float(info.BossAttackRayDistion),
                  .creatHaveCount = info.mCurEveryCount(level)},
                 post);
}
