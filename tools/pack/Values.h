#pragma once

#include <map>
#include <string>

#include <nlohmann/json.hpp>

// What ${...} stands for in parts, rows and pictures: a value's name, a colour of looks.json, or a sum
// of both and numbers, such as ${(width - 500) / 2} or ${colour.lip}.
class Values
{
public:
    // The palette must outlive the values.
    explicit Values(const nlohmann::json& palette) : palette(&palette) {}

    void set(const std::string& name, const std::string& value) { values[name] = value; }

    // Throws on names that nothing is known about.
    std::string fill(const std::string& text) const;

private:
    class Sum;

    const std::string* find(const std::string& name) const;
    std::string evaluate(const std::string& expression) const;

    const nlohmann::json* palette;
    std::map<std::string, std::string> values;
};
