/*
 * Maps a fighter's type to a new behaviour object, which the caller owns. The side plays no part
 * in the switch: a warrior and a sword monster both get SwordType, whose constructor picks the
 * habits.
 */
#include "game/army/kinds/makeKind.h"

#include "game/army/Fighter.h"
#include "game/army/bosses/MonterTypeBoss1.h"
#include "game/army/bosses/MonterTypeBoss2.h"
#include "game/army/bosses/MonterTypeBoss3.h"
#include "game/army/dormant/MonterTypeBoss4.h"
#include "game/army/dormant/MonterTypeZhaDan.h"
#include "game/army/kinds/MasterType.h"
#include "game/army/kinds/MillType.h"
#include "game/army/kinds/ShooterType.h"
#include "game/army/kinds/SwordType.h"
#include "game/army/kinds/ZhaDanRenType.h"

std::unique_ptr<FighterType> makeKind(Fighter& fighter)
{
    switch (fighter.type) {
    case ArmyType::eArmySword_1:
        return std::make_unique<SwordType>(fighter);
    case ArmyType::eArmyShooter_2:
        return std::make_unique<ShooterType>(fighter);
    case ArmyType::eArmyMaster_3:
        return std::make_unique<MasterType>(fighter);
    case ArmyType::eArmyMill_4:
        return std::make_unique<MillType>(fighter);
    case ArmyType::eArmyMill_5:
        return std::make_unique<ZhaDanRenType>(fighter);
    case ArmyType::eArmyBoss_xingxing_6:
        return std::make_unique<MonterTypeBoss1>(fighter);
    case ArmyType::eArmyBoss_jianshi_7:
        return std::make_unique<MonterTypeBoss2>(fighter);
    case ArmyType::eArmyBoss_penghuo_8:
        return std::make_unique<MonterTypeBoss3>(fighter);
    case ArmyType::eArmyBoss_ZhaDanRen_9:
        return std::make_unique<MonterTypeZhaDan>(fighter);
    case ArmyType::eArmyBoss_juying_10:
        return std::make_unique<MonterTypeBoss4>(fighter);
    }
    // Reached for a value without a case, so the caller gets null. Leaving out a default lets
    // compilers warn when a new ArmyType is not handled above; such a kind needs its case and its
    // header here.
    return nullptr;
}
