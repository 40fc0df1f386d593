/*
 * Types a hint onto its plate character by character, lets it stand for a second and fades it out.
 * The plate stays active until the fade ends, and that is what IsShown reports.
 */
#include "game/ui/hints/TypedHint.h"

#include "engine/anim/GuiTweens.h"
#include "engine/core/Utf8.h"
#include "engine/gui/Group.h"
#include "engine/gui/text/Text.h"
#include "game/app/core/Utils.h"

bool TypedHint::IsShown() const
{
    return line.plate.isActiveSelf();
}

void TypedHint::Show(const std::string& hint, float size, float height)
{
    line.Fit(hint, size);
    line.plate.setPosition(vec3(0, height, 0));
    // The last fade left the plate at 0.
    line.plate.get<Group>("").setAlpha(1);
    line.plate.setActive(true);
    // It ends by itself, even if the panel is closed meanwhile.
    Utils::Instance()->run(Type(&line.words, &line.plate, hint));
}

// The end of the character that begins at this byte.
static size_t nextCharacter(const std::string& text, size_t start)
{
    // Skips the following bytes of a character, so that a two-byte one at 0 ends at 2 and is never
    // cut.
    size_t end = start + 1;
    while (end < text.size() && !beginsCharacter(text[end]))
        ++end;
    return end;
}

// Takes its arguments by value, since it runs on after Show has returned.
Routine TypedHint::Type(Handle<Text> words, Handle<Object> plate, std::string hint)
{
    words->setText("");
    for (size_t written = 0; written < hint.size() && words;) {
        written = nextCharacter(hint, written);
        words->setText(hint.substr(0, written));
        co_await seconds(0.015f);
    }
    co_await seconds(1);
    if (plate)
        tween::alpha(plate->get<Group>(""), 0, 0.5f).then([plate] { plate->setActive(false); });
}
