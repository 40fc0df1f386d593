#pragma once

#include <vector>

#include "engine/core/Math.h"

namespace engine {

class Agent;

// All agents that are switched on.
class Agents
{
public:
    static Agents& get();

    void step(float delta);

private:
    friend class Agent;

    void move(Agent& agent, float delta);
    void walk(Agent& agent, float delta);
    // Whether it has to stand beside its goal.
    bool isBlocked(Agent& agent) const;
    // How bodies that are too near want to change the agent's way.
    vec2 makeRoom(const Agent& agent, vec2 direction) const;
    // The place where the agent ends up when it wants to go there and others are in its way.
    vec2 press(const Agent& agent, vec2 to) const;
    // Who stands so near to the agent's goal that it doesn't fit there, too.
    const Agent* whoOwnsGoal(const Agent& agent) const;
    template <class Visit> void eachNear(const Agent& agent, float z, Visit visit) const;

    // By z, so that neighbours are found quickly.
    std::vector<Agent*> agents;
    float thickest = 0;
};

} // namespace engine
