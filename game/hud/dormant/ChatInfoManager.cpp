/*
 * Loads tables of chat and deals them out in turn. Init lets ParseChat make a list of
 * conversations from each text asset and store it under the asset's name; Next builds that same
 * name from the topic's category, with "En" in front unless the player's language is Chinese.
 * TakeTurn keeps the position in PlayerDate, apart from the tables, so loading them again does not
 * start the turns afresh.
 */
#include "game/hud/dormant/ChatInfoManager.h"

#include <charconv>
#include <optional>
#include <sstream>

#include "game/app/panels/ABManagerDepend.h"
#include "game/app/panels/LocalizationManager.h"
#include "game/data/PlayerDate.h"

namespace {

const char* const bundle = "chatinfo";

// Topics may share a category: SoloDef and SoloIdle both read conversation 0 of Solo_Def, but each
// has its own turn.
struct Source
{
    const char* category;
    // The conversation whose lines come one by one. Without it, whole conversations take turns.
    std::optional<int> linesOf = {};
};

// By Topic.
constexpr Source sources[] = {
    {"Chat_AI", 0},      {"Chat_Boss"},      {"Chat_ModeAward"}, {"Chat_More"},       {"Chat_One", 0},
    {"Chat_Special"},    {"Solo_Attack", 0}, {"Solo_Def", 0},    {"Solo_Def", 0},     {"Solo_Master", 0},
    {"Solo_Master", 1},  {"Solo_Mill", 0},   {"Solo_Mill", 1},   {"Solo_RunAway", 0}, {"Solo_Shooter", 0},
    {"Solo_Shooter", 1}, {"Solo_Sword", 0},  {"Solo_Sword", 1},  {"Solo_Win", 0},     {"Chat_Attack"},
    {"Chat_Def"},        {"Chat_RunAway"},
};

// The whole field must be a number: "12" passes, while "12a", " 12" and an empty field fail.
bool readNumber(const std::string& field, int& number)
{
    const char* const end = field.data() + field.size();
    const auto [stop, error] = std::from_chars(field.data(), end, number);
    return error == std::errc() && stop == end;
}

// Empty fields are dropped before counting, so "3||1|Hi" reads like "3|1|Hi", and a row without
// text has too few fields.
std::optional<ChatItem> readRow(const std::string& row)
{
    std::vector<std::string> fields;
    std::istringstream stream(row);
    for (std::string field; std::getline(stream, field, '|');)
        if (!field.empty())
            fields.push_back(field);

    ChatItem item;
    if (fields.size() < 3 || !readNumber(fields[0], item.Id) || !readNumber(fields[1], item.Icon))
        return {};
    item.Chat = fields[2];
    // The tables write a line break as a backslash and an n; these two characters become one.
    for (size_t at = 0; (at = item.Chat.find("\\n", at)) != std::string::npos;)
        item.Chat.replace(at, 2, 1, '\n');
    return item;
}

} // namespace

void ChatInfoManager::Init()
{
    mChatDic.clear();
    ABManagerDepend& bundles = ABManagerDepend::Instance();
    bundles.LoadAssetBundle(bundle, true);
    if (const auto* const files = bundles.GetAllResources(bundle, true))
        for (const auto& [name, asset] : *files)
            if (const auto file = std::dynamic_pointer_cast<const TextAsset>(asset))
                ParseChat(file->text, name);
}

void ChatInfoManager::ParseChat(const std::string& content, const std::string& name)
{
    ChatList list;
    std::istringstream rows(content);
    bool isHeader = true;
    for (std::string row; std::getline(rows, row);) {
        if (row.ends_with('\r'))
            row.pop_back();
        // The test for an empty row comes first, so blank rows at the top do not use up the
        // header.
        if (row.empty() || std::exchange(isHeader, false))
            continue;
        if (const auto item = readRow(row))
            list[item->Id].push_back(*item);
        else
            log::warning(name + " has a row that is no line of chat: " + row);
    }
    mChatDic[name] = std::move(list);
}

size_t ChatInfoManager::TakeTurn(Topic topic, size_t count)
{
    const int last = PlayerDate::mChatUseList[size_t(topic)];
    // With 3 entries the turns go 0, 1, 2, 0. A negative stored turn, or one beyond a table that
    // has become shorter, also gives 0.
    const int turn = last >= 0 && last < int(count) - 1 ? last + 1 : 0;
    PlayerDate::ChangeChatUseList(int(topic), turn);
    return size_t(turn);
}

ChatInfoManager::Conversation ChatInfoManager::Next(Topic topic)
{
    const Source& source = sources[size_t(topic)];
    const ChatList& list = mChatDic[std::string(speaksChinese() ? "" : "En") + source.category];
    // Without linesOf the turn itself is the id looked for, so the ids in a table must run from 0
    // without gaps, or some turns yield nothing.
    const auto found = list.find(source.linesOf ? *source.linesOf : int(TakeTurn(topic, list.size())));
    if (found == list.end())
        return {};
    const Conversation& lines = found->second;
    // ParseChat creates a conversation together with its first line, so there is at least one to
    // take.
    return source.linesOf ? Conversation{lines[TakeTurn(topic, lines.size())]} : lines;
}
