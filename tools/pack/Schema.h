#pragma once

#include <functional>
#include <string>

#include "tools/pack/JsonFile.h"

// What a table has to look like. A schema has the table's shape, with a rule in place of each value;
// docs/content.md lists the rules.
class Schema
{
public:
    // Says what is wrong with a value that names something of the game, or nothing.
    using LookUp = std::function<std::string(const std::string& kind, const std::string& value)>;

    // Throws at the first thing in the schema that is no rule, whether the table needs it or not.
    Schema(const Source& schema, const Source& table, LookUp lookUp);

    // Throws at the first value that breaks its rule.
    void check();

private:
    using Json = JsonFile::Json;

    // The rules may name members of the object around them.
    void checkRules(const Json& rules, const Json& around) const;

    // The place is that of the row in its list.
    void checkValue(const Json& rule, const Json& value, size_t place);
    void checkObject(const Json& rules, const Json& object, size_t place);
    void checkList(const Json& rules, const Json& list);
    std::string complaint(const std::string& rule, const Json& value, size_t place) const;
    std::string lengthComplaint(const std::string& rule, size_t length) const;

    const JsonFile schema;
    const JsonFile table;
    LookUp lookUp;
    // The member that is looked at, and the object that it belongs to.
    std::string member;
    const Json* owner = nullptr;
};
