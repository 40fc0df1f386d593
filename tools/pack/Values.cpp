/*
 * Replaces each ${...} in a text with what it stands for. evaluate() first takes the whole
 * expression as a name, whose text is used unchanged, and only then as a sum. Sum goes down from
 * sum() to product() to single(), which returns to sum() for brackets; all of them move the same
 * position along the text. Names in a sum go through Values::find() too, but their values must be
 * numbers.
 */
#include "tools/pack/Values.h"

#include <cmath>
#include <cstdio>
#include <stdexcept>

// Reads a sum from left to right; products come first, as at school.
class Values::Sum
{
public:
    Sum(const Values& values, const std::string& text) : values(values), text(text) {}

    double whole()
    {
        const double result = sum();
        // In "2 3" the sum ends after the 2, and the rest is an error.
        if (next())
            throw std::runtime_error("can't read \"" + text + "\"");
        return result;
    }

private:
    char next()
    {
        while (at < text.size() && text[at] == ' ')
            ++at;
        return at < text.size() ? text[at] : '\0';
    }

    bool take(char sign)
    {
        if (next() != sign)
            return false;
        ++at;
        return true;
    }

    double sum()
    {
        // product() has used up each "*", "/" and "%" before a sign is looked at here, so 2 + 3 *
        // 4 is 14. Going from the left makes 10 - 4 - 3 equal 3.
        double result = product();
        while (true) {
            if (take('+'))
                result += product();
            else if (take('-'))
                result -= product();
            else
                return result;
        }
    }

    double product()
    {
        double result = single();
        while (true) {
            if (take('*'))
                result *= single();
            else if (take('/'))
                result /= single();
            else if (take('%'))
                result = std::fmod(result, single());
            else
                return result;
        }
    }

    double single()
    {
        // The minus takes only the next single value, so 2 * -3 works and -7 % 3 is -1.
        if (take('-'))
            return -single();
        if (take('(')) {
            const double result = sum();
            if (!take(')'))
                throw std::runtime_error("a bracket is missing in \"" + text + "\"");
            return result;
        }
        if (std::isalpha(static_cast<unsigned char>(next())))
            return named();
        // number() adds the length of what it read, which moves the position behind it.
        return number(text.substr(at), &at);
    }

    // A hyphen between letters belongs to the name, as in attributes.
    bool isInName() const
    {
        // "size-2" takes 2 from size, while "size-height" is one name; a blank beside the hyphen
        // makes it a minus. The caller has to make sure that the position is inside the text.
        const auto isLetter = [&](size_t i) { return i < text.size() && std::isalpha(byte(i)); };
        return std::isalnum(byte(at)) || text[at] == '.' || (text[at] == '-' && isLetter(at + 1));
    }
    unsigned char byte(size_t i) const { return static_cast<unsigned char>(text[i]); }

    double named()
    {
        const size_t begin = at;
        while (at < text.size() && isInName())
            ++at;
        const std::string name = text.substr(begin, at - begin);
        const std::string* value = values.find(name);
        if (!value)
            throw std::runtime_error("\"" + name + "\" has no value here");
        size_t end = 0;
        const double result = number(*value, &end);
        // std::stod stops at the first thing it can't read: "12px" gives 12 and an end of 2, not
        // 4, and is refused.
        if (end != value->size())
            throw std::runtime_error("\"" + name + "\" is no number but \"" + *value + "\"");
        return result;
    }

    double number(const std::string& digits, size_t* end) const
    {
        try {
            size_t length = 0;
            // Nothing to read and a number out of range both come as a std::logic_error.
            const double result = std::stod(digits, &length);
            *end += length;
            return result;
        } catch (const std::logic_error&) {
            throw std::runtime_error("a number is missing in \"" + text + "\"");
        }
    }

    // Both are references, so what they refer to must outlive the Sum; evaluate() makes and drops
    // it within one expression.
    const Values& values;
    const std::string& text;
    size_t at = 0;
};

std::string Values::fill(const std::string& text) const
{
    std::string result;
    size_t at = 0;
    while (true) {
        const size_t begin = text.find("${", at);
        // Without another "${" the length is larger than what is left, and substr takes the text
        // to its end.
        result += text.substr(at, begin - at);
        if (begin == std::string::npos)
            return result;
        const size_t end = text.find('}', begin);
        if (end == std::string::npos)
            throw std::runtime_error("\"${\" without \"}\"");
        // What is put in isn't searched again, so a "${" inside a value stays as it is.
        result += evaluate(text.substr(begin + 2, end - begin - 2));
        at = end + 1;
    }
}

const std::string* Values::find(const std::string& name) const
{
    if (const auto value = values.find(name); value != values.end())
        return &value->second;

    // "colour.lip" is the lip of the colour that the value "colour" names.
    const size_t dot = name.find('.');
    const std::string first = name.substr(0, dot);
    const auto value = values.find(first);
    // With "colour" set to "red", "colour.lip" means lip of the palette's red, while "colour"
    // alone has returned the text "red" above.
    const auto entry = palette->find(value != values.end() ? value->second : first);
    if (entry == palette->end())
        return nullptr;
    // get_ptr gives null for anything but a string, so a colour made of shades can't be used
    // without naming one.
    if (dot == std::string::npos)
        return entry->get_ptr<const std::string*>();
    const auto shade = entry->find(name.substr(dot + 1));
    return shade == entry->end() ? nullptr : shade->get_ptr<const std::string*>();
}

std::string Values::evaluate(const std::string& expression) const
{
    if (const std::string* value = find(expression))
        return *value;
    char number[32];
    // Zeros at the end are dropped: 3 stays "3", and 1 / 3 becomes "0.333333".
    std::snprintf(number, sizeof number, "%.6g", Sum(*this, expression).whole());
    return number;
}
