/*
 * Empties a running battle and offers short ways to fill it again with chosen fighters at chosen
 * places. SetUp() starts the level and clears it, after which a test puts troops and monsters on
 * the line x = 0 and turns some into dummies. Until() then steps the engine and watches for a
 * result, while CountOf() and Heard() look into the world for effects and sounds.
 */
#pragma once

#include "engine/audio/AudioSource.h"
#include "game/army/buildings/JianTaBase.h"
#include "tests/game/battle/EnemyTest.h"

// The second level without anybody who would interfere: no towers, and no troops but miners.
class ArenaTest : public EnemyTest
{
protected:
    static constexpr ArmyType sword = ArmyType::eArmySword_1;
    static constexpr ArmyType shooter = ArmyType::eArmyShooter_2;
    static constexpr ArmyType mage = ArmyType::eArmyMaster_3;

    void SetUp() override
    {
        EnemyTest::SetUp();
        Clear();
    }
    void Clear()
    {
        // Starts the level anew, then puts the enemy so deep in debt that he cannot buy
        // replacements. References to fighters from before are of no use afterwards.
        Level(2).enemy.gold = -1'000'000;
        for (Army* army : {&battle().player, &battle().enemy}) {
            army->Dismiss();
            army->towers.clear();
        }
    }
    // Asked anew each time, as the mode may change when a level starts.
    ModeLogicBase& battle() { return *manager.mCurMode(); }

    static Fighter& Put(Fighter* fighter, float z)
    {
        fighter->GetObj().setWorldPosition({0, 0, z});
        return *fighter;
    }
    Fighter& Troop(ArmyType type, float z) { return Put(battle().armyMaker.CreateArmy(type), z); }
    Fighter& Monster(ArmyType type, float z) { return Put(battle().monterMaker.MoterCreateArmy(type), z); }
    // He stays where he is, sees nobody and takes whatever comes.
    static Fighter& Dummy(Fighter& fighter)
    {
        // Changes this fighter's own strength only. A test that assigns a new strength afterwards
        // undoes this half of it.
        fighter.strength.moveSpeed = fighter.strength.rayDistans = 0;
        fighter.Hp = fighter.MaxHp = 1e6f;
        return fighter;
    }
    void Attack(Army& army) { battle().ChangeArmyState(army, ArmyStateType::eAttack); }

    // Whether it came true within so many seconds.
    template <class Condition> static bool Until(float seconds, Condition condition)
    {
        // The condition is tested before each step and once more at the end, so it runs twice even
        // if it holds at once. It must bear being repeated.
        for (int tick = 0; tick < int(seconds * 60) && !condition(); ++tick)
            engine::step();
        return condition();
    }
    // Copies of a prefab on the battlefield.
    static int CountOf(const std::string& prefab)
    {
        const Object* const pool = World::get().find(prefab);
        int count = 0;
        // A prefab that has no pool yet counts as 0. Copies that were put back stay in the pool
        // but are inactive, so they are left out.
        for (size_t i = 0; pool && i < pool->childCount(); ++i)
            count += pool->child(i).isActive();
        return count;
    }
    static const AudioSource* Heard(const std::string& sound)
    {
        // Gives null both when there are no sounds at all and when this one is not playing just
        // now.
        if (const Object* const sounds = World::get().find("Sounds"))
            for (const AudioSource* source : sounds->componentsBelow<AudioSource>())
                if (source->isPlaying() && source->clip()->name == sound)
                    return source;
        return nullptr;
    }
};
