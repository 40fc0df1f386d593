/*
 * Prepares a numbered level: buildings first, then the troops that come for nothing. Start sets
 * some down at once and leaves others to the battle's clock, while the miners come one by one
 * through Run. The way newcomers enter is shared by these steps: a super start changes it for a
 * short time, so it must be settled before the others create anybody. Presents from boxes and
 * super starts are used up when they are taken.
 */
#include "game/modes/normal/Opening.h"

#include "game/army/stage/BattlePrefab.h"
#include "game/battle/ModeLogicManager.h"
#include "game/battle/field/Battlefield.h"
#include "game/data/PlayerDate.h"
#include "game/data/TutorialProgress.h"
#include "game/data/troops/boxGift.h"

namespace {

// In the order in which they are unlocked, so the first entries are those that the player already
// has.
constexpr ArmyType fighters[] = {ArmyType::eArmySword_1, ArmyType::eArmyShooter_2, ArmyType::eArmyMaster_3};

constexpr int lastFreeLevel = 10;
constexpr float arrivalSeconds = 1.5f;
constexpr vec3 arrivalPlace{0, 0, 7};
constexpr vec3 guardPlace{0, 0, 20};

// Won with the boxes of the last battle: how many there are stays in the settings until they come.
int taken(const char* key)
{
    // A gift is set back to 0 when it is read, so a second call gets nothing.
    const int value = boxGift(key);
    if (value != 0)
        boxGift(key) = 0;
    return value;
}

} // namespace

void Opening::Start()
{
    BuildBattlefield();
    // Must come before the miners and the free troops, which enter in the way that is set here.
    TrudgeInstans();
    if (TutorialProgress::isFirstBattle())
        SendTutorialArmies();
    SendMiners();
    AddAllNumber();
    AddSuperSolider();
    AddOedinary();
}

void Opening::BuildBattlefield()
{
    const LevelKind& kind = battle.level.Kind();
    for (Army* army : {&battle.player, &battle.enemy}) {
        // The player's side comes first in the loop, so his buildings stand by now. With a portal
        // the enemy gets no crystal, fence, towers or fields, and the gold rush below is skipped
        // too.
        if (!army->side.isPlayer && kind.portal)
            return Battlefield::ShowPortal(kind.portal, kind.hasLine);
        Battlefield::CreateEnemyCrystal(*army, battle.Terms());
        Battlefield::CreateEnemyFence(*army, battle.Terms());
        if (army->side.isPlayer || !kind.staysAtHome)
            Battlefield::BuildTowers(*army);
        if (!kind.isGoldRush)
            Battlefield::BuildFields(*army);
    }
    if (kind.isGoldRush)
        Battlefield::OnlineMineStart(battle.player, battle.enemy);
}

void Opening::Run(float SecTime)
{
    // The army that the player leads in his first battle needs no gold.
    if (!TutorialProgress::isFirstBattle())
        miners.Run(SecTime);
    monterMiners.Run(SecTime);
}

void Opening::SendMiners()
{
    const LevelKind& kind = battle.level.Kind();
    // 0 in the table means two or three by chance.
    const int count = kind.playerMiners ? kind.playerMiners : Random::game().range(2, 4);
    battle.InstansKuanBingNum = count;
    // The way in is looked up when a miner comes, not now. After a super start, those who come
    // once the troops have arrived are on foot again.
    miners = {count, [this] { Create(ArmyType::eArmyMill_4, 1, entrance); }};
    monterMiners = {kind.enemyMiners, [this] { CreateMonsters(ArmyType::eArmyMill_4, 1); }};
}

void Opening::SendTutorialArmies()
{
    battle.player.formationType = FormationType::FormationSix;
    // The monsters stand there at once, 32 of them, and the player's 33 appear when the effect has
    // played for a while.
    CreateMonsters(ArmyType::eArmySword_1, 20);
    CreateMonsters(ArmyType::eArmyShooter_2, 12);
    spawnPrefab("eff_chuxian", arrivalPlace, arrivalSeconds + 0.5f);
    battle.clock.After(arrivalSeconds, [this] {
        Create(ArmyType::eArmySword_1, 21, Entrance::InFormation);
        Create(ArmyType::eArmyShooter_2, 8, Entrance::InFormation);
        Create(ArmyType::eArmyMaster_3, 4, Entrance::InFormation);
    });
}

void Opening::TrudgeInstans()
{
    // Reading the flag clears it, so the super start is for this battle alone.
    if (!std::exchange(ModeLogicManager::Instance().IsGoballistic, false))
        return;
    entrance = Entrance::Super;
    spawnPrefab("eff_chuxian", arrivalPlace, arrivalSeconds + 0.5f);
    battle.clock.After(arrivalSeconds, [this] {
        const auto& unlocks = PlayerDate::mGameCreteLockList;
        const int level = battle.level.number;
        // The more kinds there are, the fewer of each: 12 of one kind, 7 each of two, or 5 each of
        // three, which makes 12, 14 or 15 troops.
        const int kinds = level >= unlocks[3] ? 3 : level < unlocks[2] ? 1 : 2;
        static constexpr int rounds[] = {12, 7, 5};
        for (int kind = 0; kind < kinds; ++kind)
            Create(fighters[kind], rounds[kinds - 1], entrance);
        // Whoever comes later walks in as usual.
        entrance = Entrance::OnFoot;
    });
}

void Opening::AddAllNumber()
{
    const int level = battle.level.number;
    if (level < TutorialProgress::firstAfterLesson || level > lastFreeLevel)
        return;
    Create(ArmyType::eArmySword_1, 3, entrance);
    if (level >= 3)
        Create(ArmyType::eArmyShooter_2, 3, entrance);
    if (level >= 5)
        Create(ArmyType::eArmyMaster_3, 3, entrance);

    // The enemy gets his free troops on levels 3 to 9, and only where he has a tower.
    if (level < 3 || level == lastFreeLevel || !battle.level.Kind().EnemyIsTower())
        return;
    std::vector<int> kinds;
    // The list may name a kind many times, but it counts once. A single kind sends three monsters,
    // while two kinds send two each.
    for (const char letter : battle.level.row.monsterLVList)
        if (const int kind = monsterOf(letter); std::ranges::find(kinds, kind) == kinds.end())
            kinds.push_back(kind);
    for (const int kind : kinds)
        CreateMonsters(ArmyType(kind), kinds.size() == 1 ? 3 : 2);
}

void Opening::AddSuperSolider()
{
    // Only looks whether there are any, so that no effect is shown for nothing; they are taken
    // when the troops come.
    if (boxGift("SuperBuff") == 0)
        return;
    spawnPrefab("eff_jinyinguaichuxian", guardPlace, 0.6f);
    battle.clock.After(0.1f, [this] {
        // This runs before a super start ends, so its way of entering still holds here.
        const Entrance how = entrance == Entrance::Super ? entrance : Entrance::InFormation;
        // Three for each box: two boxes bring six, each of a random kind. The gift is read once,
        // when the loop begins.
        for (int left = 3 * taken("SuperBuff"); left > 0; --left)
            battle.armyMaker.CreateOurBigArmy(fighters[Random::game().range(0, 3)], how);
    });
}

void Opening::AddOedinary()
{
    battle.clock.After(2, [this] {
        constexpr int inABox = 5;
        // Five for each box, and none where the count is 0. By now the troops of a super start
        // have arrived.
        Create(ArmyType::eArmySword_1, inABox * taken("SoldierBuff"));
        Create(ArmyType::eArmyShooter_2, inABox * taken("ArcherBuff"));
        Create(ArmyType::eArmyMaster_3, inABox * taken("MageBuff"));
    });
}

void Opening::Create(ArmyType type, int count, Entrance how)
{
    for (int i = 0; i < count; ++i)
        battle.armyMaker.CreateArmy(type, how);
}

void Opening::CreateMonsters(ArmyType type, int count)
{
    for (int i = 0; i < count; ++i)
        battle.monterMaker.MoterCreateArmy(type);
}
