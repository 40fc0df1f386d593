#pragma once

#include <memory>
#include <vector>

#include "engine/core/Handle.h"
#include "game/army/ArmyMoods.h"
#include "game/army/ArmyStateType.h"
#include "game/army/ArmyType.h"
#include "game/army/PlayStateType.h"
#include "game/army/Side.h"
#include "game/data/levels/FormationType.h"

class Battle;
class BattleTarget;
class FieldBase;
class Fighter;
class GuardTowerBase;
class JianTaBase;
class ResistBase;
struct Lease;

// One of the two sides of a battle: its fighters and buildings, its purse and its orders. Both follow the
// same rules, and both think of the other one as their foe.
class Army : public engine::Tracked
{
public:
    Army(Battle& battle, const Side& side);
    ~Army();

    // Everybody's tick: fences, headquarters, fighters and towers each in their turn of the battle's frame.
    void RunBuildings(float SecTime);
    void RunFighters(float SecTime);
    void RunTowers(float SecTime);

    Army& Foe() const;
    bool IsAttacking() const { return armyStateType == ArmyStateType::eAttack; }

    // --- fighters
    // Joins the army, is sorted in and gets a place in the formation.
    void Add(std::shared_ptr<Fighter> fighter);
    // Its record lives on for those who still hold it.
    void Remove(Fighter& fighter);
    // Everybody leaves at once, with his shots and spells. Nobody has fallen, and nothing explodes.
    void Dismiss();
    // Lasts until it is dismissed; its shots and spells last no longer.
    const Lease& Muster() const { return *muster; }
    // Sorted by kind, everybody knows his place; a fighter that changes places walks there.
    void FormUp();
    // Everybody leaves what he does for his place in that shape.
    void Formationtransformation(FormationType shape);
    // Everybody does that from now on.
    void All(PlayStateType state);

    // Those who fight: no miners.
    int AttackNum() const;
    int CountOf(ArmyType type) const;
    // Its spearhead stands aside and lets the foe come in between.
    bool IsLuring() const;
    // Heads, as the limit of an army counts them; the same of those who fight.
    int HaveCount() const;
    int AttackHaveCount() const;
    // Foes who shoot from afar walk into no trap, so it closes at their first hit on a building.
    void BuildingHit() { Is_Surround |= IsLuring(); }
    // Shooters or mages are among them.
    bool HasShooters() const;
    // Whether one of them stands beyond that place, seen from its own side.
    bool HasAnyBeyond(float z) const;

    // It has a headquarters on the battlefield that foes can storm.
    bool HasHome() const;

    // --- gold
    // The player sees and hears what he gains.
    void AddGold(int num, bool isShowFlyTxt = false);

    Battle& battle;
    const Side& side;

    // In formation order. Walk a copy when fighters may fall meanwhile.
    std::vector<std::shared_ptr<Fighter>> fighters;
    std::vector<std::unique_ptr<ResistBase>> fences;
    std::vector<std::unique_ptr<JianTaBase>> towers;
    std::vector<std::unique_ptr<FieldBase>> fields;
    std::unique_ptr<GuardTowerBase> headquarters;

    // What else foes go for, after its fighters and fences: crossbow carts. Whoever brings them owns them.
    std::vector<engine::Handle<BattleTarget>> carts;

    // Along z: as far as it goes when there is no headquarters to storm.
    float front;
    int minersPerField = 3;

    int gold = 0;
    // Who changes it calls ModeLogicBase::ChangeArmyState.
    ArmyStateType armyStateType = ArmyStateType::eGuard;
    FormationType formationType = FormationType::FormationThree;

    ArmyMoods moods{*this};

    // Foes are among those who lie in wait for them.
    bool Is_Surround = false;
    // Foes are in its half of the battlefield.
    bool isThreatened = false;
    // Some of it attack although the others guard.
    bool IsHarassType = false;
    // Whoever joins it now is much stronger: the battle takes too long.
    bool IsAddAttack = false;

    // Somebody or a fence of it was hit in this battle.
    bool wasHit = false;
    // The first miner raises the fences.
    bool needsBuilder = true;

private:
    void LookAround();
    void SurroundAttack();
    void SortByKind();
    void Changed();

    std::unique_ptr<Lease> muster;
};
