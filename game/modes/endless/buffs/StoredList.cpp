/*
 * Keeps a list in the settings as JSON text, wrapped in an object under one member name, and reads
 * it back with whatever doesn't fit left out.
 */
#include "game/modes/endless/buffs/StoredList.h"

std::optional<Json> StoredList::Read() const
{
    const std::string text = Settings::get().getText(key);
    std::optional<Json> list;
    if (!text.empty())
        log::guarded(("Damaged save entry " + std::string(key)).c_str(), [&] {
            const Json stored = StorageExtension::Parse(text);
            // A missing member, or one that is no array, throws before the list is assigned.
            list = stored.at(member).get_ref<const Json::array_t&>();
        });
    return list;
}

std::vector<int> StoredList::Numbers(int most) const
{
    std::vector<int> numbers;
    for (const Json& entry : Read().value_or(Json::array()))
        if (entry.is_number_integer() && entry >= 0 && entry <= most)
            numbers.push_back(entry.get<int>());
    return numbers;
}

void StoredList::Write(const Json& list) const
{
    Settings::get().set(key, Json{{member, list}}.dump());
}
