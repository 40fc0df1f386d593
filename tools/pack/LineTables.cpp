/*
 * Checks tables of plain lines with regular expressions and faults at the line that is wrong.
 * Tasks are read in both languages, each table against the number of kinds in TaskRules, and then
 * compared target by target; prices are checked row by row in the fixed order of cards. Lines and
 * tasks carry their offset in the file, so that a fault found later can still point to its line.
 */
#include "tools/pack/LineTables.h"

#include <regex>
#include <sstream>

#include "game/app/TaskType.h"
#include "tools/pack/JsonFile.h"

namespace {

// As in the keys of their names, and in the order of the board.
const char* const cards[] = {"miner", "warrior", "archer", "mage"};

struct Line
{
    size_t offset;
    std::string text;
};

std::vector<Line> linesOf(const Source& table)
{
    std::vector<Line> lines;
    std::istringstream rest(table.text);
    size_t offset = 0;
    for (std::string line; std::getline(rest, line);) {
        // Taken before the carriage return goes, plus one for the line break, so that offsets fit
        // the file: an "a" with both behind it takes 3 bytes, and the next line starts at 3.
        const size_t length = line.size() + 1;
        std::erase(line, '\r');
        lines.push_back({offset, line});
        offset += length;
    }
    return lines;
}

const Source& find(const std::vector<Plain>& tables, std::string_view name)
{
    const auto found = std::ranges::find(tables, name, &Plain::name);
    if (found == tables.end())
        throw std::runtime_error("multi/config: the table \"" + std::string(name) + "\" is missing");
    return found->source;
}

// --- daily tasks

struct Task
{
    size_t offset;
    std::string target;
};

std::string targetComplaint(TaskType type, const std::string& target)
{
    static const std::regex number(R"([1-9]\d{0,6})"), hours(R"((\d\d?);(\d\d?))");
    if (!hasHours(type))
        return std::regex_match(target, number) ? "" : "must be a number from 1 to 9999999";
    std::smatch found;
    // 11;14 passes and so does 0;24, but 22;2 fails, so no span crosses midnight. stoi comes after
    // the match, when there are at most two digits to read.
    const bool areHours = std::regex_match(target, found, hours) &&
                          std::stoi(found[1]) < std::stoi(found[2]) && std::stoi(found[2]) <= 24;
    return areHours ? "" : "must be two hours of a day, such as 11;14";
}

std::vector<Task> readTasks(const Source& table, size_t kinds)
{
    static const std::regex form(R"((\d+)\|([^|]+)\|[^| ][^|]*\|[^| ][^|]*)");
    std::vector<Line> lines = linesOf(table);
    std::erase_if(lines, [](const Line& line) { return line.text.empty(); });

    // The first line names the columns, the last one ends the table.
    std::vector<Task> tasks;
    // The sum on the left avoids size() - 1, which would wrap round for an empty table. If the end
    // line is missing, the last task is taken for it and the count below comes out one short.
    for (size_t i = 1; i + 1 < lines.size(); ++i) {
        const std::string id = std::to_string(tasks.size());
        std::smatch fields;
        if (!std::regex_match(lines[i].text, fields, form) || fields[1] != id)
            table.fault(lines[i].offset,
                        "this must be task " + id + ", of the form: " + id + "|target|name|description");
        // The row's number is also its TaskType, which decides between a number and hours.
        if (const std::string problem = targetComplaint(TaskType(tasks.size()), fields[2]); !problem.empty())
            table.fault(lines[i].offset, "the target \"" + fields[2].str() + "\" " + problem);
        tasks.push_back({lines[i].offset, fields[2]});
    }
    if (tasks.size() != kinds)
        table.fault(table.text.size(), "there are " + std::to_string(tasks.size()) +
                                           " tasks between the first line and the last, but " +
                                           std::to_string(kinds) + " kinds in TaskRules.json");
    return tasks;
}

void checkTasks(const std::vector<Plain>& tables)
{
    const nlohmann::json rules = readJson(find(tables, "TaskRules"));
    // Without kinds the tables may hold no tasks at all.
    const size_t kinds = rules.contains("kinds") ? rules["kinds"].size() : 0;
    const std::vector<Task> chinese = readTasks(find(tables, "TaskConfig"), kinds);
    const Source& table = find(tables, "EnTaskConfig");
    const std::vector<Task> english = readTasks(table, kinds);
    for (size_t i = 0; i < kinds; ++i)
        if (english[i].target != chinese[i].target)
            table.fault(english[i].offset, "the target \"" + english[i].target + "\" is \"" +
                                               chinese[i].target +
                                               "\" in TaskConfig.txt; it must be the same in both languages");
}

// --- prices

void checkPrices(const Source& table)
{
    std::vector<Line> lines = linesOf(table);
    const size_t needed = 1 + std::size(cards);
    // Four cards need five lines. A table of three gets two empty ones, placed at the end of the
    // text, so a missing price is a fault there and not a read beyond the vector. A longer table
    // isn't cut.
    lines.resize(std::max(lines.size(), needed), {table.text.size(), ""});
    for (size_t row = 1; row < needed; ++row) {
        const std::string card = cards[row - 1];
        if (!std::regex_match(lines[row].text, std::regex(card + ",[1-9]\\d*")))
            table.fault(lines[row].offset, "this must be the base price of the " + card +
                                               "'s cards, such as \"" + card + ",200\"");
    }
}

} // namespace

void checkLineTables(const std::vector<Plain>& tables)
{
    checkTasks(tables);
    checkPrices(find(tables, "datainfo"));
}
