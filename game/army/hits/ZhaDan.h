#pragma once

#include "game/army/hits/Radar.h"

// A bomb: harmless on its way, it bursts where it comes down.
class ZhaDan : public Radar
{
protected:
    void Land() override;
};
