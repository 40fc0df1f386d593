#include "game/army/PlayBase.h"

#include "engine/scene/Object.h"
#include "game/army/DoubleAttack.h"
#include "game/army/Strengthening.h"

void PlayBase::SetMessage(const Strength& given)
{
    Fighter::SetMessage(strengthened(type, given));
    if (Object* const glow = GetObj().find("eff_jiagongjili"))
        glow->setActive(DoubleAttack::IsOn());
}
