#pragma once

#include <set>
#include <string>
#include <vector>

#include "tools/pack/Parameters.h"
#include "tools/pack/Source.h"

// A file of rows: each makes one asset of the same part.
struct Rows
{
    struct Row
    {
        std::string name;
        Attributes values;
        // Those that other values of the row are made of. The part may do without them.
        std::set<std::string> ingredients;
    };

    // A row may hold lists: {"name": "play_sword${tier}", "tier": [1, 2, 3]} is three rows.
    explicit Rows(const Source& source, const nlohmann::json& palette);

    std::string part;
    // The part is a drawing.
    bool isPicture = false;
    std::vector<Row> rows;
};
