#pragma once

#include <map>

#include <nlohmann/json.hpp>

#include "tools/pack/Source.h"

// Throws, with the line, when the text is none.
nlohmann::json readJson(const Source& source);

// A table or its schema, which knows where each of its values stands.
class JsonFile
{
public:
    using Json = nlohmann::ordered_json;

    explicit JsonFile(const Source& source);

    const Json& root() const { return values; }
    [[noreturn]] void fault(const Json& value, const std::string& what) const
    {
        source.fault(places.at(&value), what);
    }

private:
    const Source& source;
    const Json values;
    std::map<const Json*, size_t> places;
};
