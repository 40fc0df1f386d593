#include "game/battle/BattleSounds.h"

#include "engine/anim/Animator.h"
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

// A burning fuse is heard wherever its bomber goes.
bool hasFuse(const std::shared_ptr<Fighter>& fighter)
{
    return fighter->type == ArmyType::eArmyMill_5;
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
    // One of each army at most, and a bomber; they take turns.
    std::vector<const Fighter*> heard;
    const auto add = [&](const Army& army, auto isHeard) {
        const auto found = std::ranges::find_if(army.fighters, isHeard);
        if (found != army.fighters.end())
            heard.push_back(found->get());
    };
    add(battle.player, isMarching);
    add(battle.player, hasFuse);
    add(battle.enemy, isMarching);
    if (heard.empty())
        return;
    sinceStep = 0;
    PlayStep(*heard[size_t(Random::decoration().range(0, int(heard.size())))]);
}

void BattleSounds::PlayStep(const Fighter& fighter)
{
    const vec3 place = fighter.GetPos();
    if (fighter.IsBoss())
        GameAudio::PlayAudio(numbered("soure_bosszoulu", 3), place, softly);
    else if (fighter.type == ArmyType::eArmyMill_5)
        GameAudio::PlayAudio("soure_zhadanrenbenpao", place, 1);
    else if (fighter.GetAnimator().isIn("moveBeak"))
        GameAudio::PlayAudio(numbered("soure_fanhuipaobu", 4), place, softly);
    else
        GameAudio::PlayAudio(numbered("soure_xiangqianpaobu", 4), place, softly);
}
