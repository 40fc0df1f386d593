#pragma once

#include <array>
#include <optional>

#include "engine/core/Math.h"

// Where an army stands on the battlefield, which runs along z from the player to the enemy, and the few rules
// in which the two armies differ.
struct Side
{
    // As on numbered levels. A mode may hand its battle others.
    static const Side player;
    static const Side enemy;

    bool isPlayer;
    // Along z to the foe: 1 or -1.
    float forward;

    // --- places along z
    float headquarters;
    // Of its formation: the first of the rows, and the first of the spearhead before them.
    float guard;
    float spearhead;
    // As far as it goes when there is no headquarters to storm.
    float front;
    // New fighters come from here.
    float spawn;
    // Miners who flee rest there, and then mill about between these two.
    float shelter;
    std::array<float, 2> hideout;
    // Foes behind this line are left alone.
    float lastPrey;
    // While the foe's fence stands, nobody begins to fight a foe from behind this line.
    std::optional<float> firstStrike{};

    engine::vec3 fences;
    std::array<engine::vec3, 2> towers;
    std::array<engine::vec3, 2> fields;

    // --- rules
    // Seconds between two choices of a foe, and of a fence.
    float foeSeconds;
    float fenceSeconds;
    // No more go for one piece of a fence; the others go on through its gap.
    int perFence;
    // Stays with its foe out of sight as long as few others are after it.
    bool isStubborn;
    // The agent of a fighter that stands in formation.
    float startRadius;
    float acceleration;
    // Metres a second at which a blast flings its fighters, and those whom a blow kills.
    float flight;
    float lastFlight;
    // Until a fallen body falls apart.
    float lyingSeconds;
    // From how far a miner reaches the middle of his field.
    float pickLength;
    // Share of its health at which a miner flees, and the line that no foe may be beyond when he comes back.
    float minersCourage;
    float alarm;
    // Whole seconds that he rests in his shelter, at least and at most.
    std::array<int, 2> restSeconds;
    // Miners never flee, and one who finds no room at a field goes on looking, towards the foe.
    bool isGoldRush = false;
    // Share of a hit that reaches somebody who stands ready for it, at most.
    float readyInjury;
    // At least so many between two special attacks.
    float specialSeconds;
    // Between two burns of its mages' spells.
    float burnSeconds;

    // The line between the two halves of the battlefield.
    static constexpr float middle = 50;

    // How far a place lies from this side's end towards the foe: comparisons read the same for both.
    float depth(float z) const { return forward * z; }
    // Yaw of somebody who looks at the foe.
    float yaw() const { return isPlayer ? 0.0f : 180.0f; }
};
