#pragma once

#include <cstdint>
#include <optional>
#include <string>

#include "engine/core/Random.h"
#include "tools/player/Round.h"
#include "tools/player/career/Hand.h"

struct Career;

// One run of the game in a career: until it is killed, his stamina is spent or the career is over.
class Sitting
{
public:
    Sitting(const Options& options, Career& career, Diary& diary);

    void Play(const std::string& store);

private:
    void Start(const std::string& store);
    void CheckHoldings();
    void Learn();
    bool VisitHub();
    void Fight();
    void GoAway();

    void BeginBattle();
    void EndBattle();
    void Step();

    // The kill comes at any tick of so many seconds, or when the time for it is over.
    void PlanKill(float seconds);
    void PlanHubKill();
    void KillIfPlanned();
    void Note();

    const Options& options;
    Career& career;
    Diary& diary;
    Hand hand;
    // His own, so that kills don't draw on the game's.
    engine::Random chance;
    std::optional<int64_t> killTick;
    // The battle that he is in.
    std::optional<Round> round;
    // After the last tick.
    int64_t coins = 0;
};
