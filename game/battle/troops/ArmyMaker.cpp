/*
 * Creates the player's fighters: each entry point gets a Newcomer from the battle's terms, and
 * Make strengthens it, builds the fighter, adds it to the player's army and puts it in place.
 * battle.IsEnd is true while the battle is undecided; once it is false the entry points return
 * null before asking the terms for anything.
 */
#include "game/battle/troops/ArmyMaker.h"

#include "game/army/PlayBase.h"
#include "game/army/stage/BattlePrefab.h"
#include "game/battle/ModeLogicBase.h"
#include "game/data/PlayerDate.h"

namespace {

constexpr float bigScale = 1.6f;
constexpr float giantScale = 2;
constexpr float beside = 1.5f;
constexpr float bombersStart = 10;
constexpr float smokeSeconds = 1;

vec3 entry(float z)
{
    return {Random::game().range(0, 2) ? beside : -beside, 0, z};
}

} // namespace

// The first case that fits wins, so the bonuses don't multiply each other. With IsAddAttack and a
// buff, a big fighter gets 5.5 times attack and hp and another 3.5. Entrance::Super counts only
// for a fighter that is not big and has neither.
void ArmyMaker::Encourage(Fighter::Strength& strength, bool isBig, Entrance entrance) const
{
    const float rage = battle.isBuff() ? 0.5f : 0;
    float attack = 1, hp = 1;
    if (battle.player.IsAddAttack)
        attack = hp = (isBig ? 5 : 3) + rage;
    else if (isBig)
        attack = 3 + rage, hp = 4 + rage;
    else if (rage > 0)
        attack = hp = 1 + rage;
    else if (entrance == Entrance::Super)
        attack = 2, hp = 1.7f;
    strength.attack *= attack;
    strength.hp *= hp;
}

Fighter* ArmyMaker::Make(ArmyType type, Newcomer newcomer, vec3 place, Entrance entrance)
{
    // The newcomer is a copy, so the multipliers don't reach the caller's values. They must be
    // applied before SetMessage hands the strength on.
    Encourage(newcomer.strength, newcomer.isBig, entrance);
    Army& army = battle.player;
    const auto fighter =
        std::make_shared<PlayBase>(army, type, spawnPrefab(newcomer.body, place), newcomer.scale);
    if (newcomer.isBig)
        fighter->Promote(Fighter::Rank::Big);
    fighter->SetMessage(newcomer.strength);
    army.Add(fighter);
    return Place(fighter.get(), entrance);
}

Fighter* ArmyMaker::Place(Fighter* fighter, Entrance entrance) const
{
    // Any entrance but on foot skips the walk and starts the fighter at its end position. Miners
    // begin at their entry regardless.
    if (entrance != Entrance::OnFoot && fighter->type != ArmyType::eArmyMill_4)
        fighter->GetObj().setWorldPosition(fighter->mEndPos());
    return fighter;
}

Fighter* ArmyMaker::CreateArmy(ArmyType type, Entrance entrance)
{
    if (!battle.IsEnd)
        return nullptr;
    const Newcomer recruit = battle.Terms().Recruit(type);
    return Make(type, recruit, entry(battle.player.side.spawn), entrance);
}

Fighter* ArmyMaker::CreateOurBigArmy(ArmyType type, Entrance entrance)
{
    if (!battle.IsEnd)
        return nullptr;
    Newcomer giant = battle.Terms().SuperSoldier(type, entrance);
    // Zero keeps the giant from using up places in the army's limit.
    giant.strength.creatHaveCount = 0;
    giant.scale = bigScale;
    giant.isBig = true;
    return Make(type, giant, entry(battle.player.side.spawn), entrance);
}

Fighter* ArmyMaker::CreateZhaDanRen(std::optional<vec3> pos)
{
    if (!battle.IsEnd)
        return nullptr;
    const Newcomer bomber = battle.Terms().Bomber();
    if (pos)
        spawnPrefab("eff_zhadanrenchuxian", *pos, smokeSeconds);
    // A summoned bomber appears exactly at the given place with smoke; without one it starts at z
    // 10, 1.5 to either side.
    return Make(ArmyType::eArmyMill_5, bomber, pos ? *pos : entry(bombersStart), Entrance::OnFoot);
}

void ArmyMaker::PlayShow()
{
    const auto& counts = PlayerDate::mCreateArmyCountDate;
    // On a tie the first kind wins. With counts 2, 5, 3, 1 this is 1, so the first fighter of
    // ArmyType(0) becomes the giant.
    const size_t MaxCreateArmy = size_t(std::ranges::max_element(counts) - counts.begin());
    for (size_t i = 0; i < counts.size(); ++i)
        for (int made = 0; made < counts[i]; ++made) {
            // Entry 0 holds the bombers, which shifts the other kinds by one against ArmyType.
            Fighter* const fighter = i == 0 ? CreateZhaDanRen() : CreateArmy(ArmyType(i - 1));
            // The first of the most numerous kind is a giant to look at.
            if (fighter && i == MaxCreateArmy && made == 0)
                fighter->GetObj().setScale(giantScale);
        }
}
