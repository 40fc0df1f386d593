/*
 * Sends a hint to one of three kinds of places by looking its type up in two tables: a plate that
 * pops up, plates that are typed on, or the banner of a battle. A popping or typed hint is refused
 * while its plate is busy, whereas the banner starts over. Coloured hints use the popping plate
 * too, and isColoured remembers which sort was put there last.
 */
#include "game/ui/hints/HintBoard.h"

#include "engine/gui/text/Text.h"
#include "game/ui/hints/HintColours.h"

namespace {

using enum HintAnimType;

struct PoppingStyle
{
    Colour colour;
    float size;
    PopUp::Course course;
};

const std::map<HintAnimType, PoppingStyle> poppingStyles{
    {eNormal, {white, 32, {.rise = 60, .riseSeconds = 0.6f, .foldSeconds = 0.2f}}},
    {eNetWorkTips, {hintColours::red, 32, {.rise = 80, .riseSeconds = 1, .foldSeconds = 0.2f}}},
    {eBoxCoinTips, {hintColours::magenta, 45, {.rise = 50, .riseSeconds = 1, .foldSeconds = 0.4f}}},
};

struct TypedStyle
{
    const char* place;
    float size;
    // Above the middle of the screen.
    float height;
};

// The first two types share a plate, so while one of them is shown the other is refused as well.
const std::map<HintAnimType, TypedStyle> typedStyles{
    {eGameCreat, {"Game_CreateHint", 34, -300}},
    {eShowVit, {"Game_CreateHint", 34, -400}},
    {eShowVip, {"VipHint", 40, -100}},
};

} // namespace

HintBoard::HintBoard(Object& panel)
    : levelStart(panel.get("Level_StartHint")), normal(panel.get("Normal_Hint"))
{
    levelStart.setActive(false);
    // A plate named twice gets a single TypedHint, since try_emplace leaves an existing entry
    // alone.
    for (const auto& [type, style] : typedStyles)
        typed.try_emplace(style.place, panel.get(style.place));
}

bool HintBoard::Show(const std::string& hint, HintAnimType hintAnimType)
{
    if (const auto style = poppingStyles.find(hintAnimType); style != poppingStyles.end()) {
        const auto& [colour, size, course] = style->second;
        // Waits for coloured hints too, while ShowColoured gives way only to its own sort.
        if (popUp.IsPlaying())
            return false;
        Pop(hint, colour, size, course);
        isColoured = false;
    }
    if (const auto style = typedStyles.find(hintAnimType); style != typedStyles.end()) {
        const auto& [place, size, height] = style->second;
        if (typed.at(place).IsShown())
            return false;
        typed.at(place).Show(hint, size, height);
    }
    if (hintAnimType == eLevelStart)
        StartBanner(hint);
    // Also reached by a type that has no place at all, such as eExitGame, which thus counts as
    // accepted.
    return true;
}

bool HintBoard::ShowColoured(const std::string& hint, Colour color, float size, const PopUp::Course& course)
{
    // The flag stays set after a coloured hint has ended, so it counts only while the plate is
    // still moving.
    if (isColoured && popUp.IsPlaying())
        return false;
    Pop(hint, color, size, course);
    isColoured = true;
    return true;
}

void HintBoard::Pop(const std::string& hint, Colour color, float size, const PopUp::Course& course)
{
    normal.Fit(hint, size);
    normal.words.setText(hint);
    normal.words.setColour(color);
    popUp.Play(normal.plate, course);
}

void HintBoard::StartBanner(const std::string& hint)
{
    levelStart.get<Text>("Image/Txt_Hint").setText(hint);
    // Its clip starts anew whenever it is switched on.
    levelStart.setActive(false);
    levelStart.setActive(true);
}
