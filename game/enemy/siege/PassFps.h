#pragma once

class BattleClock;

// Reports how fluently a battle runs on this device, once after the game was installed.
void PassFps(BattleClock& clock);
