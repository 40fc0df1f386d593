#pragma once

#include "game/army/stage/GameHint.h"

class ModeLogicBase;

// The banners that tell the player what he is up against.
class LevelHints
{
public:
    explicit LevelHints(ModeLogicBase& battle) : battle(battle) {}

    // That level has a kind of monsters that the player hasn't been told about.
    static bool BringsNewKind(int level);

    // What kind of level it is, and what a new kind of monster does.
    void StartGame(GameHint kindOfLevel);
    // The first attack of the battle, unless the player is attacking himself.
    void AnnounceAttack();
    void SkipAnnouncement() { wasAnnounced = true; }

private:
    ModeLogicBase& battle;
    bool wasAnnounced = false;
};
