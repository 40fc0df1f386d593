#pragma once

#include "engine/core/Math.h"
#include "game/army/ArmyType.h"

class Fighter;
class ModeLogicBase;
struct RewardLevel;

// Sends the monsters: batches of three from afar as the round's row has them, and now and then a mixed one
// that comes out of the ground much nearer.
class Reward_Monster
{
public:
    explicit Reward_Monster(ModeLogicBase& battle) : battle(battle) {}

    void StartGame();
    // Five swords to practise on, who stand still for so many seconds.
    void SendTargets(float seconds);
    void Update(float SecTime);

    // A battle takes it up where the last one left it.
    struct Rhythm
    {
        float addTime = 0;
        // Batches from the row since the last mixed one, and how many there will be.
        int zhaDanRen = 0;
        int RandomZhaDanren = 5;
    };
    static Rhythm rhythm;

private:
    void SendRowsBatch();
    void SendMixedBatch();
    Fighter& Send(ArmyType type, engine::vec3 place);

    ModeLogicBase& battle;
    const RewardLevel* rewardlevel = nullptr;
    size_t rewardLevelIndex = 0;
};
