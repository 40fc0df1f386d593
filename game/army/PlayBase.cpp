/*
 * Lets the battle's rules strengthen a copy of the given values before Fighter takes them.
 */
#include "game/army/PlayBase.h"

#include "game/army/stage/Battle.h"

void PlayBase::SetMessage(const Strength& given)
{
    Strength grown = given;
    army.battle.Rules().Strengthen(*this, grown);
    Fighter::SetMessage(grown);
}
