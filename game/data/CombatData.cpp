/*
 * Fills the three pages in steps, each overriding the one before: first the store page for all,
 * then whatever valid address the settings hold. With a connection the host's record is written to
 * the settings before they are read, so the same path serves both cases and the pages remain for a
 * later start offline.
 */
#include "game/data/CombatData.h"

#include <charconv>

#include "engine/platform/System.h"
#include "game/app/core/Global.h"
#include "game/app/host/BuildSettings.h"
#include "game/app/host/SDKManager.h"
#include "game/app/saving/StorageExtension.h"

namespace {

// A record without this number, sent as text, is none.
bool isAccepted(const Json& record)
{
    const auto percent = record.find("eSoldierAttPercent");
    if (percent == record.end() || !percent->is_string())
        return false;
    const std::string text = percent->get<std::string>();
    const char* const end = text.data() + text.size();
    double value = 0;
    const auto [rest, error] = std::from_chars(text.data(), end, value);
    // The whole text must be a number, and isnormal turns away zero, infinity and NaN: "12.5"
    // passes, "0" and "12%" do not. Text that was no JSON object fails earlier, as find then
    // reports nothing.
    return error == std::errc() && rest == end && std::isnormal(value);
}

std::string pageOf(const Json& record, const std::string& member)
{
    const auto page = record.find(member);
    return page != record.end() && page->is_string() ? page->get<std::string>() : "";
}

} // namespace

void CombatData::LevelDataInfo()
{
    mActivityOtherItemUrl.fill(BuildSettings::Read().storePage);
    const bool isOnline = !Global::CheckServerTime();
    const Json record = Json::parse(SDKManager::mChatName, nullptr, false);
    // Online, a refused record ends it here: all pages stay at the store page, and the settings
    // are neither read nor changed.
    if (isOnline && !isAccepted(record))
        return;

    Settings& settings = Settings::get();
    for (size_t i = 0; i < mActivityOtherItemUrl.size(); ++i) {
        const std::string name = "ActivityOtherItem" + std::to_string(i) + "Url";
        // The record's "mActivityOtherItem0Url" is stored as "eActivityOtherItem0Url". A page
        // missing from the record overwrites the stored one with empty text.
        if (isOnline)
            settings.set("e" + name, pageOf(record, "m" + name));
        if (const std::string page = settings.getText("e" + name); System::isWebAddress(page))
            mActivityOtherItemUrl[i] = page;
    }
}
