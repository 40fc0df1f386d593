#include "tools/pack/Parameters.h"

#include <set>
#include <sstream>
#include <stdexcept>

namespace {

const std::string defaultMark = "default-";

} // namespace

bool declaresParameters(const std::string& attribute)
{
    return attribute == "needs" || attribute.compare(0, defaultMark.size(), defaultMark) == 0;
}

void takeParameters(pugi::xml_node root, const Attributes& given, Values& values)
{
    std::set<std::string> known;
    std::istringstream needs(root.attribute("needs").value());
    for (std::string name; needs >> name;) {
        if (!given.count(name))
            throw std::runtime_error("\"" + name + "\" is missing");
        known.insert(name);
    }

    for (const auto& [name, value] : given)
        values.set(name, value);
    for (const auto& attribute : root.attributes()) {
        const std::string name = attribute.name();
        if (name == "needs" || !declaresParameters(name))
            continue;
        const std::string parameter = name.substr(defaultMark.size());
        known.insert(parameter);
        if (!given.count(parameter))
            values.set(parameter, values.fill(attribute.value()));
    }

    for (const auto& [name, value] : given)
        if (!known.count(name))
            throw std::runtime_error("it takes no \"" + name + "\"");
}
