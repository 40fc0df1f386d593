#pragma once

#include "game/data/boxes/PlayerBoxes.h"
#include "game/data/player/PlayerCoins.h"
#include "game/data/player/PlayerDays.h"
#include "game/data/player/PlayerEndless.h"
#include "game/data/player/PlayerEvents.h"
#include "game/data/player/PlayerLevels.h"
#include "game/data/player/PlayerLists.h"
#include "game/data/player/PlayerLosses.h"
#include "game/data/player/PlayerSettings.h"
#include "game/data/player/PlayerTasks.h"

// The player's profile. Everybody reads its values; whoever changes one calls the function beside it, which
// stores it at once.
class PlayerDate : public PlayerCoins,
                   public PlayerLevels,
                   public PlayerLosses,
                   public PlayerBoxes,
                   public PlayerLists,
                   public PlayerTasks,
                   public PlayerEndless,
                   public PlayerDays,
                   public PlayerEvents,
                   public PlayerSettings
{
public:
    // Listens to what the host tells about the player.
    static void Connect();
    // Reads the profile, before anybody else does.
    static void Init();

    // The host opened the game from a notification.
    static inline bool isPushEnterGame = false;
};
