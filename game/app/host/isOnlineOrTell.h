#pragma once

#include "game/app/host/SDKManager.h"

// Daily rewards hang on the network's date, since the device's is the player's to set. Without the network he
// is told so.
bool isOnlineOrTell(TipsType place);
