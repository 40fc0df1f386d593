#pragma once

#include <optional>
#include <vector>

#include "engine/core/Handle.h"
#include "engine/core/Math.h"

class Fighter;
class ModeLogicBase;

namespace engine {
class Object;
}

// Lets the finger itself cut the monsters that it is drawn across. No round has it yet.
class Reward_Touch : public engine::Tracked
{
public:
    explicit Reward_Touch(ModeLogicBase& battle);

    void Update();

private:
    void MoveTrail(engine::vec2 point);
    void Swipe(engine::vec2 from, engine::vec2 to);
    void CutAt(engine::vec2 point);
    void GameAwardBlood(Fighter& monster);

    ModeLogicBase& battle;
    engine::Object& trail;
    std::optional<engine::vec2> lastPoint;
    // Cut a moment ago.
    std::vector<const Fighter*> mMarkList;
};
