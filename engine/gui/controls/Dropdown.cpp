/*
 * Wires the buttons once in wake; clicks on entries and calls from outside both end in setValue,
 * which closes the list, copies the label and reports a change.
 */
#include "engine/gui/controls/Dropdown.h"

#include "engine/gui/controls/Button.h"
#include "engine/gui/text/Text.h"
#include "engine/scene/Object.h"

namespace engine {

void Dropdown::wake()
{
    Object& list = object().get("List");
    object().get<Button>("").onClick([&list] { list.setActive(!list.isActiveSelf()); });
    for (size_t entry = 0; entry < list.childCount(); ++entry)
        list.child(entry).get<Button>("").onClick([this, entry] { setValue(entry); });
    // Shows the first label and closes the list without a report, as the value stays the same.
    setValue(chosen);
}

void Dropdown::setValue(size_t entry)
{
    Object& list = object().get("List");
    list.setActive(false);
    if (entry >= list.childCount())
        return;
    object().get<Text>("Text").setText(list.child(entry).get<Text>("Text").text());
    // The new value is stored before the call, so a listener already reads it from value().
    if (std::exchange(chosen, entry) != entry && onValueChanged)
        onValueChanged(entry);
}

} // namespace engine
