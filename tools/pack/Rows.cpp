/*
 * Reads a JSON file of rows into finished rows for one part or picture. Each row is first split at
 * its lists into single rows; in each of these the sums are then filled in from the row's plain
 * values and the palette. Problems end the reading with a fault in the source.
 */
#include "tools/pack/Rows.h"

#include <cctype>

#include "tools/pack/JsonFile.h"

namespace {

std::string valueOf(const nlohmann::json& value)
{
    return value.is_string() ? value.get<std::string>() : value.dump();
}

// Splits a row at its first list, until none is left.
void spread(const nlohmann::json& row, std::vector<Attributes>& rows)
{
    for (const auto& [name, value] : row.items()) {
        if (!value.is_array())
            continue;
        // Each copy is split again at its next list, so two lists of two give four rows. An empty
        // list gives none.
        nlohmann::json single = row;
        for (const auto& choice : value) {
            single[name] = choice;
            spread(single, rows);
        }
        return;
    }

    Attributes values;
    for (const auto& [name, value] : row.items())
        values[name] = valueOf(value);
    rows.push_back(values);
}

// Whether a sum such as ${1 + tier} in the text needs the value of that name.
bool needs(const std::string& text, const std::string& name)
{
    // With "tier" as the name, ${1 + tier} counts but ${max-tier} doesn't, as a hyphen touches the
    // match.
    const auto isPartOfName = [&](size_t at) {
        return at < text.size() && (std::isalnum(static_cast<unsigned char>(text[at])) || text[at] == '-');
    };
    for (size_t begin = 0; (begin = text.find("${", begin)) != std::string::npos; ++begin) {
        const size_t end = text.find('}', begin);
        for (size_t at = begin; (at = text.find(name, at + 1)) < end;)
            if (!isPartOfName(at - 1) && !isPartOfName(at + name.size()))
                return true;
    }
    return false;
}

// Values may be made of those that are no sums themselves.
Rows::Row fill(Attributes row, const nlohmann::json& palette)
{
    Rows::Row result;
    Values values(palette);
    for (const auto& [name, value] : row) {
        if (value.find("${") != std::string::npos)
            continue;
        values.set(name, value);
        for (const auto& [other, sum] : row)
            if (needs(sum, name))
                result.ingredients.insert(name);
    }
    // With tier 2, the name play_sword${tier} becomes play_sword2, and tier has been noted as an
    // ingredient.
    for (auto& [name, value] : row)
        value = values.fill(value);

    // The constructor lets only rows with a name through, so at() finds one.
    result.name = row.at("name");
    row.erase("name");
    result.values = std::move(row);
    return result;
}

} // namespace

Rows::Rows(const Source& source, const nlohmann::json& palette)
{
    const nlohmann::json file = readJson(source);
    isPicture = file.contains("picture");
    const auto name = file.find(isPicture ? "picture" : "part");
    const auto list = file.find("rows");
    if (name == file.end() || !name->is_string() || list == file.end() || !list->is_array())
        source.fault(0, "rows look like {\"part\": \"…\", \"rows\": [{\"name\": \"…\"}]}");
    part = name->get<std::string>();

    for (const auto& row : *list) {
        if (!row.is_object() || !row.contains("name"))
            source.fault(0, "a row needs a \"name\": " + row.dump());
        std::vector<Attributes> single;
        spread(row, single);
        try {
            for (const Attributes& values : single)
                rows.push_back(fill(values, palette));
        } catch (const std::runtime_error& error) {
            // fill() works on a copy, so single still has the name with its sums unfilled, as it
            // stands in the file's text.
            source.fault(source.text.find(single[0]["name"]), error.what());
        }
    }
}
