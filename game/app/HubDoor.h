#pragma once

#include <functional>
#include <optional>
#include <string>

#include "game/app/Hook.h"
#include "game/app/core/Single.h"

enum class HubTab
{
    Shop,
    Challenge,
    Merge,
};

enum class BattleOutcome
{
    Won,
    Lost,
    // Left before its end.
    GivenUp,
};

// How the player comes home from a battle.
struct HubReturn
{
    BattleOutcome outcome;
    // Without one the hub chooses: the challenge, or the board for somebody who has to get stronger.
    std::optional<HubTab> tab = {};
    // Of the coins that he has got meanwhile, those that he hasn't seen reach a counter. They fly in.
    std::string coins = "0";
    // Runs once the hub has slid in.
    std::function<void()> entered = {};
};

// The ways between the hub and the battles, for the screens of a battle. The hub fills them.
class HubDoor : public Single<HubDoor>
{
public:
    // For the first time, when the game starts.
    Hook<void()> Open;
    // Opens the hub, which closes whatever is left of the battle's screens. The caller has ended the battle.
    Hook<void(const HubReturn&)> Return;
    // Begins a battle of the chosen mode behind a cover, which hides the change of scenery. Whatever else must
    // not be seen happens once all is covered.
    Hook<void(std::function<void()> covered)> StartInterimAnim;
    // A battle was too hard. Who has had a super start already comes home to the board next time.
    Hook<void()> IsOpenHeChen;
    // A victory's box has raised a kind of the board by so many levels.
    Hook<void(int kind, int levels)> ArmyPromoted;
};
