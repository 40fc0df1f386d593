#pragma once

#include <map>
#include <string>

#include "tools/pack/Source.h"

// Every text of the game in both languages, from rows of the form "key | 中文 | English".
class Texts
{
public:
    void read(const Source& source);
    bool has(const std::string& key) const { return rows.count(key) > 0; }
    // What is wrong with so many values for a text, or nothing.
    std::string placesComplaint(size_t values, const std::string& key) const;

    // One line a text, as key=text.
    std::string chinese() const { return table(&Row::chinese); }
    std::string english() const { return table(&Row::english); }

private:
    struct Row
    {
        std::string chinese;
        std::string english;
    };

    std::string table(std::string Row::*language) const;

    std::map<std::string, Row> rows;
};
