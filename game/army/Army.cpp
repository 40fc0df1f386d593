/*
 * Runs one side of a battle: its buildings, fighters and towers tick in separate calls, and the
 * fighters' tick first works out what the army notices about its foe. Whenever somebody joins or
 * falls, the list is sorted by kind again and the formation is laid out for the new number, so
 * that the place in the list is the place in the formation. Fighters are shared, which lets one
 * fall in the middle of a tick while others still hold him.
 */
#include "game/army/Army.h"

#include "game/app/core/GameAudio.h"
#include "game/app/core/PoolManager.h"
#include "game/army/Fighter.h"
#include "game/army/Formation.h"
#include "game/army/buildings/FieldBase.h"
#include "game/army/buildings/GuardTowerBase.h"
#include "game/army/buildings/JianTaBase.h"
#include "game/army/buildings/ResistBase.h"
#include "game/army/stage/Battle.h"
#include "game/army/stage/BattleView.h"

// From the spearhead to foes that walk into it.
static constexpr float lure = 4;

Army::Army(Battle& battle, const Side& side)
    : battle(battle), side(side), front(side.front), muster(std::make_unique<Lease>())
{
}

Army::~Army() = default;

Army& Army::Foe() const
{
    return side.isPlayer ? battle.enemy : battle.player;
}

void Army::RunBuildings(float SecTime)
{
    for (const auto& fence : fences)
        fence->Run(SecTime);
    if (headquarters)
        headquarters->Run(SecTime);
}

void Army::LookAround()
{
    IsHarassType = std::ranges::any_of(fighters, [](const auto& fighter) { return fighter->IsSaoRao(); });
    // HasAnyBeyond measures along the foe's own direction, so beyond the middle means on this
    // army's half.
    isThreatened = Foe().HasAnyBeyond(Side::middle);
    SurroundAttack();
}

// Once the trap has closed, it only opens when the foe gives up or nobody of the army is at home.
void Army::SurroundAttack()
{
    const auto isAtHome = [this](const auto& fighter) {
        return side.depth(fighter->GetPos().z) <= side.depth(Side::middle);
    };
    // With a spearhead at z 10 and forward 1, a foe that comes from higher z closes the trap once
    // it is below 14. While either side attacks, a closed trap stays as it is.
    if (IsLuring())
        Is_Surround = Foe().HasAnyBeyond(side.spearhead + side.forward * lure);
    else if (Is_Surround && !IsAttacking() && !Foe().IsAttacking())
        Is_Surround = std::ranges::any_of(fighters, isAtHome);
}

bool Army::IsLuring() const
{
    return formationType == FormationType::FormationFive && !IsAttacking() && !Is_Surround;
}

void Army::RunFighters(float SecTime)
{
    LookAround();
    // Some may fall, and others be called, meanwhile.
    const auto present = fighters;
    for (const auto& fighter : present)
        fighter->Run(SecTime);
}

void Army::RunTowers(float SecTime)
{
    for (const auto& tower : towers) {
        // They rise once it gets serious, if the army is there to be guarded.
        if (wasHit && !IsAttacking())
            tower->ShowUp();
        tower->Run(SecTime);
    }
}

void Army::Add(std::shared_ptr<Fighter> fighter)
{
    fighters.push_back(fighter);
    FormUp();
    Changed();
    battle.Rules().Joined(*fighter);
}

void Army::Remove(Fighter& fighter)
{
    // He may be gone with his place in the list.
    const auto kept = fighter.shared_from_this();
    std::erase(fighters, kept);
    FormUp();
    Changed();
    // The rules hear of it last, when the list and the places no longer contain him.
    battle.Rules().Fell(fighter);
}

void Army::Dismiss()
{
    muster = std::make_unique<Lease>();
    // The list is empty before the first one leaves, and the exchanged copy keeps them alive
    // through the loop. Remove isn't called, so the rules count nobody as fallen.
    for (const auto& fighter : std::exchange(fighters, {}))
        fighter->Dismiss();
    // The builder may not have been done.
    needsBuilder = std::ranges::any_of(fences, [](const auto& fence) { return !fence->IsRaised(); });
    Changed();
}

void Army::Changed()
{
    if (side.isPlayer)
        battle.view.UpdateTxt_HeroCount();
}

// By exchanges, so that a newcomer moves one fighter of each later kind and not all of them.
void Army::SortByKind()
{
    // Take sword A, shooters B and C and miner D, joined by sword E: E swaps with B, giving A E C
    // D B, then B swaps with D, giving A E C B D. C stays where he is, and those who swapped are
    // sent to their new places.
    for (auto first = fighters.begin(); first != fighters.end(); ++first)
        for (auto later = first + 1; later != fighters.end(); ++later)
            if ((*later)->type < (*first)->type) {
                std::iter_swap(first, later);
                (*first)->stateType = (*later)->stateType = PlayStateType::charge;
            }
}

void Army::FormUp()
{
    SortByKind();
    const std::vector<vec3> places = formationPlaces(formationType, int(fighters.size()), side);
    for (size_t i = 0; i < fighters.size(); ++i)
        fighters[i]->TakePlace(int(i), places[i]);
}

void Army::Formationtransformation(FormationType shape)
{
    formationType = shape;
    FormUp();
    // FormUp alone charges only those who swap; in a new shape the others have to walk too.
    All(PlayStateType::charge);
}

void Army::All(PlayStateType state)
{
    for (const auto& fighter : fighters)
        fighter->stateType = state;
}

int Army::AttackNum() const
{
    // Bombers and bosses count as fighting; only miners don't.
    return int(fighters.size()) - CountOf(ArmyType::eArmyMill_4);
}

int Army::CountOf(ArmyType type) const
{
    return int(std::ranges::count(fighters, type, [](const auto& fighter) { return fighter->type; }));
}

int Army::HaveCount() const
{
    int heads = 0;
    for (const auto& fighter : fighters)
        heads += fighter->strength.creatHaveCount;
    return heads;
}

int Army::AttackHaveCount() const
{
    int heads = 0;
    for (const auto& fighter : fighters)
        if (fighter->type != ArmyType::eArmyMill_4)
            heads += fighter->strength.creatHaveCount;
    return heads;
}

bool Army::HasShooters() const
{
    return CountOf(ArmyType::eArmyShooter_2) + CountOf(ArmyType::eArmyMaster_3) > 0;
}

bool Army::HasAnyBeyond(float z) const
{
    return std::ranges::any_of(
        fighters, [&](const auto& fighter) { return side.depth(fighter->GetPos().z) > side.depth(z); });
}

bool Army::HasHome() const
{
    return headquarters && headquarters->GetObj().isActiveSelf();
}

void Army::AddGold(int num, bool isShowFlyTxt)
{
    // The purse of either side changes, but only the player's is shown. Spending updates the
    // number without the sound.
    gold += num;
    if (!side.isPlayer)
        return;
    if (num > 0 && headquarters) {
        GameAudio::PlayAudio("soure_shaoliangjinbi", headquarters->GetPos(), 1);
        if (isShowFlyTxt)
            battle.view.StartFlyTxt(headquarters->mHpShowPoint(), float(num), FlyTxtType::eAddGold);
    }
    battle.view.UpdateTxt_GoldCount(gold, true);
}
