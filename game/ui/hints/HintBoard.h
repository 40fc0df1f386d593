#pragma once

#include <map>
#include <string>

#include "game/ui/hints/HintAnimType.h"
#include "game/ui/hints/HintLine.h"
#include "game/ui/hints/TypedHint.h"
#include "game/ui/movements/PopUp.h"

// The places where hints appear, each for one at a time.
class HintBoard
{
public:
    explicit HintBoard(engine::Object& panel);

    // False when another hint is still there.
    bool Show(const std::string& hint, HintAnimType hintAnimType);
    // Also takes the place of a hint in one of the usual colours.
    bool ShowColoured(const std::string& hint, engine::Colour color, float size, const PopUp::Course& course);

private:
    void Pop(const std::string& hint, engine::Colour color, float size, const PopUp::Course& course);
    void StartBanner(const std::string& hint);

    engine::Object& levelStart;
    // By the name of its plate.
    std::map<std::string, TypedHint> typed;
    HintLine normal;
    PopUp popUp;
    bool isColoured = false;
};
