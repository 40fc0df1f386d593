/*
 * Creates the player's fighters and sets how strong they are. Each of the three public methods
 * gives up with nullptr unless IsEnd is true, which in this program means that the battle is still
 * undecided. After that a level is chosen, StrengthOf reads the configured values at that level,
 * Encourage multiplies attack and hp, and Make spawns the body and adds the fighter to the army.
 * Place comes last and may move him straight to his post.
 */
#include "game/battle/ArmyMaker.h"

#include "game/army/PlayBase.h"
#include "game/battle/BattlePrefab.h"
#include "game/battle/GameModeManager.h"
#include "game/battle/ModeLogicBase.h"
#include "game/data/PlayerDate.h"
#include "game/data/levels/LevelIncreNumManager.h"
#include "game/data/troops/ArmyLevels.h"
#include "game/data/troops/ArmyManager.h"

namespace {

constexpr float normalScale = 1.3f;
constexpr float bigScale = 1.6f;
constexpr float beside = 1.5f;
constexpr float bombersStart = 10;
constexpr int bombersHeads = 2;
// Troops of the same kind don't walk in step.
constexpr float mostHaste = 2;
// Levels that everybody gains who joins after a relive.
constexpr float relivedLevels = 2;
// From here on the super soldiers of a super start are of higher levels.
constexpr int levelOfVeterans = 16;

} // namespace

Fighter::Strength ArmyMaker::StrengthOf(ArmyType type, float level) const
{
    const ArmyInfo& info = ArmyManager::Instance().GetArmyInfo(int(type));
    // The level only changes attack, hp and attack speed; the ranges and the head count are the
    // same at every level. A MoveSpeed of 5 turns into something from 5 to 7.
    return {.attack = info.mCurAttack(level),
            .hp = info.mCurHp(level),
            .moveSpeed = info.MoveSpeed + mostHaste * Random::game().range(0.0f, 1.0f),
            .attackSpeed = info.mCurAttackSpeed(level),
            .attackRang = info.AttackRange,
            .rayDistans = info.AttackRayDistance,
            .creatHaveCount = info.CreatHaveCount};
}

void ArmyMaker::Encourage(Fighter::Strength& strength, bool isBig, Arrival arrival) const
{
    // Rage is added to the factor, not multiplied with it: a big soldier with IsAddAttack gets 5 +
    // 0.5 = 5.5 times his attack and hp.
    const float rage = battle.isBuff() ? 0.5f : 0;
    float attack = 1, hp = 1;
    // Only the first case that applies counts. The Super factors of 2 and 1.7 therefore reach only
    // an ordinary soldier without rage or IsAddAttack.
    if (battle.player.IsAddAttack)
        attack = hp = (isBig ? 5 : 3) + rage;
    else if (isBig)
        attack = 3 + rage, hp = 4 + rage;
    else if (rage > 0)
        attack = hp = 1 + rage;
    else if (arrival == Arrival::Super)
        attack = 2, hp = 1.7f;
    strength.attack *= attack;
    strength.hp *= hp;
}

Fighter* ArmyMaker::Make(ArmyType type, const std::string& body, float z, float scale,
                         const Fighter::Strength& strength)
{
    Army& army = battle.player;
    // The upper end is exclusive, so 0 or 1 is drawn and he starts at x -1.5 or 1.5 with equal
    // chance.
    const vec3 place(Random::game().range(0, 2) ? beside : -beside, 0, z);
    const auto fighter = std::make_shared<PlayBase>(army, type, spawnPrefab(body, place), scale);
    // He gets his strength before the army gets him. The pointer returned below owns nothing and
    // is good only while the army keeps him.
    fighter->SetMessage(strength);
    army.Add(fighter);
    return fighter.get();
}

Fighter* ArmyMaker::Place(Fighter* fighter, Arrival arrival) const
{
    // Miners (eArmyMill_4) keep their spawn place, whatever the arrival.
    if (arrival != Arrival::OnFoot && fighter->type != ArmyType::eArmyMill_4)
        fighter->GetObj().setWorldPosition(fighter->mEndPos);
    return fighter;
}

Fighter* ArmyMaker::CreateArmy(ArmyType type, Arrival arrival)
{
    if (!battle.IsEnd)
        return nullptr;
    const float level =
        ArmyManager::Instance().GetArmyInfo(int(type)).Level() + (battle.wasRelived ? relivedLevels : 0);
    Fighter::Strength strength = StrengthOf(type, level);
    Encourage(strength, false, arrival);
    return Place(
        Make(type, GameModeManager::GetObj(type, false), battle.player.side.spawn, normalScale, strength),
        arrival);
}

Fighter* ArmyMaker::CreateOurBigArmy(ArmyType type, Arrival arrival)
{
    if (!battle.IsEnd)
        return nullptr;
    float level = ArmyManager::Instance().GetArmyInfo(int(type)).Level();
    // The two bonuses exclude each other. After a relive level 10 becomes 12; otherwise a Super
    // arrival from play level 16 on makes it 12, 13 or 14.
    if (battle.wasRelived)
        level += relivedLevels;
    else if (arrival == Arrival::Super && PlayerDate::mPlayLevel >= levelOfVeterans)
        level += float(Random::game().range(2, 5));
    Fighter::Strength strength = StrengthOf(type, level);
    // Replaces the configured head count, so that he takes no room in the army.
    strength.creatHaveCount = 0;
    Encourage(strength, true, arrival);
    Fighter* const fighter =
        Make(type, GameModeManager::GetObj(type, true), battle.player.side.spawn, bigScale, strength);
    fighter->Is_big = true;
    return Place(fighter, arrival);
}

Fighter* ArmyMaker::CreateZhaDanRen()
{
    if (!battle.IsEnd)
        return nullptr;
    // The higher of both levels counts: 6 and 9 give 9. The strength is that of eArmyShooter_2,
    // while the fighter himself is an eArmyMill_5.
    const int level = std::max(ArmyLevels::InBattle(int(ArmyType::eArmyShooter_2)),
                               LevelIncreNumManager::Instance().MonsterGrade);
    Fighter::Strength strength = StrengthOf(ArmyType::eArmyShooter_2, float(level));
    strength.creatHaveCount = bombersHeads;
    Encourage(strength, false, Arrival::OnFoot);
    // He starts at z 10 instead of the side's spawn, and walks from there, since Place isn't
    // called.
    return Make(ArmyType::eArmyMill_5, "play_zhadanren", bombersStart, normalScale, strength);
}
