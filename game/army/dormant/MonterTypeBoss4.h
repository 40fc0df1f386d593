#pragma once

#include "game/army/kinds/SwordType.h"

// A boss who fights as a sword monster does. Nobody survives being run down by him.
class MonterTypeBoss4 : public SwordType
{
public:
    explicit MonterTypeBoss4(Fighter& fighter);

    void Start() override;

protected:
    void RunDown(Fighter& foe) override;
    void StrikeSpecially() override;
    const char* ClipOf(PlayStateType state) const override;
};
