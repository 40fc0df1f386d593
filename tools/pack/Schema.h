#pragma once

#include <functional>
#include <map>
#include <string>

#include <nlohmann/json.hpp>

#include "tools/pack/Source.h"

// What a table has to look like. A schema has the table's shape, with a rule in place of each value;
// docs/content.md lists the rules.
class Schema
{
public:
    // Says what is wrong with a value that names something of the game, or nothing.
    using LookUp = std::function<std::string(const std::string& kind, const std::string& value)>;

    Schema(const Source& schema, const Source& table, LookUp lookUp);

    // Throws at the first value that breaks its rule.
    void check();

private:
    using Json = nlohmann::ordered_json;

    // The place is that of the row in its list.
    void checkValue(const Json& rule, const Json& value, size_t place);
    void checkObject(const Json& rules, const Json& object, size_t place);
    void checkList(const Json& rules, const Json& list);
    std::string complaint(const std::string& rule, const Json& value, size_t place) const;
    std::string lengthComplaint(const std::string& rule, size_t length) const;
    [[noreturn]] void fault(const std::string& what) const;

    const Source& schema;
    const Source& table;
    LookUp lookUp;
    // How often each member has come by, and the one that is looked at: this tells its line.
    std::map<std::string, int> seen;
    std::string member;
    // The object that it belongs to.
    const Json* owner = nullptr;
};
