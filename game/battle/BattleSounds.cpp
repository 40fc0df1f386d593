#include "game/battle/BattleSounds.h"

#include "game/app/core/GameAudio.h"
#include "game/army/Fighter.h"
#include "game/battle/ModeLogicBase.h"

namespace {

constexpr float stepSeconds = 0.3f;
constexpr float softly = 0.5f;

bool isMarching(const std::shared_ptr<Fighter>& fighter)
{
    return fighter->stateType == PlayStateType::charge;
}

std::string numbered(const char* name, int variants)
{
    return name + std::to_string(Random::decoration().range(1, variants + 1));
}

} // namespace

void BattleSounds::Run(float SecTime)
{
    sinceStep += SecTime;
    if (sinceStep < stepSeconds)
        return;
    // One of each army at most; they take turns.
    std::vector<const Fighter*> marching;
    for (const Army* army : {&battle.player, &battle.enemy}) {
        const auto found = std::ranges::find_if(army->fighters, isMarching);
        if (found != army->fighters.end())
            marching.push_back(found->get());
    }
    if (marching.empty())
        return;
    sinceStep = 0;
    PlayStep(*marching[size_t(Random::decoration().range(0, int(marching.size())))]);
}

void BattleSounds::PlayStep(const Fighter& fighter)
{
    const vec3 place = fighter.GetPos();
    if (fighter.IsBoss())
        GameAudio::PlayAudio(numbered("soure_bosszoulu", 3), place, softly);
    else if (fighter.type == ArmyType::eArmyMill_5)
        GameAudio::PlayAudio("soure_zhadanrenbenpao", place, 1);
    else if (fighter.army.IsAttacking())
        GameAudio::PlayAudio(numbered("soure_xiangqianpaobu", 4), place, softly);
    else
        GameAudio::PlayAudio(numbered("soure_fanhuipaobu", 4), place, softly);
}
