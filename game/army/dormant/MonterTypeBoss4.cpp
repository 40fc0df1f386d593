/*
 * Gives a boss his own numbers on top of SwordType and replaces how he runs a foe down, strikes
 * specially and poses for two states.
 */
#include "game/army/dormant/MonterTypeBoss4.h"

#include "game/army/Army.h"
#include "game/army/Fighter.h"
#include "game/army/stage/Battle.h"
#include "game/army/stage/BattleView.h"

MonterTypeBoss4::MonterTypeBoss4(Fighter& fighter)
    : SwordType(fighter, {.swing = 7, .backSwing = 1, .throwing = 6, .pushing = 1, .mostCrashes = 2})
{
}

void MonterTypeBoss4::Start()
{
    army.battle.view.InitBossHp("boss-giant", fighter.strength.creatHaveCount, fighter.MaxHp);
}

void MonterTypeBoss4::RunDown(Fighter& foe)
{
    // The damage is whatever health the foe has left, so the boss's attack value plays no part.
    foe.Blood(foe.Hp, &fighter);
    foe.Knock(foe.GetPos() - fighter.GetPos(), Blow::Blast);
}

// A shove in place of the blade of air.
void MonterTypeBoss4::StrikeSpecially()
{
    // No victim is passed in, so the current foe is looked up and his distance measured at the
    // moment of the blow.
    Fighter* const foe = fighter.foe.get();
    if (!foe || DistanceTo(*foe) > Reach(*foe))
        return;
    foe->Blood(fighter.strength.attack, &fighter);
    foe->Knock(foe->GetPos() - fighter.GetPos(), Blow::Push);
}

const char* MonterTypeBoss4::ClipOf(PlayStateType state) const
{
    if (state == PlayStateType::win)
        return "Win";
    return state == PlayStateType::runAttack ? "Attack2" : SwordType::ClipOf(state);
}
