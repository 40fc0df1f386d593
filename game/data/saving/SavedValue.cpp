/*
 * Ties game variables to members of a stored JSON object, each as a key with one closure that
 * writes the variable and one that reads it back. All but the list of a fixed count go through
 * valueOf, which changes the variable only if a parser accepts the JSON, so a damaged member costs
 * no more than itself. The closures hold references, so a variable must outlive its SavedValue.
 * Lists are stored as text, put together by joined and taken apart by numbers.
 */
#include "game/data/saving/SavedValue.h"

#include <charconv>

#include "game/data/coins/CoinUnit.h"

namespace {

// What the variable looks like as JSON, and what to read from JSON, if it can be read.
template <class T, class Write, class Parse>
SavedValue valueOf(const std::string& key, T& variable, Write write, Parse parse)
{
    return {key, [&variable, write] { return Json(write(variable)); },
            [&variable, parse](const Json& json) {
                const std::optional<T> value = parse(json);
                if (value)
                    variable = *value;
                return value.has_value();
            }};
}

std::optional<std::string> textOf(const Json& json)
{
    return json.is_string() ? std::optional(json.get<std::string>()) : std::nullopt;
}

std::optional<std::vector<int>> listOf(const Json& json)
{
    const std::optional<std::string> text = textOf(json);
    return text ? saved::numbers(*text) : std::nullopt;
}

// Cut, not rounded.
std::optional<int> numberOf(const Json& json)
{
    // Anything but a number becomes NAN, which fails the comparison below, so one test turns away
    // wrong types as well as amounts too large for an int. 3.9 gives 3, and -3.9 gives -3.
    const double value = json.is_number() ? std::trunc(json.get<double>()) : NAN;
    return std::abs(value) <= StoredInt::mostCounted ? std::optional(int(value)) : std::nullopt;
}

SavedValue flagOf(const std::string& key, bool& variable, int whenTrue)
{
    const auto write = [whenTrue](bool value) { return value ? whenTrue : 1 - whenTrue; };
    const auto parse = [whenTrue](const Json& json) -> std::optional<bool> {
        const std::optional<int> number = numberOf(json);
        // Any number other than whenTrue reads as false: a stored 7 is false for both kinds of
        // flag.
        return number ? std::optional(*number == whenTrue) : std::nullopt;
    };
    return valueOf(key, variable, write, parse);
}

} // namespace

SavedValue saved::number(const std::string& key, int& variable, int least, int most)
{
    const auto parse = [least, most](const Json& json) {
        const std::optional<int> value = numberOf(json);
        return value >= least && value <= most ? value : std::nullopt;
    };
    // Writing clamps where reading refuses: with limits 0 and 10, a 12 is written as 10, but a
    // stored 12 leaves the variable alone.
    return valueOf(
        key, variable, [least, most](int value) { return std::clamp(value, least, most); }, parse);
}

SavedValue saved::seconds(const std::string& key, float& variable)
{
    const auto parse = [](const Json& json) { return std::optional<float>(numberOf(json)); };
    return valueOf(
        key, variable, [](float value) { return value; }, parse);
}

SavedValue saved::flag(const std::string& key, bool& variable)
{
    return flagOf(key, variable, 1);
}

SavedValue saved::invertedFlag(const std::string& key, bool& variable)
{
    return flagOf(key, variable, 0);
}

SavedValue saved::text(const std::string& key, std::string& variable)
{
    return valueOf(
        key, variable, [](const std::string& value) { return value; }, textOf);
}

SavedValue saved::digits(const std::string& key, std::string& variable)
{
    const auto parse = [](const Json& json) {
        // The amount may be stored as text or as a bare number: 1500 is dumped as "1500" and goes
        // through the same check.
        const std::string amount = textOf(json).value_or(json.dump());
        return CoinUnit::IsAllNumInStr(amount) ? std::optional(amount) : std::nullopt;
    };
    return valueOf(
        key, variable, [](const std::string& value) { return value; }, parse);
}

SavedValue saved::date(const std::string& key, DateTime& variable)
{
    const auto parse = [](const Json& json) { return DateTime::Parse(textOf(json).value_or("")); };
    return valueOf(
        key, variable, [](const DateTime& value) { return value.Text(); }, parse);
}

SavedValue saved::list(const std::string& key, std::vector<int>& variable)
{
    return valueOf(
        key, variable, [](const std::vector<int>& value) { return joined(value); }, listOf);
}

SavedValue saved::list(const std::string& key, size_t count, std::function<std::vector<int>()> write,
                       std::function<void(const std::vector<int>&)> read)
{
    return {key, [write] { return Json(joined(write())); },
            [count, read](const Json& json) {
                const auto stored = listOf(json);
                // The array version copies without a check of its own, so a longer list must not
                // get past here, or it would run over the array's end.
                if (!stored || stored->size() != count)
                    return false;
                read(*stored);
                return true;
            }};
}

std::string saved::joined(std::span<const int> numbers)
{
    std::string text;
    for (const int number : numbers)
        text += std::to_string(number) + '|';
    return text;
}

std::optional<std::vector<int>> saved::numbers(const std::string& text)
{
    std::vector<int> numbers;
    const char* at = text.data();
    const char* const end = at + text.size();
    while (at != end) {
        int number = 0;
        const auto [after, error] = std::from_chars(at, end, number);
        // "1|0|2|" gives 1, 0 and 2, but "1|0|2" is refused, as its last number has no bar. The
        // end is tested before *after is read, and int64_t keeps std::abs defined for the smallest
        // int.
        if (error != std::errc() || after == end || *after != '|' ||
            std::abs(int64_t(number)) > StoredInt::mostCounted)
            return std::nullopt;
        numbers.push_back(number);
        at = after + 1;
    }
    return numbers;
}
