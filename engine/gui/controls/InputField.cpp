/*
 * Collects typed characters into one line for the field that has the focus, which all fields share
 * through one handle. A click takes the focus; update then adds the keys of each tick through
 * setText, which filters and shortens them, and end gives the focus up. The label and placeholder
 * are rebuilt from that state by show.
 */
#include "engine/gui/controls/InputField.h"

#include "engine/assets/Attributes.h"
#include "engine/core/Clock.h"
#include "engine/core/Utf8.h"
#include "engine/gui/text/RichText.h"
#include "engine/gui/text/Text.h"
#include "engine/gui/touch/Sight.h"
#include "engine/platform/Input.h"
#include "engine/scene/Object.h"

namespace engine {

static constexpr double caretSeconds = 0.5;

static Handle<InputField>& current()
{
    static Handle<InputField> field;
    return field;
}

static void removeLast(std::string& text)
{
    // Drops the trailing bytes of a UTF-8 character, then its first byte: an é of two bytes goes
    // as a whole.
    while (!text.empty() && !beginsCharacter(text.back()))
        text.pop_back();
    if (!text.empty())
        text.pop_back();
}

static bool isWithin(const Object* object, const Object& top)
{
    while (object && object != &top)
        object = object->parent();
    // Null when the walk has passed the root without meeting top; top counts as within itself.
    return object;
}

InputField* InputField::focused()
{
    return current().get();
}

void InputField::read(const pugi::xml_node& node)
{
    limit = attribute::whole(node, "limit", limit);
}

void InputField::setText(const std::string& text)
{
    std::string line = text;
    // Removes control characters such as line breaks. Without the cast, bytes above 127 could be
    // negative and would vanish too.
    std::erase_if(line, [](char c) { return static_cast<unsigned char>(c) < ' '; });
    while (countCharacters(line) > limit)
        removeLast(line);
    // update comes here on each tick of typing, so an unchanged line must not be reported.
    if (line == typed)
        return;
    typed = line;
    if (onChanged)
        onChanged(typed);
}

void InputField::start()
{
    show();
}

void InputField::deactivated()
{
    end();
}

void InputField::end()
{
    if (focused() != this)
        return;
    // Cleared before the call, so a listener that deactivates the field does not end it twice.
    current() = nullptr;
    if (onEnded)
        onEnded(typed);
}

void InputField::handle(const PointerEvent&)
{
    current() = this;
}

void InputField::update(float)
{
    if (focused() == this) {
        const Input& input = Input::get();
        std::string next = typed + input.typed();
        if (input.wasKeyPressed(Key::Backspace))
            removeLast(next);
        setText(next);

        // Checked after the text is taken over, so that onEnded receives the last keys as well. A
        // touch on a child of the field does not end the typing.
        const bool isLeft = input.wasPressed() && !isWithin(sight::touched(input.pointer()), object());
        if (isLeft || input.wasKeyPressed(Key::Enter))
            end();
    }
    show();
}

void InputField::show()
{
    const bool isFocused = focused() == this;
    const bool isLit = std::fmod(Clock::get().real(), 2 * caretSeconds) < caretSeconds;
    // The caret keeps its place while it is dark.
    const char* const caret = !isFocused ? "" : isLit ? "|" : "<color=#00000000>|</color>";
    // Tags are escaped so that the player sees the characters typed, while the caret's own colour
    // tag still works.
    if (const Object* text = object().find("Text"))
        if (Text* label = text->component<Text>())
            label->setText(escapeTags(typed) + caret);
    if (Object* placeholder = object().find("Placeholder"))
        placeholder->setActive(typed.empty() && !isFocused);
}

} // namespace engine
